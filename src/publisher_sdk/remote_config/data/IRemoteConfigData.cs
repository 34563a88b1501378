namespace OstrelSDK.Module.RemoteConfig;

/// <summary>An object whose fields are filled from remote keys.</summary>
public interface IRemoteConfigData
{
    void UpdateNotify();
}
