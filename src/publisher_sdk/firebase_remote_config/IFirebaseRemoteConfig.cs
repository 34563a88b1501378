namespace OstrelSDK.Module.FirebaseRemoteConfig;

using OstrelSDK.Module.RemoteConfig;

/// <summary>The store of remote values, in the SDK's own terms.</summary>
public interface IFirebaseRemoteConfig
{
    IConfigInfo Info { get; }

    IEnumerable<string> Keys { get; }

    IReadOnlyDictionary<string, IConfigValue> AllValues { get; }

    Task SetDefaultsAsync(EventData defaults);

    Task FetchAsync(TimeSpan cacheExpiration);

    Task<bool> ActivateAsync();

    IConfigValue GetValue(string key);
}
