namespace Tarnwick.Providers.Mods;

using System.Text.Json;
using System.Text.Json.Serialization;

/// <summary>The files of the mod service and of its client.</summary>
internal static class ModJson
{
    private const int MostBytes = 4 * BoundedFile.Megabyte;
    private const int MostValues = 100_000;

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

    /// <summary>Nothing for a file that is missing, and nothing and a warning for one that makes no sense.</summary>
    public static T? Read<T>(string path) where T : class
    {
        try
        {
            return File.Exists(path) ? JsonSerializer.Deserialize<T>(BoundedFile.ReadJson(path, MostBytes, MostValues), Options) : null;
        }
        catch (Exception error) when (error is JsonException or InvalidDataException || error.IsDiskTrouble())
        {
            Log.Warning($"{ModClient.LogPrefix}Skipped {path}: {error.Message}");
            return null;
        }
    }
}
