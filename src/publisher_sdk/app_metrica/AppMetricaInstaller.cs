/*
 * Hooks the AppMetrica service into the common analytics through overrides of the base installer.
 * The settings are read from Ostrel.Settings in the constructor call, so they must be loaded
 * before an installer is created. Each override wraps Service in a handler and registers it, so
 * what the handlers send goes through the adapter.
 */
namespace OstrelSDK.Module.AppMetrica;

using OstrelSDK.Module.Analytics;
using OstrelSDK.Module.Analytics.Abstraction;
using OstrelSDK.Module.AppMetrica.Analytics.Advertising;
using OstrelSDK.Module.AppMetrica.Analytics.Deeplink;
using OstrelSDK.Module.AppMetrica.Analytics.Game;
using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;

/// <summary>Installs the adapter, with handlers for full-screen ads, levels and deep links.</summary>
public sealed class AppMetricaInstaller()
    : AbstractAnalyticsInstaller<AppMetricaSettings, AppMetricaAnalyticsService>(Ostrel.Settings.AppMetricaSettings)
{
    private IAnalyticsAdMediations? _analyticsAdMediations;

    /// <summary>
    /// Built on the first read and then kept, so Service is not touched before someone asks.
    /// </summary>
    public IAnalyticsAdMediations AnalyticsAdMediations => _analyticsAdMediations ??= new AppMetricaAnalyticsAdMediations(Service);

    protected override void InstallAnalyticsMediationAds(IAnalyticsMediationAdsService service)
    {
        // May be null; the ad handlers declare this parameter nullable and are given it as it is.
        IAnalyticsGameService? game = AnalyticsManager.AnalyticsGameService;
        InstallAnalyticsMediationAds(new AppMetricaAnalyticsMediationInterAds(game, Service), AdType.Interstitial);
        InstallAnalyticsMediationAds(new AppMetricaAnalyticsMediationRewardedAds(game, Service), AdType.RewardedVideo);
    }

    protected override void InstallAnalyticsGame(IAnalyticsGameService service) =>
        service.AddAnalyticsGame(new AppMetricaAnalyticsGame(service, Service));

    protected override void InstallDeepLinkAnalytics(IDeepLinkAnalyticsService service) =>
        service.AddDeepLinkAnalytics(new AppMetricaDeeplinkAnalytics(Service));
}
