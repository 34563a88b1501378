namespace OstrelSDK.Module.Core;

using System.Text.Json;

/// <summary>JSON for records of a known type, by their public fields and properties.</summary>
internal static class RecordJson
{
    private static readonly JsonSerializerOptions Options = new() { IncludeFields = true };

    public static T? Read<T>(string json) => JsonSerializer.Deserialize<T>(json, Options);

    public static string Write(object value) => JsonSerializer.Serialize(value, Options);
}
