namespace Tarnwick.Providers.RemoteValues;

/// <summary>Values that the publisher can change without a new build. Fetched values count only once they are activated.</summary>
public interface IRemoteValueStore
{
    /// <summary>Values have changed on the server: the keys, or the error that ended the listening.</summary>
    event Action<IReadOnlyList<string>, ProviderError?>? Changed;

    FetchRecord LastFetch { get; }

    /// <summary>The active values, over the defaults.</summary>
    IReadOnlyDictionary<string, RemoteValue> Values { get; }

    void SetDefaults(IReadOnlyDictionary<string, string> defaults);

    /// <summary>Asks the server, unless the last fetch is younger than the expiry.</summary>
    Task Fetch(TimeSpan expiry);

    /// <returns>Whether there was anything to activate.</returns>
    Task<bool> Activate();

    IEnumerable<string> KeysStartingWith(string prefix);
}

/// <summary>How the last fetch went. <paramref name="Time"/> is that of the last good one, or the Unix epoch before any.</summary>
public sealed record FetchRecord(DateTime Time, FetchStatus Status, string FailureReason = "");

/// <summary>How a fetch ended.</summary>
public enum FetchStatus
{
    Success,
    Failure,
    Pending,
}

/// <summary>One value, and where it came from.</summary>
public readonly record struct RemoteValue(string Text, RemoteValueSource Source);

/// <summary>Where a value came from.</summary>
public enum RemoteValueSource
{
    Missing,
    Default,
    Server,
}
