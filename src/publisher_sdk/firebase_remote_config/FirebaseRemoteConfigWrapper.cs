/*
 * Adapts the provider's remote value store to the SDK's own interfaces. Each call goes straight to
 * the store, and what comes back is wrapped: the fetch record in FirebaseConfigInfoWrapper, each
 * value in FirebaseConfigValueWrapper.
 */
namespace OstrelSDK.Module.FirebaseRemoteConfig;

using OstrelSDK.Module.Core;
using OstrelSDK.Module.RemoteConfig;
using Tarnwick.Providers;
using Tarnwick.Providers.RemoteValues;

/// <summary>Forwards to the provider's store.</summary>
public sealed class FirebaseRemoteConfigWrapper : IFirebaseRemoteConfig
{
    public IConfigInfo Info => new FirebaseConfigInfoWrapper(Store.LastFetch);

    public IEnumerable<string> Keys => Store.Values.Keys;

    /// <summary>
    /// Each read builds a new dictionary with new wrappers, so keep the result when looking up
    /// several keys.
    /// </summary>
    public IReadOnlyDictionary<string, IConfigValue> AllValues =>
        Store.Values.ToDictionary(pair => pair.Key, IConfigValue (pair) => new FirebaseConfigValueWrapper(pair.Value));

    /// <summary>
    /// Looked up at first use and then kept for the life of this wrapper.
    /// </summary>
    private IRemoteValueStore Store => field ??= OutsideServices.Current.RemoteValues;

    public Task SetDefaultsAsync(EventData defaults)
    {
        Store.SetDefaults(defaults.ToDictionary(pair => pair.Key, pair => ValueUtility.TextOf(pair.Value)));
        // The defaults are already handed over here, so a failure in SetDefaults is thrown to the
        // caller directly and not through the task.
        return Task.CompletedTask;
    }

    public Task FetchAsync(TimeSpan cacheExpiration) => Store.Fetch(cacheExpiration);

    public Task<bool> ActivateAsync() => Store.Activate();

    public IConfigValue GetValue(string key) => new FirebaseConfigValueWrapper(Store.Values.GetValueOrDefault(key));
}

/// <summary>The store's record of its last fetch.</summary>
internal sealed class FirebaseConfigInfoWrapper(FetchRecord fetch) : IConfigInfo
{
    public DateTime FetchTime => fetch.Time;

    public FetchStatus LastFetchStatus => fetch.Status;

    public string LastFetchFailureReason => fetch.FailureReason;
}

/// <summary>One of the store's values.</summary>
internal sealed class FirebaseConfigValueWrapper(RemoteValue value) : IConfigValue
{
    /// <summary>
    /// The typed getters below all read from this one ConfigValue, made from the value's text.
    /// </summary>
    private readonly ConfigValue _text = new(value.Text);

    public RemoteValueSource Source => value.Source;

    public string StringValue => _text.StringValue;

    public bool BooleanValue => _text.BoolValue;

    public long LongValue => _text.LongValue;

    public double DoubleValue => _text.DoubleValue;

    public IEnumerable<byte> ByteArrayValue => _text.BytesValue;
}
