namespace OstrelSDK.Module.Advertising.Implementation.AdvertisingControllers;

using OstrelSDK.Module.Advertising.Implementation.Modules;
using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;

/// <summary>Base of the controllers of ads that cover the game: one at a time, and every request gets its answer.</summary>
public abstract class FullScreenAdController<T> : AdvertisingController<T> where T : EventAdsImplementor
{
    protected abstract bool HasAd(T module);

    protected abstract void ShowAd(T module, string? placement);

    /// <summary>Each module that is asked reports that an ad was needed.</summary>
    protected T? FindReadyModule(string? placement)
    {
        foreach ((IAdvertisingService _, T module) in advertisingServiceInfos)
        {
            module.AdNeeded(placement);
            if (HasAd(module))
                return module;
        }

        return null;
    }

    protected void Show(string? placement, Action<AdActionResultType>? callback)
    {
        if (FindReadyModule(placement) is not { } module || IsShowing)
        {
            callback?.Invoke(AdActionResultType.NotAvailable);
            return;
        }

        (advertisingHideCallback, AdvertisingPlacement, IsShowing) = (callback, placement, true);
        ShowAd(module, placement);
    }

    /// <summary>Only the player can close such an ad.</summary>
    protected void RefuseToHide(Action<AdActionResultType>? callback, string error)
    {
        IsShowing = false;
        callback?.Invoke(AdActionResultType.Error);
        Ostrel.Logger.LogError(error);
    }
}
