/*
 * Loads one banner for the ad unit and shows it when it is both loaded and asked for. ShowBanner
 * starts a load if needed and leaves a routine waiting, and that routine ends in
 * ActuallyShowBanner. Loading gathers the pre-bids first and then creates the banner at the
 * mediator, whose Loaded event sets the flag the waiting routine looks at. HideBanner keeps the
 * loaded banner for the next show, while DestroyBanner resets both flags so that a new one can be
 * created.
 */
namespace OstrelSDK.Module.AppLovin.AdvertisingPluginSupport;

using OstrelSDK.Module.Advertising.Implementation.Modules;
using OstrelSDK.Module.AppLovin.AdvertisingPluginSupport.CustomAdapters.Interfaces;
using OstrelSDK.Module.AppLovin.Analytics;
using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;
using Tarnwick.Providers.Ads;

/// <summary>Serves the mediator's banner, which is created once and then only shown and hidden.</summary>
public sealed class AppLovinBannerModuleImplementor : GenericBannerModule<AppLovinAdvertisingServiceImplementor>
{
    private AppLovinSdkSettings _appLovinSettings = null!;
    private string _adUnitId = "";
    /// <summary>
    /// Remembered from the last Loaded event, because the show event is raised without an AdInfo to
    /// take the network from.
    /// </summary>
    private string _bannerAdNetworkName = "";
    private bool _isBannerLoaded;
    /// <summary>
    /// Set as soon as the load routine begins, before the banner exists, so a second load during
    /// the bidding does not create another. Only DestroyBanner resets it.
    /// </summary>
    private bool _isBannerSet;
    private Routine? _loadAdCoroutine;
    private Routine? _showCoroutine;

    private IBannerAds Banners => AdvertisingService.Mediator.Banners;

    public override void ShowBanner(string? placementName)
    {
        base.ShowBanner(placementName);
        isBannerReadyToShow = _isBannerLoaded;
        if (!_isBannerLoaded)
            LoadAd();

        Invoke_OnAdTryShow(this.Describe());
        // The condition is evaluated later, so it sees the state at that time: a banner that loads
        // after this call can still be shown if the request stands.
        _showCoroutine = CoroutineRunner.Run(WaitForAllowance(() => _isBannerLoaded && IsShowRequested, ActuallyShowBanner));
    }

    public override void HideBanner()
    {
        base.HideBanner();
        // A show that is still waiting must be stopped, or the banner could appear after it was
        // hidden.
        CoroutineRunner.Stop(_showCoroutine);
        Banners.Hide(_adUnitId);
        Invoke_OnAdHide(this.Describe());
    }

    public override void DestroyBanner()
    {
        base.DestroyBanner();
        // Stops a load that is still gathering bids; otherwise it would go on to create a banner
        // after the destroy.
        CoroutineRunner.Stop(_loadAdCoroutine);
        Banners.Destroy(_adUnitId);
        Invoke_OnAdHide(this.Describe());
        _isBannerLoaded = _isBannerSet = false;
    }

    protected override void InitializeModule()
    {
        _appLovinSettings = Ostrel.ServiceLocator.Require<AppLovinSdkSettings>();
        _adUnitId = AdvertisingService.GetKeysForCurrentAdType(AdType) ?? "";
        Banners.Loaded += OnLoaded;
        // A failed load is only reported. _isBannerSet keeps its value, so the next LoadAd does
        // not create a second banner.
        Banners.LoadFailed += error => Invoke_OnAdRespond(this.Describe(AdActionResultType.Error).WithError(error));
        Banners.Clicked += ad => Invoke_OnAdClick(this.Describe(AdActionResultType.Success).SetBaseParameters(ad));
        this.RelayRevenue(Banners);
        IsBannerAvailable = true;
    }

    protected override void StartLoadingAd()
    {
        base.StartLoadingAd();

        // A load that is still waiting for its bids must not be stopped: no later one would create the banner.
        if (!_isBannerSet)
            _loadAdCoroutine = CoroutineRunner.Run(LoadBannerAd(cachedPlacement ?? ""));
    }

    /// <summary>
    /// Converts by number, not by name, so both enums must give the same number to the same
    /// position.
    /// </summary>
    private static BannerPlace ConvertBannerPositionToMax(AppLovinSdkSettings.BannerPosition position) => (BannerPlace)position;

    private IEnumerator<Wait> LoadBannerAd(string placement)
    {
        _isBannerSet = true;
        // The query runs when GatherBids enumerates it. Bidders that were already asked drop out,
        // so a banner created after a destroy gets no new bid from them.
        IEnumerable<IAppLovinCustomBannerAdapter> bidders =
            AdvertisingService.CustomAdapters.OfType<IAppLovinCustomBannerAdapter>().Where(bidder => !bidder.IsBannerRequested);
        yield return Wait.For(this.GatherBids(bidders.Select(bidder => bidder.RequestBannerAd(_adUnitId))));

        Invoke_OnAdRequested(this.Describe());
        // Create comes first, since the placement and background calls address the banner by its
        // ad unit.
        Banners.Create(_adUnitId, ConvertBannerPositionToMax(_appLovinSettings.AppLovinBannerPosition));
        Banners.SetPlacement(_adUnitId, placement);
        Banners.SetBackground(_adUnitId, _appLovinSettings.BannerBackgroundColor);
        Ostrel.Logger.LogInfo("Banner loaded and created");
    }

    private void OnLoaded(AdInfo ad)
    {
        _bannerAdNetworkName = ad.Network;
        _isBannerLoaded = isBannerReadyToShow = IsBannerAvailable = true;
        Invoke_OnAdRespond(this.Describe(AdActionResultType.Success).SetBaseParameters(ad));
    }

    private void ActuallyShowBanner()
    {
        Ostrel.Logger.LogInfo("Actually show ad ===========");
        Banners.Show(_adUnitId);
        // The placement is set again because the banner may have been created under an earlier one
        // than the show now asks for.
        Banners.SetPlacement(_adUnitId, cachedPlacement ?? "");
        AppLovinMediationAdActionParams ad = this.Describe(AdActionResultType.Success);
        ad.SetAdNetworkName(_bannerAdNetworkName);
        Invoke_OnAdShow(ad);
    }
}
