/*
 * Bidding for a banner is a sequence of waits that the caller steps through.
 */
namespace OstrelSDK.Module.AppLovin.AdvertisingPluginSupport.CustomAdapters.Interfaces;

/// <summary>Bids on the banner.</summary>
public interface IAppLovinCustomBannerAdapter : IAppLovinCustomAdapter
{
    bool IsBannerRequested { get; }

    IEnumerator<Wait> RequestBannerAd(string adUnitId);
}
