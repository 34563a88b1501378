using CodeBase.UI.Windows;

/// <summary>What all the views that hand out coins do alike.</summary>
[Shared]
public sealed class CoinGiver(IUIService windows, IEconomicService economy, IAdvertisingService advertising, IAnalyticsService analytics)
{
    /// <summary>Tells the player when the video did not pay out.</summary>
    public void AfterVideo(Action grant) =>
        advertising.ShowRewardAds(grant, () => windows.OpenWindow(typeof(UIFailedToLoadAdsWindow)).Unawaited());

    /// <summary>Adds the coins and announces them. They are reported when they have a source.</summary>
    public Task Grant(int count, bool isBonus, CoinsReceivedType? source = null, PlayerCurrencyType type = PlayerCurrencyType.Soft)
    {
        economy.AddPlayerCurrency(type, count);
        if (source is { } reported)
            analytics.CoinsReceived(count, reported);

        return windows.OpenWindow<UICoinsPurshasedWindow>(count, isBonus);
    }
}
