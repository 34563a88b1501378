/*
 * Ties one QuentaService to the analytics areas of the SDK. The base installer takes the Quenta
 * settings and calls an override for an area with that area's own service; the override builds the
 * Quenta handlers around the shared Service and registers them there. The handlers therefore all
 * report through the same adapter, and a new area needs its own override here.
 */
namespace OstrelSDK.Module.Quenta;

using OstrelSDK.Module.Analytics;
using OstrelSDK.Module.Analytics.Abstraction;
using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;

/// <summary>Installs the adapter, with a handler for every area.</summary>
public sealed class QuentaInstaller() : AbstractAnalyticsInstaller<QuentaSettings, QuentaService>(Ostrel.Settings.QuentaSettings)
{
    /// <summary>
    /// Built on first use and then kept, so the mediation and the cross-promotion areas register
    /// the same object, whichever of them is installed first.
    /// </summary>
    private QuentaAdMediations AdMediations => field ??= new QuentaAdMediations(Service);

    protected override void InstallAnalyticsMediationAds(IAnalyticsMediationAdsService service)
    {
        // May be null when there is no game service; the three ad handlers below accept null for
        // it.
        IAnalyticsGameService? game = AnalyticsManager.AnalyticsGameService;
        service.AddAnalyticsAdMediations(AdMediations);
        InstallAnalyticsMediationAds(new QuentaMediationBannerAds(game, Service), AdType.Banner);
        InstallAnalyticsMediationAds(new QuentaMediationInterAds(game, Service), AdType.Interstitial);
        InstallAnalyticsMediationAds(new QuentaMediationRewardedAds(game, Service), AdType.RewardedVideo);
    }

    protected override void InstallAnalyticsGame(IAnalyticsGameService service) =>
        service.AddAnalyticsGame(new QuentaGame(service, Service));

    protected override void InstallAnalyticsUser(IAnalyticsUserService service)
    {
        service.AddAnalyticsUser(new QuentaUser(Service));
        service.AddAnalyticsConversion(new QuentaConversion(Service));
    }

    protected override void InstallAnalyticsCrossPromoAds(IAnalyticsCrossPromoAdsService service)
    {
        // Registers the shared handler with this area's service too, rather than building a second
        // one.
        service.AddAnalyticsAdMediations(AdMediations);
        InstallAnalyticsCrossPromoAds(new QuentaCrossPromoBannerAds(Service), AdType.Banner);
        InstallAnalyticsCrossPromoAds(new QuentaCrossPromoInGameAds(Service), AdType.InGameAds);
    }

    protected override void InstallApplicationHealthAnalytics(IApplicationHealthAnalyticsService service) =>
        service.AddApplicationHealthAnalytics(new QuentaApplicationHealth(Service));

    protected override void InstallDeepLinkAnalytics(IDeepLinkAnalyticsService service) =>
        service.AddDeepLinkAnalytics(new QuentaDeepLinkAnalytics(Service));

    protected override void InstallRemotesAnalytics(IRemoteConfigAnalyticsService service) =>
        service.AddAnalytics(new QuentaRemotes(Service));
}
