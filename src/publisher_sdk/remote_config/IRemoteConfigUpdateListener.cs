namespace OstrelSDK.Module.RemoteConfig;

/// <summary>Hears of values that change on the server while the game runs.</summary>
public interface IRemoteConfigUpdateListener
{
    event Action? Updated;

    void StartTracking();

    void StopTracking();
}
