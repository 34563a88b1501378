namespace OstrelSDK.Module.RemoteConfig;

using System.Text;
using OstrelSDK.Module.Core;

/// <summary>Reading values: from the cache, and from the service where the cache has none.</summary>
public sealed partial class OstrelRemoteConfig
{
    // Some platforms cut a log line off at a thousand characters.
    private const int LongestLogPiece = 991;

    public IReadOnlyDictionary<string, ConfigValue> KeyValues => Cache.KeyValues;

    public IReadOnlyDictionary<string, ConfigValue> GetAllKeyValues() => KeyValues;

    public bool GetBool(string key) => Cached(key)?.BoolValue ?? WarnedService(key, "bool")?.GetBool(key) ?? false;

    public float GetFloat(string key) => Cached(key)?.FloatValue ?? WarnedService(key, "float")?.GetFloat(key) ?? 0f;

    public string GetString(string key) => Cached(key)?.StringValue ?? _remoteConfigService?.GetString(key) ?? "";

    public int GetInt(string key) => Cached(key)?.IntValue ?? _remoteConfigService?.GetInt(key) ?? 0;

    public long GetLong(string key) => Cached(key)?.LongValue ?? _remoteConfigService?.GetLong(key) ?? 0;

    public double GetDouble(string key) => Cached(key)?.DoubleValue ?? _remoteConfigService?.GetDouble(key) ?? 0;

    public IEnumerable<byte> GetBytes(string key) => Cached(key)?.BytesValue ?? _remoteConfigService?.GetBytes(key) ?? [];

    public T GetEnum<T>(string key) where T : struct, Enum => Cached(key)?.GetEnum<T>() ?? _remoteConfigService?.GetEnum<T>(key) ?? default;

    public object? GetEnum(string key, Type type) =>
        Cached(key) is { } value ? value.GetEnum(type) : _remoteConfigService?.GetEnum(key, type);

    public T GetValue<T>(string key) =>
        (typeof(T) == typeof(IEnumerable<byte>) ? GetBytes(key) : RemoteFields.Read(this, key, typeof(T))) is T value
            ? value
            : throw new InvalidCastException($"{Label} Couldn't find Value for type {typeof(T).Name} with key {key}" +
                ". Please use supported types listed in OstrelSdk documentation.");

    public void LogAllKeyValues()
    {
        if (_logger.LogLevel != LogLevel.Info)
            return;

        string header = $"{Label} Current values for {Status} status:";
        var text = new StringBuilder(header);
        int piece = 1;
        foreach ((string key, ConfigValue value) in KeyValues)
        {
            if (text.Append('\n').Length + value.StringValue.Length >= LongestLogPiece)
            {
                _logger.LogInfo($"{text}\n...");
                text.Clear().Append($"... {header} part {++piece}\n");
            }

            text.Append($"{key}: {value}");
        }

        _logger.LogInfo(text);
    }

    private ConfigValue? Cached(string key) => KeyValues.TryGetValue(key, out ConfigValue value) ? value : null;

    private IRemoteConfigService? WarnedService(string key, string typeName)
    {
        _logger.LogWarning($"{key}  was not in {typeName} type using direct from service");
        return _remoteConfigService;
    }
}
