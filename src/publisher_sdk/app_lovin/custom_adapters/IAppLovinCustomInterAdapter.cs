/*
 * Bidding for an interstitial is a sequence of waits that the caller steps through.
 */
namespace OstrelSDK.Module.AppLovin.AdvertisingPluginSupport.CustomAdapters.Interfaces;

/// <summary>Bids on interstitials.</summary>
public interface IAppLovinCustomInterAdapter : IAppLovinCustomAdapter
{
    bool IsInterRequested { get; }

    IEnumerator<Wait> RequestInterAd(string adUnitId);
}
