/*
 * Adds ad and level reporting to the installed adapter by building handlers around the inherited
 * Service and registering them with the ad and game services.
 */
namespace OstrelSDK.Module.Firebase;

using OstrelSDK.Module.Analytics;
using OstrelSDK.Module.Analytics.Abstraction;
using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;

/// <summary>Installs the adapter, with handlers for ads and levels.</summary>
public sealed class FirebaseInstaller()
    : AbstractAnalyticsInstaller<FirebaseSettings, FirebaseAnalyticsService>(Ostrel.Settings.FirebaseSettings)
{
    protected override void InstallAnalyticsMediationAds(IAnalyticsMediationAdsService service)
    {
        // One handler serves all three ad types, so its ignore list is read once and holds for
        // each of them.
        var handler = new FirebaseAnalyticsMediationAds(service, Service);
        InstallAnalyticsMediationAds(handler, AdType.Banner);
        InstallAnalyticsMediationAds(handler, AdType.Interstitial);
        InstallAnalyticsMediationAds(handler, AdType.RewardedVideo);
    }

    protected override void InstallAnalyticsGame(IAnalyticsGameService service) =>
        service.AddAnalyticsGame(new FirebaseAnalyticsGame(service, Service));
}
