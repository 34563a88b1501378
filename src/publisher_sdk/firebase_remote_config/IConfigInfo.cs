namespace OstrelSDK.Module.FirebaseRemoteConfig;

using Tarnwick.Providers.RemoteValues;

/// <summary>How the last fetch went.</summary>
public interface IConfigInfo
{
    /// <summary>In UTC; the Unix epoch while nothing has ever been fetched.</summary>
    DateTime FetchTime { get; }

    FetchStatus LastFetchStatus { get; }

    string LastFetchFailureReason { get; }
}
