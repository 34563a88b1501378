/*
 * Supplies the base class with the two steps specific to rewarded videos, the readiness check and
 * the show call, and leaves choosing a module and answering the callback to it.
 */
namespace OstrelSDK.Module.Advertising.Implementation.AdvertisingControllers;

using OstrelSDK.Module.Advertising.Abstraction.Interfaces.Controllers;
using OstrelSDK.Module.Advertising.Implementation.Modules;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;

/// <summary>Shows the first rewarded video that is ready.</summary>
public sealed class RewardedVideoController : FullScreenAdController<RewardedVideoModuleImplementor>, IRewardedVideoController
{
    /// <summary>
    /// Raises the same ad-needed reports as a show request, so polling it adds to them.
    /// </summary>
    public bool IsRewardedVideoAvailable(string? placement) => FindReadyModule(placement) is not null;

    /// <summary>
    /// Answered NotAvailable when no module is ready or a video is already showing.
    /// </summary>
    public void ShowRewardedVideo(string? adShowingPlacement, Action<AdActionResultType>? callback) => Show(adShowingPlacement, callback);

    public void HideRewardedVideo(Action<AdActionResultType>? callback) =>
        RefuseToHide(callback, "HideRewardedVideo method for IRewardedVideo not implemented");

    protected override bool HasAd(RewardedVideoModuleImplementor module) => module.IsVideoAvailable;

    protected override void ShowAd(RewardedVideoModuleImplementor module, string? placement) => module.ShowVideo(placement);
}
