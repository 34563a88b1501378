/*
 * Sends two steps of a mediated ad towards the attribution provider. A full watch goes to the
 * base's SendMilestone with the ad type. An impression becomes an AdRevenue that is handed
 * directly to the provider, not sent as a named event through the analytics service.
 */
namespace OstrelSDK.Module.AppsFlyer;

using OstrelSDK.Module.Analytics;
using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising.AdActionParams;
using OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;
using Tarnwick.Providers;
using Tarnwick.Providers.Analytics;

/// <summary>Reports the revenue of every ad, and the milestones of ads watched.</summary>
public sealed class AppsFlyerAnalyticsMediationAds(IAnalyticsMediationAdsService adsService, IAnalytics service)
    : AbstractAnalyticsMediationAds(adsService, service, AnalyticsOverridableModule.AppsFlyer)
{
    public override void SendAdFullyWatched(IMediationAdActionParams ad) => SendMilestone(ad.AdType);

    public override void SendAdImpressionReceived(IMediationAdActionParams ad)
    {
        // The currency is fixed and nothing is converted, so the revenue must already be in US
        // dollars: 0.02 is reported as 0.02 USD.
        var revenue = new AdRevenue(ad.AdNetworkName, MediatorOf(ad.MediationName), "USD", ad.Revenue);
        Ostrel.Logger.LogEvent(AppsFlyerAnalyticsService.Name,
            $"Revenue: Format: {ad.AdTypeName}, Mediation: {ad.MediationName}, AdNetwork: {ad.AdNetworkName}, Revenue: {ad.Revenue}");
        OutsideServices.Current.Attribution.ReportRevenue(revenue);
    }

    /// <summary>
    /// The match is exact, including case. A null or unknown name is logged as an error but still
    /// gives Custom, so the revenue is reported all the same; the editor's name gives Custom
    /// without an error.
    /// </summary>
    private static RevenueMediator MediatorOf(string? name)
    {
        switch (name)
        {
            case OstrelConstants.IronSourceServiceName:
                return RevenueMediator.IronSource;
            case OstrelConstants.AppLovinServiceName:
                return RevenueMediator.ApplovinMax;
            case OstrelConstants.EditorServiceName:
                return RevenueMediator.Custom;
            default:
                Ostrel.Logger.LogError($"Not supported mediation: {name}.");
                return RevenueMediator.Custom;
        }
    }
}
