/*
 * Adds a flush to the two steps that its parent leaves reporting, after the base call in each, so
 * that the event is with the provider before the buffer is emptied; the steps silenced by the
 * parent stay silent.
 */
namespace OstrelSDK.Module.AppMetrica.Analytics.Advertising;

using OstrelSDK.Module.Analytics;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising.AdActionParams;
using OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;

/// <summary>Has a rewarded video's try and its revenue sent at once.</summary>
public sealed class AppMetricaAnalyticsMediationRewardedAds(IAnalyticsGameService? gameService, IAnalytics service)
    : AppMetricaAnalyticsRewardedAds(gameService, service)
{
    public override void SendAdTryShow(IMediationAdActionParams ad)
    {
        base.SendAdTryShow(ad);
        AppMetricaUtility.ForceSendEvents();
    }

    public override void SendAdImpressionReceived(IMediationAdActionParams ad)
    {
        base.SendAdImpressionReceived(ad);
        AppMetricaUtility.ForceSendEvents();
    }
}
