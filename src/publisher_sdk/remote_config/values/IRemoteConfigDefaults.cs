namespace OstrelSDK.Module.RemoteConfig;

/// <summary>The values that hold until the remote service has answered.</summary>
public interface IRemoteConfigDefaults
{
    IReadOnlyDictionary<string, ConfigValue> GetDefaults();
}
