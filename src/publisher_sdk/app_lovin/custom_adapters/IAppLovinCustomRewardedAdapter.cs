/*
 * Bidding for a rewarded video is a sequence of waits that the caller steps through.
 */
namespace OstrelSDK.Module.AppLovin.AdvertisingPluginSupport.CustomAdapters.Interfaces;

/// <summary>Bids on rewarded videos.</summary>
public interface IAppLovinCustomRewardedAdapter : IAppLovinCustomAdapter
{
    bool IsRewardedRequested { get; }

    IEnumerator<Wait> RequestRewardedAd(string adUnitId);
}
