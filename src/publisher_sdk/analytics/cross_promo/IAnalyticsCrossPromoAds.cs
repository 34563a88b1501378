namespace OstrelSDK.Module.Analytics;

/// <summary>Takes the steps in the life of a cross-promotion ad.</summary>
public interface IAnalyticsCrossPromoAds
{
    void SendAdVisibilityChanged(ICrossPromoAdActionParams ad, bool isVisible);

    void SendAdClicked(ICrossPromoAdActionParams ad);

    void SendAdShow(ICrossPromoAdActionParams ad);

    void SendAdImpressionReceived(ICrossPromoAdActionParams ad);

    void SendAdClosed(ICrossPromoAdActionParams ad);

    void SendAdPlayError(ICrossPromoAdActionParams ad);

    void SendAdLoadingTimeout(ICrossPromoAdActionParams ad);
}
