/*
 * Receives each step of advertising and passes it on to the registered analytics handlers. Steps
 * of an ad go to the handlers of its kind, the start of a mediation goes to the mediation
 * handlers, and requests of pre-bid adapters go to those mediation handlers that also accept them.
 * Full views of interstitials and rewarded videos are counted here too, in the preferences, so the
 * counts outlast a run and are shared by all instances.
 */
namespace OstrelSDK.Module.Analytics;

using OstrelSDK.Module.Analytics.Abstraction;
using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising.AdActionParams;

/// <summary>Fans each step of an ad out to the handlers of its kind, and counts the full views.</summary>
public sealed class AnalyticsMediationAdsService : IAnalyticsMediationAdsService
{
    /// <summary>
    /// The counts are stored under these keys, so renaming one would leave the number gathered so
    /// far behind.
    /// </summary>
    public const string InterstitialWatchedCountPreferencesKey = "Ostrel.InterstitialVideoCount";
    public const string RewardedVideoWatchedCountPreferencesKey = "Ostrel.RewardedVideoCount";

    private readonly HandlersByAdType<IAnalyticsMediationAds> _analyticsAdsByAdType;
    private readonly HandlerSet<IAnalyticsAdMediations> _analyticsAdMediations;
    /// <summary>
    /// Filled only through AddAnalyticsAdMediations, with handlers that implement both interfaces.
    /// </summary>
    private readonly HandlerSet<IAnalyticsAdMediationsWithCustomAdapters> _analyticsAdMediationsWithCustomAdapters;

    /// <summary>
    /// Done in the constructor because a field initializer cannot use this. All three sets are
    /// built before any field is assigned, so a set must not call back into the service while it is
    /// being built.
    /// </summary>
    public AnalyticsMediationAdsService() =>
        (_analyticsAdsByAdType, _analyticsAdMediations, _analyticsAdMediationsWithCustomAdapters) = (new(this), new(this), new(this));

    /// <summary>
    /// Nothing is kept in memory: each increment reads the stored value, adds one and writes it
    /// back.
    /// </summary>
    private static int InterstitialWatchedCount
    {
        get => Preferences.GetInt(InterstitialWatchedCountPreferencesKey);
        set => Preferences.SetInt(InterstitialWatchedCountPreferencesKey, value);
    }

    private static int RewardedVideoWatchedCount
    {
        get => Preferences.GetInt(RewardedVideoWatchedCountPreferencesKey);
        set => Preferences.SetInt(RewardedVideoWatchedCountPreferencesKey, value);
    }

    public void AddAnalyticsAdMediations(IAnalyticsAdMediations handler)
    {
        // The second set is touched only if the first accepted the handler, so a refused one does
        // not get adapter events either. A handler without the adapter interface hears only of the
        // mediation's start.
        if (_analyticsAdMediations.Add(handler) && handler is IAnalyticsAdMediationsWithCustomAdapters withAdapters)
            _analyticsAdMediationsWithCustomAdapters.Add(withAdapters);
    }

    /// <summary>
    /// The handler hears only of the kind it is added for. A counting handler added for two kinds
    /// would run one number and one retry count across both, so give each kind its own instance.
    /// </summary>
    public void AddAnalyticsAds(IAnalyticsMediationAds handler, AdType adType) => _analyticsAdsByAdType.Add(handler, adType);

    public int GetFullViewsCount(AdType adType)
    {
        // Only these two kinds have a counter. For others, such as banners, an error is logged and
        // 0 returned, so a caller cannot tell that from a kind not yet watched except by the log.
        if (adType is AdType.RewardedVideo or AdType.Interstitial)
            return adType == AdType.RewardedVideo ? RewardedVideoWatchedCount : InterstitialWatchedCount;

        Ostrel.Logger.LogError($"Counting full AdType({adType}) views not implemented");
        return 0;
    }

    public void SendAdFullyWatched(IMediationAdActionParams ad)
    {
        // Counted before the handlers are told, so one that calls GetFullViewsCount during the
        // event already sees this view: a stored 4 reads as 5. Other kinds are not counted but are
        // still passed on.
        if (ad.AdType == AdType.Interstitial)
            InterstitialWatchedCount++;
        else if (ad.AdType == AdType.RewardedVideo)
            RewardedVideoWatchedCount++;

        _analyticsAdsByAdType.Tell(ad, handler => handler.SendAdFullyWatched(ad));
    }

    /// <summary>
    /// The ad is used twice, here and in the methods below: Tell picks the handlers by it, and the
    /// lambda hands it to each of them.
    /// </summary>
    public void SendAdRequested(IMediationAdActionParams ad) => _analyticsAdsByAdType.Tell(ad, handler => handler.SendAdRequested(ad));

    public void SendAdLoaded(IMediationAdActionParams ad) => _analyticsAdsByAdType.Tell(ad, handler => handler.SendAdLoaded(ad));

    public void SendAdLoadFailed(IMediationAdActionParams ad) => _analyticsAdsByAdType.Tell(ad, handler => handler.SendAdLoadFailed(ad));

    public void SendAdTryShow(IMediationAdActionParams ad) => _analyticsAdsByAdType.Tell(ad, handler => handler.SendAdTryShow(ad));

    public void SendAdShow(IMediationAdActionParams ad) => _analyticsAdsByAdType.Tell(ad, handler => handler.SendAdShow(ad));

    public void SendAdShowFailed(IMediationAdActionParams ad) => _analyticsAdsByAdType.Tell(ad, handler => handler.SendAdShowFailed(ad));

    public void SendAdNeeded(IMediationAdActionParams ad) => _analyticsAdsByAdType.Tell(ad, handler => handler.SendAdNeeded(ad));

    public void SendAdClosed(IMediationAdActionParams ad) => _analyticsAdsByAdType.Tell(ad, handler => handler.SendAdClosed(ad));

    public void SendAdClicked(IMediationAdActionParams ad) => _analyticsAdsByAdType.Tell(ad, handler => handler.SendAdClicked(ad));

    public void SendAdImpressionReceived(IMediationAdActionParams ad) =>
        _analyticsAdsByAdType.Tell(ad, handler => handler.SendAdImpressionReceived(ad));

    /// <summary>
    /// A mediation's start belongs to no kind of ad, so no kind is given and the whole set is told.
    /// </summary>
    public void SendMediationInit(string mediationName, string version) =>
        _analyticsAdMediations.Tell(handler => handler.SendMediationInit(mediationName, version));

    public void SendMediationInitSuccess(string mediationName, string version) =>
        _analyticsAdMediations.Tell(handler => handler.SendMediationInitSuccess(mediationName, version));

    public void SendMediationInitFail(string mediationName, string version) =>
        _analyticsAdMediations.Tell(handler => handler.SendMediationInitFail(mediationName, version));

    /// <summary>
    /// Goes to the narrower set, even though the request has an AdType: handlers added by kind
    /// through AddAnalyticsAds do not hear of it.
    /// </summary>
    public void SendCustomAdapterAdRequestStart(ICustomAdapterRequestAdData request) =>
        _analyticsAdMediationsWithCustomAdapters.Tell(handler => handler.SendCustomAdapterAdRequestStart(request));

    public void SendCustomAdapterAdRequestSuccess(ICustomAdapterRequestAdData request) =>
        _analyticsAdMediationsWithCustomAdapters.Tell(handler => handler.SendCustomAdapterAdRequestSuccess(request));

    public void SendCustomAdapterAdRequestFail(ICustomAdapterRequestAdData request) =>
        _analyticsAdMediationsWithCustomAdapters.Tell(handler => handler.SendCustomAdapterAdRequestFail(request));

    public void SendCustomAdapterAdRequestTimeout(ICustomAdapterRequestAdData request) =>
        _analyticsAdMediationsWithCustomAdapters.Tell(handler => handler.SendCustomAdapterAdRequestTimeout(request));
}
