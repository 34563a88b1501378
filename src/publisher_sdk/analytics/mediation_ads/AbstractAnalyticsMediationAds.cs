namespace OstrelSDK.Module.Analytics;

using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising.AdActionParams;
using OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;

/// <summary>Base of the handlers that report only a few steps, and only every so often.</summary>
public abstract class AbstractAnalyticsMediationAds(IAnalyticsMediationAdsService service, IAnalytics analytics) : IAnalyticsMediationAds
{
    private const int MilestoneStep = 5;

    protected readonly IAnalytics analytics = analytics;

    protected IAnalyticsMediationAdsService AnalyticsMediationAdsService { get; } = service;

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
    protected void SendMilestone(AdType adType, Milestones rewarded, Milestones interstitial)
    {
        if (adType is not (AdType.RewardedVideo or AdType.Interstitial))
        {
            Ostrel.Logger.LogWarning($"{GetType().Name}: Not supported AdType ({adType})");
            return;
        }

        var milestones = adType == AdType.RewardedVideo ? rewarded : interstitial;
        var views = AnalyticsMediationAdsService.GetFullViewsCount(adType);
        if (IsShouldNotify(views, milestones.Max, milestones.Override))
            analytics.SendEvent(milestones.EventName + views);
    }

    protected readonly record struct Milestones(string EventName, int Max, IReadOnlySet<int>? Override);
}
