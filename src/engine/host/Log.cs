namespace Tarnwick.Engine;

public enum LogSeverity { Info, Warning, Error }

public readonly record struct LogLine(LogSeverity Severity, string Text);

/// <summary>The game's log. The host decides where its lines go.</summary>
public static class Log
{
    public static event Action<LogLine>? Written;

    public static void Info(string text) => Written?.Invoke(new LogLine(LogSeverity.Info, text));

    public static void Warning(string text) => Written?.Invoke(new LogLine(LogSeverity.Warning, text));

    public static void Error(string text) => Written?.Invoke(new LogLine(LogSeverity.Error, text));

    public static void Exception(Exception exception, string? context = null) =>
        Error(context is null ? $"{exception}" : $"{context}: {exception}");

    /// <summary>Runs someone else's code, so that its failure is logged and stops nothing more.</summary>
    public static void Guard(Action? work)
    {
        try
        {
            work?.Invoke();
        }
        catch (Exception exception)
        {
            Exception(exception);
        }
    }
}
