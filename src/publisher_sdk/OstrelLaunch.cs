/*
 * Configures the SDK's modules in two batches around the loading of the first scene. Install
 * publishes the local providers and runs the first batch, and ConfigureRemainingModules runs the
 * second. The shared stage moves from NotInstalled through AwaitingFirstScene to Configured, which
 * keeps either batch from running twice. A runtime reset puts the stage back, after which Install
 * may be called again.
 */
namespace OstrelSDK;

using OstrelSDK.Module.AdMob;
using OstrelSDK.Module.Advertising;
using OstrelSDK.Module.Analytics;
using OstrelSDK.Module.AppLovin;
using OstrelSDK.Module.AppMetrica;
using OstrelSDK.Module.AppsFlyer;
using OstrelSDK.Module.Debug;
using OstrelSDK.Module.Facebook;
using OstrelSDK.Module.FacebookAdsAdapter;
using OstrelSDK.Module.Firebase;
using OstrelSDK.Module.FirebaseRemoteConfig;
using OstrelSDK.Module.GameAnalytics;
using OstrelSDK.Module.PrivacyPolicy;
using OstrelSDK.Module.Quenta;
using OstrelSDK.Module.RemoteConfig;
using OstrelSDK.Module.WebPresenter;
using Tarnwick.Providers;

/// <summary>
/// Sets the SDK up for one launch. An <see cref="OstrelSDK.Module.Core.OstrelBootstrap"/> in the first scene then starts it.
/// </summary>
public static class OstrelLaunch
{
    /// <summary>
    /// Run in array order, inside Install.
    /// </summary>
    private static readonly Action[] BeforeFirstScene =
    [
        AnalyticsModuleConfiguration.Configure,
        DebugConfiguration.Configure,
        AdMobConfiguration.Configure,
        OstrelPrivacyPolicy.Configure,
    ];

    private static readonly Action[] AfterFirstScene =
    [
        WebPresenterConfiguration.Configure,
        PrivacyPolicyModuleConfiguration.Configure,
        RemoteConfigConfiguration.Configure,
        FirebaseRemoteConfigConfigurator.Configure,
        AdvertisingModuleConfiguration.Configure,
        AppLovinAdvertisingConfiguration.Configure,
        FacebookAdsAdapterConfiguration.Configure,
        QuentaConfiguration.Configure,
        AppMetricaAnalyticsConfiguration.Configure,
        AppsFlyerAnalyticsConfiguration.Configure,
        FirebaseAnalyticsConfiguration.Configure,
        GameAnalyticsConfiguration.Configure,
        FacebookAnalyticsConfiguration.Configure,
    ];

    private static Stage _stage;

    /// <summary>
    /// The stage is static, so without this a later run in the same process would be refused as
    /// installed already.
    /// </summary>
    static OstrelLaunch() => Runtime.OnReset(() => _stage = Stage.NotInstalled);

    private enum Stage
    {
        /// <summary>
        /// Comes first because it is the default value, with which the field starts.
        /// </summary>
        NotInstalled,
        AwaitingFirstScene,
        Configured,
    }

    /// <summary>Call this once the content is registered and before the first scene is loaded.</summary>
    /// <returns>The stand-ins, for a host or a test that wants to look at them.</returns>
    public static LocalProviders Install(ProviderOptions options)
    {
        if (_stage != Stage.NotInstalled)
            throw new InvalidOperationException("The SDK is installed already.");

        var providers = new LocalProviders(options);
        // Set before the batch runs, so that whatever the steps configure finds the providers in
        // place.
        OutsideServices.Current = providers;
        // Moves on before the steps run: if one throws, a second Install is refused and does not
        // repeat the earlier steps.
        _stage = Stage.AwaitingFirstScene;
        Array.ForEach(BeforeFirstScene, configure => configure());
        return providers;
    }

    internal static void ConfigureRemainingModules()
    {
        // A call before Install, or a second one, does nothing and does not throw.
        if (_stage != Stage.AwaitingFirstScene)
            return;

        _stage = Stage.Configured;
        Array.ForEach(AfterFirstScene, configure => configure());
    }
}
