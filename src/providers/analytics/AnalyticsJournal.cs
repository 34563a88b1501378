namespace Tarnwick.Providers.Analytics;

/// <summary>The latest things that the analytics stand-ins were given. It is written to the data folder at the end of a run.</summary>
public sealed class AnalyticsJournal
{
    public const int Capacity = 1000;
    public const string FileName = "analytics.log";

    private readonly Queue<JournalEntry> _entries = new(Capacity);

    public AnalyticsJournal() => Host.Quitting += Save;

    /// <summary>Oldest first.</summary>
    public IReadOnlyCollection<JournalEntry> Entries => _entries;

    public void Record(AnalyticsSink sink, string name, object? payload = null)
    {
        if (_entries.Count == Capacity)
            _entries.Dequeue();

        _entries.Enqueue(new JournalEntry(sink, name, payload));
    }

    private void Save()
    {
        try
        {
            if (_entries.Count > 0)
                AtomicFile.WriteText(Path.Combine(Host.DataFolder, FileName), string.Join('\n', _entries) + '\n');
        }
        catch (Exception error) when (error.IsDiskTrouble())
        {
            Log.Warning($"The analytics log could not be written: {error.Message}");
        }
    }
}
