namespace OstrelSDK.Module.Analytics;

/// <summary>Base of the providers' cross-promotion handlers; it ignores every step.</summary>
public abstract class AbstractAnalyticsCrossPromoAds : IAnalyticsCrossPromoAds
{
    public virtual void SendAdVisibilityChanged(ICrossPromoAdActionParams ad, bool isVisible) { }

    public virtual void SendAdClicked(ICrossPromoAdActionParams ad) { }

    public virtual void SendAdShow(ICrossPromoAdActionParams ad) { }

    public virtual void SendAdImpressionReceived(ICrossPromoAdActionParams ad) { }

    public virtual void SendAdClosed(ICrossPromoAdActionParams ad) { }

    public virtual void SendAdPlayError(ICrossPromoAdActionParams ad) { }

    public virtual void SendAdLoadingTimeout(ICrossPromoAdActionParams ad) { }
}
