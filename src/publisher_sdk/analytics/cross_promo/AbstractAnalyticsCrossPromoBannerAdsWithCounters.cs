namespace OstrelSDK.Module.Analytics;

using OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;
using static OstrelSDK.Module.Analytics.AdAnalyticsEvents;

/// <summary>The events of cross-promotion banners.</summary>
public abstract class AbstractAnalyticsCrossPromoBannerAdsWithCounters(IAnalytics analytics)
    : AbstractAnalyticsCrossPromoAdsWithCounters(analytics)
{
    protected override string OnVisibilityEvent => Banner.Visibility;

    protected override string OnShowEvent => CrossPromoEvents.BannerShown;

    protected override string OnClickedEvent => Banner.Clicked;

    protected override string OnPlayErrorEvent => CrossPromoEvents.BannerPlayError;

    protected virtual string OnClosedEvent => CrossPromoEvents.BannerClosed;

    public override void SendAdClicked(ICrossPromoAdActionParams ad) =>
        SendClick(new EventMap { [Parameters.Mediation] = ad.MediationName }, ad);

    public override void SendAdClosed(ICrossPromoAdActionParams ad) => Analytics.SendEvent(OnClosedEvent);
}
