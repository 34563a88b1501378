namespace Tarnwick.Providers.Analytics;

using Tarnwick.Providers.Consent;

/// <summary>
/// What the analytics stand-ins keep: their ids, and the latest things that they were given, which are written to the data folder
/// at the end of a run. None of it outlasts the run of a player who has refused storage.
/// </summary>
public sealed class AnalyticsJournal
{
    public const int Capacity = 1000;
    public const string FileName = "analytics.log";

    private readonly Queue<JournalEntry> _entries = new(Capacity);
    private readonly Dictionary<string, string> _ids = [];

    public AnalyticsJournal() => Host.Quitting += Save;

    /// <summary>Oldest first.</summary>
    public IReadOnlyCollection<JournalEntry> Entries => _entries;

    public void Record(AnalyticsSink sink, string name, object? payload = null)
    {
        if (_entries.Count == Capacity)
            _entries.Dequeue();

        _entries.Enqueue(new JournalEntry(sink, name, payload));
    }

    /// <summary>An id that is made up once for each data folder, or for each run while storage is refused.</summary>
    internal string Id(string preferenceKey)
    {
        if (!_ids.TryGetValue(preferenceKey, out string? id))
            _ids[preferenceKey] = id = Preferences.GetString(preferenceKey, Guid.NewGuid().ToString("N"));

        KeepIds();
        return id;
    }

    private void KeepIds()
    {
        foreach ((string key, string id) in _ids)
        {
            if (StorageConsent.IsRefused)
                Preferences.Remove(key);
            else
                Preferences.SetString(key, id);
        }
    }

    private void Save()
    {
        KeepIds();
        string path = Path.Combine(Host.DataFolder, FileName);
        try
        {
            if (StorageConsent.IsRefused)
                File.Delete(path);
            else if (_entries.Count > 0)
                AtomicFile.WriteText(path, string.Join('\n', _entries) + '\n');
        }
        catch (Exception error) when (error.IsDiskTrouble())
        {
            Log.Warning($"The analytics log could not be written: {error.Message}");
        }
    }
}
