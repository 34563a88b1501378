namespace OstrelSDK.Module.RemoteConfig;

using OstrelSDK.Module.Core;

/// <summary>Base of the remote data classes. Each instance field of a subclass is a remote key.</summary>
[RemoteConfigData(isPermanent: true)]
public abstract class AbstractRemoteData<T> : IRemoteConfigData where T : AbstractRemoteData<T>, new()
{
    public event Action<T>? Updated;

    public static T RegisterInstance()
    {
        var instance = new T();
        Ostrel.ServiceLocator.Bind<T>()?.FromInstance(instance);
        Ostrel.Logger.LogInfo($"Bind {typeof(T).Name}");
        return instance;
    }

    public void UpdateNotify() => Updated?.Invoke(GetInstance());

    protected abstract T GetInstance();
}
