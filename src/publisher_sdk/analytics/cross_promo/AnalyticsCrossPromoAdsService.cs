namespace OstrelSDK.Module.Analytics;

using OstrelSDK.Module.Analytics.Abstraction;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;

/// <summary>Fans each step of a cross-promotion ad out to the handlers of its kind.</summary>
public sealed class AnalyticsCrossPromoAdsService : IAnalyticsCrossPromoAdsService
{
    private readonly HandlersByAdType<IAnalyticsCrossPromoAds> _analyticsByAdType;
    private readonly HandlerSet<IAnalyticsAdMediations> _analyticsAdMediations;

    public AnalyticsCrossPromoAdsService() => (_analyticsByAdType, _analyticsAdMediations) = (new(this), new(this));

    public void AddAnalyticsCrossPromoAds(IAnalyticsCrossPromoAds handler, AdType adType) => _analyticsByAdType.Add(handler, adType);

    public void AddAnalyticsAdMediations(IAnalyticsAdMediations handler) => _analyticsAdMediations.Add(handler);

    public void SendAdVisibilityChanged(ICrossPromoAdActionParams ad, bool isVisible) =>
        _analyticsByAdType.Tell(ad, handler => handler.SendAdVisibilityChanged(ad, isVisible));

    public void SendAdClicked(ICrossPromoAdActionParams ad) => _analyticsByAdType.Tell(ad, handler => handler.SendAdClicked(ad));

    public void SendAdShow(ICrossPromoAdActionParams ad) => _analyticsByAdType.Tell(ad, handler => handler.SendAdShow(ad));

    public void SendAdImpressionReceived(ICrossPromoAdActionParams ad) =>
        _analyticsByAdType.Tell(ad, handler => handler.SendAdImpressionReceived(ad));

    public void SendAdClosed(ICrossPromoAdActionParams ad) => _analyticsByAdType.Tell(ad, handler => handler.SendAdClosed(ad));

    public void SendAdPlayError(ICrossPromoAdActionParams ad) => _analyticsByAdType.Tell(ad, handler => handler.SendAdPlayError(ad));

    public void SendAdLoadingTimeout(ICrossPromoAdActionParams ad) =>
        _analyticsByAdType.Tell(ad, handler => handler.SendAdLoadingTimeout(ad));

    // Cross-promotion has no mediation whose start would be worth an event.
    public void SendMediationInit(string mediationName, string version) { }

    public void SendMediationInitSuccess(string mediationName, string version) { }

    public void SendMediationInitFail(string mediationName, string version) { }
}
