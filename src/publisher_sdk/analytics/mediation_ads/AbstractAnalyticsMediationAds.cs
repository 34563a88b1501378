/*
 * Gives subclasses ad callbacks that do nothing by default, and SendMilestone to call from the
 * steps they want reported. SendMilestone picks the name, maximum and override counts of the ad
 * type, reads the number of full views from the service, and sends only if IsShouldNotify accepts
 * that number. The count is read here and not raised, so the service must have counted a view
 * before the handler is told of it.
 */
namespace OstrelSDK.Module.Analytics;

using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising.AdActionParams;
using OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;

/// <summary>Base of the handlers that report only a few steps, and only every so often.</summary>
public abstract class AbstractAnalyticsMediationAds(
    IAnalyticsMediationAdsService service, IAnalytics analytics, AnalyticsOverridableModule module) : IAnalyticsMediationAds
{
    private const int MilestoneStep = 5;

    protected readonly IAnalytics analytics = analytics;

    /// <summary>
    /// Null when the module has no override for this kind, and then the step and the maximum
    /// decide.
    /// </summary>
    private readonly HashSet<int>? _rewardedEventsOverride = GetConstantsOverride(module)?.RewardedEventsOverrideHash;
    private readonly HashSet<int>? _interstitialEventsOverride = GetConstantsOverride(module)?.InterstitialEventsOverrideHash;

    protected IAnalyticsMediationAdsService AnalyticsMediationAdsService { get; } = service;

    /// <summary>
    /// An override set decides alone: with 1 and 12 in it, 12 passes and 5 does not, whatever the
    /// maximum. Without one and with a maximum of 10, 5 and 10 pass, 7 and 15 do not. A value of 0
    /// passes too, as its remainder is 0.
    /// </summary>
    public static bool IsShouldNotify(int value, int max, IReadOnlySet<int>? valueOverride) =>
        valueOverride?.Contains(value) ?? (value % MilestoneStep == 0 && value <= max);

    public virtual void SendAdRequested(IMediationAdActionParams ad) { }

    public virtual void SendAdLoaded(IMediationAdActionParams ad) { }

    public virtual void SendAdLoadFailed(IMediationAdActionParams ad) { }

    public virtual void SendAdTryShow(IMediationAdActionParams ad) { }

    public virtual void SendAdShow(IMediationAdActionParams ad) { }

    public virtual void SendAdShowFailed(IMediationAdActionParams ad) { }

    public virtual void SendAdNeeded(IMediationAdActionParams ad) { }

    public virtual void SendAdFullyWatched(IMediationAdActionParams ad) { }

    public virtual void SendAdClosed(IMediationAdActionParams ad) { }

    public virtual void SendAdClicked(IMediationAdActionParams ad) { }

    public virtual void SendAdImpressionReceived(IMediationAdActionParams ad) { }

    protected static AnalyticsEventsOverrideData? GetConstantsOverride(AnalyticsOverridableModule module) =>
        AnalyticsEventsOverrideSettings.For(module);

    /// <summary>Sends the kind's event name followed by its count of full views, when that count is one of its milestones.</summary>
    protected void SendMilestone(AdType adType)
    {
        // Other kinds have to leave here, because the choice below treats everything but a
        // rewarded video as an interstitial.
        if (adType is not (AdType.RewardedVideo or AdType.Interstitial))
        {
            Ostrel.Logger.LogWarning($"{GetType().Name}: Not supported AdType ({adType})");
            return;
        }

        (string? eventName, int max, HashSet<int>? counts) = adType == AdType.RewardedVideo
            ? (MilestoneEvents.AdReward, MilestoneEvents.MaxRewardedVideosCount, _rewardedEventsOverride)
            : (MilestoneEvents.AdInterstitial, MilestoneEvents.MaxInterstitialsCount, _interstitialEventsOverride);
        int views = AnalyticsMediationAdsService.GetFullViewsCount(adType);
        // The count is joined straight to the name: without an override, the fifth rewarded view
        // sends af_ad_reward5, the sixth sends nothing, and the fifteenth is past the maximum of
        // 10.
        if (IsShouldNotify(views, max, counts))
            analytics.SendEvent(eventName + views);
    }
}
