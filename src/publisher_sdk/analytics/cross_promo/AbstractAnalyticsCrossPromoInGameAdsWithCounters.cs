namespace OstrelSDK.Module.Analytics;

using OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;
using static OstrelSDK.Module.Analytics.AdAnalyticsEvents;

/// <summary>The events of cross-promotion ads that stand in the world.</summary>
public abstract class AbstractAnalyticsCrossPromoInGameAdsWithCounters(IAnalytics analytics)
    : AbstractAnalyticsCrossPromoAdsWithCounters(analytics)
{
    protected override string OnVisibilityEvent => CrossPromoEvents.InGameVisibility;

    protected override string OnShowEvent => CrossPromoEvents.InGameShown;

    protected override string OnClickedEvent => CrossPromoEvents.InGameClicked;

    protected override string OnPlayErrorEvent => CrossPromoEvents.InGamePlayError;

    protected virtual string OnTimeoutEvent => CrossPromoEvents.InGameTimeout;

    public override void SendAdLoadingTimeout(ICrossPromoAdActionParams ad)
    {
        Number++;
        Analytics.SendEvent(
            OnTimeoutEvent, new EventMap(Sourced(ad)) { [Parameters.Retry] = ad.Retry, [CrossPromoEvents.Timeout] = ad.Timeout });
    }
}
