namespace Tarnwick.Providers.Analytics;

/// <summary>Takes events whose parameters are each a text, a long or a double.</summary>
public interface ITypedEventReporter
{
    /// <summary>Makes sure that all it needs is there. The callback gets null when it is.</summary>
    void Prepare(Action<ProviderError?> done);

    void SetLogThreshold(LogSeverity threshold);

    void Report(string name, IReadOnlyList<KeyValuePair<string, object>>? parameters = null);

    void RequestInstanceId(Action<string> received, Action<ProviderError> failed);
}
