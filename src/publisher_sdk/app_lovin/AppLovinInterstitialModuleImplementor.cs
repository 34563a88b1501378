/*
 * Connects the interstitial module to a FullScreenAdUnit, which does the loading, retrying and
 * showing. The unit is created in InitializeModule; until then nothing is available, and show and
 * load calls do not reach the mediator. Closing an ad reports it and starts the next load.
 */
namespace OstrelSDK.Module.AppLovin.AdvertisingPluginSupport;

using OstrelSDK.Module.Advertising.Implementation.Modules;
using OstrelSDK.Module.AppLovin.AdvertisingPluginSupport.CustomAdapters.Interfaces;
using OstrelSDK.Module.AppLovin.Analytics;
using Tarnwick.Providers.Ads;

/// <summary>Serves interstitials from the mediator. One that was closed counts as watched.</summary>
public sealed class AppLovinInterstitialModuleImplementor : GenericInterstitialModule<AppLovinAdvertisingServiceImplementor>
{
    private FullScreenAdUnit? _unit;

    public override bool IsInterstitialAvailable => _unit is { IsAvailable: true };

    public override void AdNeeded(string? placement) => Invoke_OnAdNeeded(this.Describe(placement: placement));

    public override void ShowInterstitial(string? placementName)
    {
        base.ShowInterstitial(placementName);
        _unit?.Show(placementName);
    }

    protected override void InitializeModule()
    {
        IFullScreenAds ads = AdvertisingService.Mediator.Interstitials;
        _unit = new FullScreenAdUnit(this, ads, AdvertisingService.GetKeysForCurrentAdType(AdType) ?? "", "Interstitial");
        ads.Hidden += OnHidden;
    }

    protected override void StartLoadingAd()
    {
        base.StartLoadingAd();
        // Evaluated when the bids are gathered. Bidders that were already asked are left out, so a
        // later load can go to the mediator without waiting for bids.
        IEnumerable<IAppLovinCustomInterAdapter> bidders =
            AdvertisingService.CustomAdapters.OfType<IAppLovinCustomInterAdapter>().Where(bidder => !bidder.IsInterRequested);
        _unit?.Load(adUnitId => bidders.Select(bidder => bidder.RequestInterAd(adUnitId)));
    }

    private void OnHidden(AdInfo adInfo)
    {
        AppLovinMediationAdActionParams ad = this.Describe().SetBaseParameters(adInfo);
        // The watch is reported before the hide, with the same parameters, so listeners learn of
        // the completed view before the close. The next load comes last.
        Invoke_OnAdFullyWatch(ad);
        Invoke_OnAdHide(ad);
        LoadAd();
    }
}
