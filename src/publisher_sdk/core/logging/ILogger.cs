/*
 * Writes lines by weight and events by service name; an event's properties come either as ready
 * JSON or as a dictionary.
 */
namespace OstrelSDK.Module.Core;

/// <summary>The SDK's levelled log.</summary>
public interface ILogger
{
    LogLevel LogLevel { get; }

    void SetLogLevel(LogLevel level);

    void Log(LogLevel level, object? value, string? colorHex = null);

    void LogInfo(object? value, string? colorHex = null);

    void LogWarning(object? value, string? colorHex = null);

    void LogError(object? value, string? colorHex = null);

    void LogEvent(string serviceName, string eventName, string? jsonProperties = null);

    void LogEvent<TValue>(string serviceName, string eventName, IReadOnlyDictionary<string, TValue>? properties);
}

/// <summary>The least a line must weigh to be written.</summary>
public enum LogLevel
{
    Info = 0,
    Warning = 1,
    Error = 2,
    /// <summary>
    /// As the threshold it outweighs Info, Warning and Error, 255 against 2 at most, so none of
    /// them is written.
    /// </summary>
    None = 255,
}
