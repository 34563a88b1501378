namespace Tarnwick.Providers.Analytics;

/// <summary>Stands behind the bridge as the publisher's own collector, and journals its events with their JSON text.</summary>
public sealed class LocalCollector : JournalWriter
{
    public const string ClassName = "com.quenta.QuentaPlugin";

    private readonly Dictionary<string, object?[]> _lastCalls = [];

    public LocalCollector(AnalyticsJournal journal, NativeClassTable bridge)
        : base(journal, AnalyticsSink.Collector) => bridge.Register(ClassName, Handle);

    /// <summary>The arguments with which each method was last called.</summary>
    public IReadOnlyDictionary<string, object?[]> LastCalls => _lastCalls;

    private object? Handle(string method, object?[] arguments)
    {
        Accept();
        _lastCalls[method] = arguments;
        IsStarted |= method == "init";
        if (method == "logEvent")
            Record($"{arguments[1]}", arguments.ElementAtOrDefault(2));

        return method == "getLibraryVersion" ? "local" : null;
    }
}
