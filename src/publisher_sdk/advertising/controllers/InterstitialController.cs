/*
 * Adapts the shared full-screen logic to interstitials by telling it how to check a module and how
 * to show its ad. Show and FindReadyModule in the base do the rest.
 */
namespace OstrelSDK.Module.Advertising.Implementation.AdvertisingControllers;

using OstrelSDK.Module.Advertising.Abstraction.Interfaces.Controllers;
using OstrelSDK.Module.Advertising.Implementation.Modules;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;

/// <summary>Shows the first interstitial that is ready.</summary>
public sealed class InterstitialController : FullScreenAdController<InterstitialModuleImplementor>, IInterstitialController
{
    /// <summary>
    /// Not a silent query: each module asked reports an ad needed for this placement, until one is
    /// ready.
    /// </summary>
    public bool IsInterstitialAvailable(string? placement) => FindReadyModule(placement) is not null;

    public void ShowInterstitial(string? adShowingPlacement, Action<AdActionResultType>? callback) => Show(adShowingPlacement, callback);

    /// <summary>
    /// Answers Error and logs it.
    /// </summary>
    public void HideInterstitial(Action<AdActionResultType>? callback) =>
        RefuseToHide(callback, "HideInterstitial method for IInterstitial not implemented");

    protected override bool HasAd(InterstitialModuleImplementor module) => module.IsInterstitialAvailable;

    protected override void ShowAd(InterstitialModuleImplementor module, string? placement) => module.ShowInterstitial(placement);
}
