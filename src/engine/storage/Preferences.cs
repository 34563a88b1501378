/*
 * Keeps the values in memory and writes them back as one JSON file. Load sets the path and fills
 * the dictionary, so it has to come before the first Flush. Getters read memory alone, while
 * setters and removals also note which keys changed. Flush rereads the file and lays those keys
 * over it, or after RemoveAll replaces it whole. The state is static and shared without locking.
 */
namespace Tarnwick.Engine;

using System.Text.Json;
using System.Text.Json.Serialization;

/// <summary>
/// Small values that survive a restart. A key holds one whole number, number or text; read as another kind, it is absent.
/// </summary>
public static class Preferences
{
    public const string FileName = "preferences.json";

    /// <summary>
    /// Named literals let SetFloat store NaN or infinity, which the serializer would otherwise
    /// reject with an exception. Null fields are left out, so a written entry shows just the kind
    /// it holds.
    /// </summary>
    private static readonly JsonSerializerOptions Format = new()
    {
        WriteIndented = true,
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
    };

    private static readonly HashSet<string> ChangedKeys = [];

    private static Dictionary<string, Entry> _entries = [];
    private static string _path = "";
    private static bool _wasCleared;

    public static bool Has(string key) => _entries.ContainsKey(key);

    /// <summary>
    /// An absent key yields an Entry whose fields are null, the same as one of another kind, so
    /// both end at the fallback.
    /// </summary>
    public static int GetInt(string key, int fallback = 0) => _entries.GetValueOrDefault(key).Int ?? fallback;

    /// <summary>A stored place in a list. One that lies outside the list counts as not stored.</summary>
    public static int GetIndex(string key, int count, int fallback = 0) =>
        GetInt(key, fallback) is >= 0 and var index && index < count ? index : fallback;

    public static float GetFloat(string key, float fallback = 0f) =>
        _entries.GetValueOrDefault(key).Float is { } value && float.IsFinite(value) ? value : fallback;

    public static string GetString(string key, string fallback = "") => _entries.GetValueOrDefault(key).Text ?? fallback;

    public static void SetInt(string key, int value) => Set(key, new Entry { Int = value });

    public static void SetFloat(string key, float value) => Set(key, new Entry { Float = value });

    public static void SetString(string key, string? value) => Set(key, new Entry { Text = value ?? "" });

    public static void Remove(string key)
    {
        if (_entries.Remove(key))
            ChangedKeys.Add(key);
    }

    public static void RemoveAll()
    {
        _entries.Clear();
        _wasCleared = true;
    }

    /// <summary>Writes the changes to disk now. That also happens when the game closes.</summary>
    public static void Flush()
    {
        if (ChangedKeys.Count == 0 && !_wasCleared)
            return;

        try
        {
            // After a clear the file is not merged, since its old keys would come back.
            AtomicFile.WriteText(_path, JsonSerializer.Serialize(_wasCleared ? _entries : MergedWithFile(), Format));
            // Reached after a successful write; a failed one keeps the marks, so the next Flush
            // tries again.
            ChangedKeys.Clear();
            _wasCleared = false;
        }
        catch (Exception exception) when (exception.IsDiskTrouble())
        {
            Log.Warning($"[Preferences] Could not write {_path}: {exception.Message}");
        }
    }

    internal static void Load(string path)
    {
        (_path, _wasCleared) = (path, false);
        ChangedKeys.Clear();
        _entries = ReadFile() ?? [];
    }

    private static Dictionary<string, Entry>? ReadFile()
    {
        try
        {
            return File.Exists(_path)
                ? JsonSerializer.Deserialize<Dictionary<string, Entry>>(File.ReadAllText(_path), Format)
                : null;
        }
        catch (Exception exception) when (exception.IsDiskTrouble() || exception is JsonException)
        {
            Log.Warning($"[Preferences] Could not read {_path}, so the defaults apply: {exception.Message}");
            return null;
        }
    }

    /// <summary>Another copy of the game may have written the file meanwhile, and only what this one changed goes over that.</summary>
    private static Dictionary<string, Entry> MergedWithFile()
    {
        // A missing or unreadable file leaves nothing to merge with, so memory is written whole.
        if (ReadFile() is not { } stored)
            return _entries;

        foreach (string key in ChangedKeys)
        {
            // A changed key that memory lacks was removed here, so it leaves the file too.
            if (_entries.TryGetValue(key, out Entry entry))
                stored[key] = entry;
            else
                stored.Remove(key);
        }

        return stored;
    }

    private static void Set(string key, Entry entry)
    {
        // Setting an equal value does not mark the key, so another copy's newer value can survive
        // the merge.
        if (_entries.GetValueOrDefault(key) != entry)
            ChangedKeys.Add(key);
        _entries[key] = entry;
    }

    private readonly record struct Entry(int? Int, float? Float, string? Text);
}
