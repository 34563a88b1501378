/*
 * Filters lines by a threshold that can change at run time, then formats them for the engine's
 * log. The level-named methods and LogEvent all pass through Log, which picks the engine call by
 * level. Events are written as Info lines.
 */
namespace OstrelSDK.Module.Core;

using EngineLog = Tarnwick.Engine.Log;

/// <summary>Labels the SDK's lines and hands those of its level and above to the engine's log.</summary>
public sealed class Logger(LogLevel logLevel) : ILogger
{
    public const string Label = "Ostrel";
    public const string ColorizedLogFormat = "<color={0}>{1}</color>";
    public const LogLevel EventsLogLevel = LogLevel.Info;

    public LogLevel LogLevel { get; private set; } = logLevel;

    public void SetLogLevel(LogLevel level) => LogLevel = level;

    public void Log(LogLevel level, object? value, string? colorHex = null)
    {
        if (LogLevel > level)
            return;

        switch (level)
        {
            case LogLevel.Info:
                EngineLog.Info(Format("I", value, colorHex));
                break;
            case LogLevel.Warning:
                EngineLog.Warning(Format("W", value, colorHex));
                break;
            case LogLevel.Error:
                EngineLog.Error(Format("E", value, colorHex));
                break;
            // Catches values outside the enum, such as (LogLevel)7, and reports them as errors. A
            // line logged at None matches no case and is not written.
            case not LogLevel.None:
                EngineLog.Error($"Unsupported {level}, {Format("", value, colorHex)}");
                break;
        }
    }

    public void LogInfo(object? value, string? colorHex = null) => Log(LogLevel.Info, value, colorHex);

    public void LogWarning(object? value, string? colorHex = null) => Log(LogLevel.Warning, value, colorHex);

    public void LogError(object? value, string? colorHex = null) => Log(LogLevel.Error, value, colorHex);

    public void LogEvent(string serviceName, string eventName, string? jsonProperties = null)
    {
        // Info is the lowest named level, so raising the threshold to Warning or above silences
        // events.
        if (LogLevel == EventsLogLevel)
            LogInfo($"{serviceName}: {eventName}" + (string.IsNullOrWhiteSpace(jsonProperties) ? "" : $": {jsonProperties}"));
    }

    public void LogEvent<TValue>(string serviceName, string eventName, IReadOnlyDictionary<string, TValue>? properties)
    {
        // Tested here as well as in the overload it calls, so that properties are not serialised
        // for an event that will be dropped. Null or empty properties leave the JSON part out.
        if (LogLevel == EventsLogLevel)
            LogEvent(serviceName, eventName, properties is { Count: > 0 } ? JsonUtility.Serialize(properties) : null);
    }

    private static string Format(string letter, object? value, string? colorHex)
    {
        string line = $"{Label}:{letter}: {value}";
        // With "W", "slow" and #FFEB04 the result is <color=#FFEB04>Ostrel:W: slow</color>;
        // without a colour it is Ostrel:W: slow.
        return string.IsNullOrEmpty(colorHex) ? line : string.Format(ColorizedLogFormat, colorHex, line);
    }
}
