/*
 * Settles the order of close and reward for rewarded ads. If the reward came first, the close is
 * raised at once; otherwise Invoke_OnAdHide starts a short wait, which a reward arriving meanwhile
 * ends. Either way the base class then chooses between Success and Skip from isFullyWatched.
 */
namespace OstrelSDK.Module.Advertising.Implementation.Modules;

using OstrelSDK.Module.Advertising.Abstraction;
using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising.AdActionParams;

/// <summary>Base of the rewarded modules. Some networks report the reward just after the close, so a close waits a moment for it.</summary>
public abstract class RewardedVideoModuleImplementor : EventAdsImplementor, IRewardedVideo
{
    public const float FullyWatchEventDelay = 0.5f;

    private RealTimeWaiter? _fullyWatchEventWaiter;

    public override AdType AdType => AdType.RewardedVideo;

    public abstract bool IsVideoAvailable { get; }

    public virtual void ShowVideo(string? placementName) => cachedPlacement = placementName;

    public override void Invoke_OnAdNeeded(IMediationAdActionParamsWriter ad)
    {
        if (!IsVideoAvailable)
            ad.SetActionResultType(AdActionResultType.NotAvailable);

        base.Invoke_OnAdNeeded(ad);
    }

    public override void Invoke_OnAdHide(IMediationAdActionParamsWriter ad)
    {
        if (isFullyWatched)
        {
            base.Invoke_OnAdHide(ad);
            return;
        }

        // A reward 0.2 seconds after the close ends the wait early and gives Success; without one
        // the closed event follows after 0.5 seconds as Skip.
        _fullyWatchEventWaiter = new RealTimeWaiter(FullyWatchEventDelay);
        CoroutineRunner.Run(_fullyWatchEventWaiter.Then(() =>
        {
            _fullyWatchEventWaiter = null;
            base.Invoke_OnAdHide(ad);
        }));
    }

    public override void Invoke_OnAdFullyWatch(IMediationAdActionParamsWriter ad)
    {
        // The base must set isFullyWatched before the wait is ended, or the released close could
        // still read as Skip.
        base.Invoke_OnAdFullyWatch(ad);
        _fullyWatchEventWaiter?.Skip();
    }
}
