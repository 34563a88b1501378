namespace OstrelSDK.Module.RemoteConfig;

/// <summary>The adapter of a provider of remote values.</summary>
public interface IRemoteConfigService : IValuesGetter, IValuesCollector, IFetchable, IRemoteConfigStatus
{
    string ServiceName { get; }

    /// <summary>Begins each of its log lines.</summary>
    string RemoteConfigLabel { get; }

    void Initialize(IReadOnlyDictionary<string, ConfigValue> defaults);
}
