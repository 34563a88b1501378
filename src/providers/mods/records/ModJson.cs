namespace Tarnwick.Providers.Mods;

using System.Text.Json;
using System.Text.Json.Serialization;

/// <summary>The files of the mod service and of its client.</summary>
internal static class ModJson
{
    private static readonly JsonSerializerOptions Options = new()
    {
        WriteIndented = true,
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
        Converters = { new JsonStringEnumConverter() },
    };

    /// <summary>Works out how the records are written, which would otherwise stall the first frame that needs it. Any thread may.</summary>
    public static void Prepare() => JsonSerializer.Serialize(new object[] { new ModStorage.Stored(), new PlayerRecord() }, Options);

    public static void Write<T>(string path, T record) => AtomicFile.WriteText(path, JsonSerializer.Serialize(record, Options));

    /// <summary>Reads a file that only this game writes. None if it is missing, and none and a warning if it makes no sense.</summary>
    public static T? Read<T>(string path) where T : class => Read<T>(path, File.ReadAllText);

    /// <summary>The same for a file that other players can write. Any thread may.</summary>
    public static T? ReadShared<T>(string path) where T : class =>
        Read<T>(path, file => BoundedFile.ReadJson(file, BoundedFile.MostRecordBytes));

    private static T? Read<T>(string path, Func<string, string> readText) where T : class
    {
        try
        {
            return File.Exists(path) ? JsonSerializer.Deserialize<T>(readText(path), Options) : null;
        }
        catch (Exception error) when (error is JsonException or InvalidDataException || error.IsDiskTrouble())
        {
            MainThread.Post(() => Log.Warning($"{ModClient.LogPrefix}Skipped {path}: {error.Message}"));
            return null;
        }
    }
}
