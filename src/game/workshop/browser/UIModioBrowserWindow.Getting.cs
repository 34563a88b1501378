/*
 * Leads from the get button of the mod page to a subscription, by way of a rewarded video. The
 * button's SubscribeAttempted event starts the video; its success subscribes and then announces
 * the mod, its failure opens a window that says so. Each stage is reported to analytics.
 */
using CodeBase.UI;
using CodeBase.UI.Windows;
using Tarnwick.Providers.Mods;

// Getting a mod, which a video pays for.
public sealed partial class UIModioBrowserWindow
{
    private const string Placement = "DownloadModioBrowserMod";

    /// <summary>
    /// Looked up at each use; First throws if the mod page has no such property.
    /// </summary>
    private CustomModPropertyOwnageAction ModDisplaySubscriptionToggle =>
        _modDisplayUIMod.Properties.OfType<CustomModPropertyOwnageAction>().First();

    private void SubscriptionToggleOnSubscribeAttempted(CustomModPropertyOwnageAction action)
    {
        Log.Info("Ad reward subscribe begin.");
        ReportBuy("start");
        _advertisingService.ShowRewardAds(RewardSubscriptionSucceed, RewardSubscriptionFailed, Placement);
    }

    private void RewardSubscriptionSucceed()
    {
        Log.Info("Ad reward subscribe success!");
        ReportBuy("complete");
        // Must come before the announcement: it marks the subscription as pending before it
        // returns, so that AnnounceOnceSubscribed has something to wait for.
        TrySubscribe();
        if (_modDisplayUIMod.Mod is { } mod)
            AnnounceOnceSubscribed(mod).Unawaited();
    }

    private void RewardSubscriptionFailed()
    {
        Log.Info("Ad reward subscribe failed!");
        ReportBuy("failed");
        _uiService.OpenWindow<UIFailedToLoadAdsWindow>().Unawaited();
    }

    private void TrySubscribe() => ModDisplaySubscriptionToggle.UpdateSubscribed(true);

    /// <summary>A subscription that fails shows its error, and must not be celebrated over it.</summary>
    private async Task AnnounceOnceSubscribed(Mod mod)
    {
        await Wait.While(() => ModDisplaySubscriptionToggle.IsSubscribing);
        // The window may have been closed while the service was answering.
        if (mod.IsSubscribed && IsOpen)
            await _uiService.OpenWindow<UIModPurchasedWindow>(mod);
    }

    private void ReportBuy(string state)
    {
        if (_modDisplayUIMod.Mod is { } mod)
            _analyticsService.SendModioModBuyEvent("free", state, mod.Name);
    }
}
