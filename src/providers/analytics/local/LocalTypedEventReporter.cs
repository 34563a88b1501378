/*
 * Journals events with their parameter lists as given, and answers preparation and instance id
 * requests later, on the main thread.
 */
namespace Tarnwick.Providers.Analytics;

/// <summary>Journals events with their typed parameters.</summary>
public sealed class LocalTypedEventReporter(AnalyticsJournal journal)
    : JournalWriter(journal, AnalyticsSink.TypedEvents), ITypedEventReporter
{
    public LogSeverity LogThreshold { get; private set; }

    public void Prepare(Action<ProviderError?> done) => Answer(() =>
    {
        IsStarted = !IsFailing;
        done(IsFailing ? Failure : null);
    });

    public void SetLogThreshold(LogSeverity threshold) => LogThreshold = threshold;

    public void Report(string name, IReadOnlyList<KeyValuePair<string, object>>? parameters = null) => Record(name, parameters);

    /// <summary>
    /// Success or failure is picked when the call is made, whereas Prepare looks at it only when
    /// its answer runs.
    /// </summary>
    public void RequestInstanceId(Action<string> received, Action<ProviderError> failed) =>
        Answer(IsFailing ? () => failed(Failure) : () => received(Id("Local.Analytics.InstanceId")));
}
