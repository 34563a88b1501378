namespace OstrelSDK.Module.AppsFlyer;

/// <summary>Makes the listener on an object of its own, which outlives every scene.</summary>
public sealed class AppsFlyerListenerFactory : IAppsFlyerListenerFactory
{
    public IAppsFlyerListener CreateListener() =>
        new SceneObject(nameof(AppsFlyerListener)) { OutlivesScenes = true }.Add<AppsFlyerListener>();
}
