/*
 * Plays a remote value service in memory. Publish writes to _server, Download copies that table
 * into _fetched, and Activate makes the copy Active and saves it to the preferences. Values lays
 * the active texts over the defaults, so a fetched value stays unseen until it is activated.
 * Downloads and activations run inside Answer callbacks.
 */
namespace Tarnwick.Providers.RemoteValues;

using System.Text.Json;

/// <summary>Fetches from a table in memory, and keeps what it has activated in the preferences.</summary>
public sealed class LocalRemoteValueStore(TimeProvider time) : StandIn, IRemoteValueStore
{
    private const string StoreKey = "Local.RemoteValues";

    private readonly Dictionary<string, string> _server = [];
    private IReadOnlyDictionary<string, string> _defaults = new Dictionary<string, string>();
    private Snapshot? _fetched;
    private FetchRecord? _lastFetch;

    public event Action<IReadOnlyList<string>, ProviderError?>? Changed;

    /// <summary>
    /// Before any download in this session the record is derived from the stored snapshot: Pending
    /// at the Unix epoch if there is none, otherwise Success at its time.
    /// </summary>
    public FetchRecord LastFetch =>
        _lastFetch ?? new FetchRecord(Active.Time, Active.Time == DateTime.UnixEpoch ? FetchStatus.Pending : FetchStatus.Success);

    public IReadOnlyDictionary<string, RemoteValue> Values
    {
        get
        {
            var values = _defaults.ToDictionary(pair => pair.Key, pair => new RemoteValue(pair.Value, RemoteValueSource.Default));
            foreach ((string key, string text) in Active.Values)
                values[key] = new RemoteValue(text, RemoteValueSource.Server);

            return values;
        }
    }

    /// <summary>
    /// Read from the preferences on first use and kept from then on.
    /// </summary>
    private Snapshot Active { get => field ??= Restore(); set; }

    /// <summary>Changes a value on the pretend server, and pushes the change to whoever listens.</summary>
    public void Publish(string key, string value)
    {
        _server[key] = value;
        // With nobody listening, the value waits in _server for a Fetch.
        if (Changed is null)
            return;

        Answer(() =>
        {
            Download();
            Changed?.Invoke([key], IsFailing ? Failure : null);
        });
    }

    public void SetDefaults(IReadOnlyDictionary<string, string> defaults)
    {
        Accept();
        // The dictionary is kept, not copied, so later changes to it show in Values.
        _defaults = defaults;
    }

    public Task Fetch(TimeSpan expiry)
    {
        var fetch = new TaskCompletionSource();
        Answer(() =>
        {
            // With an hour's expiry and a good fetch at 12:00, a call at 12:59 downloads nothing
            // and one at 13:00 does. The task completes either way, and a failure shows only in
            // LastFetch.
            if (time.GetUtcNow().UtcDateTime - LastFetch.Time >= expiry)
                Download();

            fetch.SetResult();
        });
        return fetch.Task;
    }

    public Task<bool> Activate()
    {
        var activation = new TaskCompletionSource<bool>();
        Answer(() =>
        {
            Snapshot? fetched = _fetched;
            // Emptied so that a second activation without a new download answers false.
            _fetched = null;
            if (fetched is not null)
                Preferences.SetString(StoreKey, JsonSerializer.Serialize(Active = fetched));

            activation.SetResult(fetched is not null);
        });
        return activation.Task;
    }

    public IEnumerable<string> KeysStartingWith(string prefix) =>
        Values.Keys.Where(key => key.StartsWith(prefix, StringComparison.Ordinal));

    private static Snapshot Restore()
    {
        try
        {
            // The fallback "null" parses to no snapshot, fails the pattern and leads to the empty
            // one below, as does stored JSON without Values.
            if (JsonSerializer.Deserialize<Snapshot>(Preferences.GetString(StoreKey, "null")) is { Values: not null } kept)
                return kept;
        }
        catch (JsonException error)
        {
            Log.Warning($"The stored remote values are unreadable and will be fetched again: {error.Message}");
        }

        return new Snapshot(DateTime.UnixEpoch, []);
    }

    private void Download()
    {
        if (IsFailing)
        {
            // Keeps the time of the last good fetch, so a failure does not restart the expiry.
            _lastFetch = LastFetch with { Status = FetchStatus.Failure, FailureReason = Failure.Message };
            return;
        }

        // Copied so that a later Publish cannot alter what was already fetched.
        _fetched = new Snapshot(time.GetUtcNow().UtcDateTime, new Dictionary<string, string>(_server));
        _lastFetch = new FetchRecord(_fetched.Time, FetchStatus.Success);
    }

    private sealed record Snapshot(DateTime Time, Dictionary<string, string> Values);
}
