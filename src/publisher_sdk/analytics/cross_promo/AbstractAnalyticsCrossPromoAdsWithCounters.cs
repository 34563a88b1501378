namespace OstrelSDK.Module.Analytics;

using OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;
using static OstrelSDK.Module.Analytics.AdAnalyticsEvents;

/// <summary>What the numbered events of the two kinds of cross-promotion ad have in common.</summary>
public abstract class AbstractAnalyticsCrossPromoAdsWithCounters(IAnalytics analytics) : AbstractAnalyticsCrossPromoAds
{
    protected IAnalytics Analytics { get; } = analytics;

    protected int Number { get; set; }

    protected abstract string OnVisibilityEvent { get; }

    protected abstract string OnShowEvent { get; }

    protected abstract string OnClickedEvent { get; }

    protected abstract string OnPlayErrorEvent { get; }

    public override void SendAdVisibilityChanged(ICrossPromoAdActionParams ad, bool isVisible) => Analytics.SendEvent(
        OnVisibilityEvent,
        new EventMap { [Parameters.Visible] = isVisible ? Values.On : Values.Off, [Parameters.Placement] = ad.Placement });

    public override void SendAdClicked(ICrossPromoAdActionParams ad) => SendClick([], ad);

    public override void SendAdShow(ICrossPromoAdActionParams ad)
    {
        Number++;
        Analytics.SendEvent(OnShowEvent, Sourced(ad));
    }

    public override void SendAdPlayError(ICrossPromoAdActionParams ad) =>
        Analytics.SendEvent(OnPlayErrorEvent, new EventMap(Sourced(ad)) { [CrossPromoEvents.Error] = ad.ErrorMessage });

    protected void SendClick(EventMap properties, ICrossPromoAdActionParams ad)
    {
        properties[Parameters.Number] = Number;
        properties[Parameters.CreativeId] = ad.CreativeId;
        properties[Parameters.Placement] = ad.Placement;
        Analytics.SendEvent(OnClickedEvent, properties, force: true);
    }

    protected EventMap Sourced(ICrossPromoAdActionParams ad) =>
        new() { [Parameters.Number] = Number, [Parameters.CreativeId] = ad.CreativeId, [CrossPromoEvents.Source] = ad.SourceType };
}
