/*
 * Writes each event to the shared journal within the call itself, so a flush has nothing left to
 * send and is merely counted.
 */
namespace Tarnwick.Providers.Analytics;

/// <summary>Journals events with their JSON text.</summary>
public sealed class LocalEventReporter(AnalyticsJournal journal) : JournalWriter(journal, AnalyticsSink.Events), IEventReporter
{
    public int FlushCount { get; private set; }

    public void Start(string apiKey, bool? isVerbose) => StartAtOnce();

    public void Report(string name, string? json = null) => Record(name, json);

    public void Flush() => FlushCount++;
}
