namespace OstrelSDK.Module.AppsFlyer;

/// <summary>Makes the attribution adapter's listener.</summary>
public interface IAppsFlyerListenerFactory
{
    IAppsFlyerListener? CreateListener();
}
