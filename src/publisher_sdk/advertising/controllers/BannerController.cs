/*
 * Drives one banner across the services, using the first that has one available. IsShowing records
 * that a banner was asked for and blocks a second show, while IsBannerShowing follows the module's
 * opened and closed events. A request that finds no banner is answered NotAvailable and also
 * queued, to be repeated when a service comes up; HideBanner cancels such requests.
 */
namespace OstrelSDK.Module.Advertising.Implementation.AdvertisingControllers;

using OstrelSDK.Module.Advertising.Abstraction.Interfaces.Controllers;
using OstrelSDK.Module.Advertising.Implementation.Modules;
using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising.AdActionParams;

/// <summary>Shows and hides the banner. A request that comes before any service is up is tried again when one is.</summary>
public sealed class BannerController : AdvertisingController<BannerModuleImplementor>, IBannerController
{
    private AdvertisingServiceInfo<BannerModuleImplementor>? _activeBannerServiceInfo;

    /// <summary>The banner is really on the screen, and not merely asked for.</summary>
    public bool IsBannerShowing { get; private set; }

    public bool IsBannerAvailable() => FindAvailable() is not null;

    /// <summary>
    /// An empty placement keeps the previous one. A callback hears Success as soon as the request
    /// is accepted or a banner is already showing, and then hears the result when the banner opens.
    /// </summary>
    public void ShowBanner(string? adShowingPlacement, Action<AdActionResultType>? callback)
    {
        if (!string.IsNullOrEmpty(adShowingPlacement))
            AdvertisingPlacement = adShowingPlacement;

        advertisingHideCallback = callback;
        Ostrel.Logger.LogInfo($"Banner Show is showing {IsShowing}");
        if (!IsShowing)
        {
            if (FindAvailable() is not { } available)
            {
                // The retry passes nulls because the placement is already stored and this callback
                // gets its answer on the next line.
                Defer(() => ShowBanner(null, null));
                callback?.Invoke(AdActionResultType.NotAvailable);
                return;
            }

            (_activeBannerServiceInfo, IsShowing) = (available, true);
            // IsShowing is set before this call, so a failure that the module reports from inside
            // it can clear the flag without being overwritten.
            available.controlledElement.ShowBanner(AdvertisingPlacement);
        }

        callback?.Invoke(AdActionResultType.Success);
    }

    public void HideBanner(Action<AdActionResultType>? callback)
    {
        // Comes first, or a banner requested earlier would appear after the game had hidden it.
        DropDeferred();
        if (IsShowing)
        {
            if (_activeBannerServiceInfo is not { } active)
            {
                callback?.Invoke(AdActionResultType.Error);
                Ostrel.Logger.LogInfo("No active banner showing");
                return;
            }

            (_activeBannerServiceInfo, IsShowing) = (null, false);
            active.controlledElement.HideBanner();
        }

        callback?.Invoke(AdActionResultType.Success);
    }

    /// <summary>
    /// Goes to the modules of all services that have come up, not only the active one.
    /// </summary>
    public void DestroyBanner(Action<AdActionResultType>? callback)
    {
        (_activeBannerServiceInfo, IsShowing) = (null, false);
        foreach ((IAdvertisingService _, BannerModuleImplementor module) in advertisingServiceInfos)
            module.DestroyBanner();

        callback?.Invoke(AdActionResultType.Success);
    }

    protected override void AdvertisingServiceOnAdOpened(IMediationAdActionParams ad)
    {
        base.AdvertisingServiceOnAdOpened(ad);
        IsBannerShowing = true;
        advertisingHideCallback?.Invoke(ad.ActionResultType);
        // Dropped once answered, so that a later close does not call it again.
        advertisingHideCallback = null;
    }

    protected override void AdvertisingServiceOnAdClosed(IMediationAdActionParams ad)
    {
        base.AdvertisingServiceOnAdClosed(ad);
        IsBannerShowing = false;
    }

    /// <summary>
    /// Searches in the order in which the services came up, and unlike the full-screen controllers
    /// does not report that an ad was needed.
    /// </summary>
    private AdvertisingServiceInfo<BannerModuleImplementor>? FindAvailable() =>
        advertisingServiceInfos.Find(info => info.controlledElement.IsBannerAvailable);
}
