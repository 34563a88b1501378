namespace Tarnwick.Providers.Analytics;

/// <summary>An analytics provider that writes to the journal. It takes events even before it has been started.</summary>
public abstract class JournalWriter(AnalyticsJournal journal, AnalyticsSink sink) : StandIn
{
    public bool IsStarted { get; protected set; }

    protected void Record(string name, object? payload = null)
    {
        Accept();
        journal.Record(sink, name, payload);
    }

    protected string Id(string preferenceKey) => journal.Id(preferenceKey);

    protected void StartAtOnce()
    {
        Accept();
        IsStarted = true;
    }
}
