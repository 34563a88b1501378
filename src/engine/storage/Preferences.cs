namespace Tarnwick.Engine;

using System.Text.Json;
using System.Text.Json.Serialization;

/// <summary>
/// Small values that survive a restart. A key holds one whole number, number or text; read as another kind, it is absent.
/// </summary>
public static class Preferences
{
    public const string FileName = "preferences.json";

    private static readonly JsonSerializerOptions Format = new()
    {
        WriteIndented = true,
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
    };

    private static Dictionary<string, Entry> _entries = [];
    private static string _path = "";
    private static bool _hasChanged;

    public static bool Has(string key) => _entries.ContainsKey(key);

    public static int GetInt(string key, int fallback = 0) => _entries.GetValueOrDefault(key).Int ?? fallback;

    public static float GetFloat(string key, float fallback = 0f) =>
        _entries.GetValueOrDefault(key).Float is { } value && float.IsFinite(value) ? value : fallback;

    public static string GetString(string key, string fallback = "") => _entries.GetValueOrDefault(key).Text ?? fallback;

    public static void SetInt(string key, int value) => Set(key, new Entry { Int = value });

    public static void SetFloat(string key, float value) => Set(key, new Entry { Float = value });

    public static void SetString(string key, string? value) => Set(key, new Entry { Text = value ?? "" });

    public static void Remove(string key) => _hasChanged |= _entries.Remove(key);

    public static void RemoveAll()
    {
        _entries.Clear();
        _hasChanged = true;
    }

    /// <summary>Writes the changes to disk now. That also happens when the game closes.</summary>
    public static void Flush()
    {
        if (!_hasChanged)
            return;

        try
        {
            AtomicFile.WriteText(_path, JsonSerializer.Serialize(_entries, Format));
            _hasChanged = false;
        }
        catch (Exception exception) when (exception.IsDiskTrouble())
        {
            Log.Warning($"[Preferences] Could not write {_path}: {exception.Message}");
        }
    }

    internal static void Load(string path)
    {
        (_path, _entries, _hasChanged) = (path, [], false);
        try
        {
            if (File.Exists(path))
                _entries = JsonSerializer.Deserialize<Dictionary<string, Entry>>(File.ReadAllText(path), Format) ?? [];
        }
        catch (Exception exception) when (exception.IsDiskTrouble() || exception is JsonException)
        {
            Log.Warning($"[Preferences] Could not read {path}, so the defaults apply: {exception.Message}");
        }
    }

    private static void Set(string key, Entry entry)
    {
        _hasChanged |= _entries.GetValueOrDefault(key) != entry;
        _entries[key] = entry;
    }

    private readonly record struct Entry(int? Int, float? Float, string? Text);
}
