/*
 * Connects the rewarded module to a FullScreenAdUnit and adds the reward event, which the unit
 * does not handle. Until InitializeModule has created the unit, no video is available and show and
 * load calls have no effect on the mediator.
 */
namespace OstrelSDK.Module.AppLovin.AdvertisingPluginSupport;

using OstrelSDK.Module.Advertising.Implementation.Modules;
using OstrelSDK.Module.AppLovin.AdvertisingPluginSupport.CustomAdapters.Interfaces;
using Tarnwick.Providers.Ads;

/// <summary>Serves rewarded videos from the mediator. Every close starts the next load.</summary>
public sealed class AppLovinRewardedVideoModuleImplementor : GenericRewardedVideoModule<AppLovinAdvertisingServiceImplementor>
{
    private FullScreenAdUnit? _unit;

    public override bool IsVideoAvailable => _unit is { IsAvailable: true };

    public override void AdNeeded(string? placement) => Invoke_OnAdNeeded(this.Describe(placement: placement));

    public override void ShowVideo(string? placementName)
    {
        base.ShowVideo(placementName);
        _unit?.Show(placementName);
    }

    protected override void InitializeModule()
    {
        IFullScreenAds ads = AdvertisingService.Mediator.Rewarded;
        _unit = new FullScreenAdUnit(this, ads, AdvertisingService.GetKeysForCurrentAdType(AdType) ?? "", "Rewarded");
        // A full watch is reported when the mediator grants the reward, not when the ad closes, so
        // a video closed early without a reward only raises the hide event.
        ads.RewardEarned += ad => Invoke_OnAdFullyWatch(this.Describe().SetBaseParameters(ad));
        ads.Hidden += ad => Invoke_OnAdHide(this.Describe().SetBaseParameters(ad));
        // The next load follows the module's own OnAdClosed event rather than the mediator's
        // Hidden.
        OnAdClosed += _ => LoadAd();
    }

    protected override void StartLoadingAd()
    {
        base.StartLoadingAd();
        IEnumerable<IAppLovinCustomRewardedAdapter> bidders = AdvertisingService.CustomAdapters.OfType<IAppLovinCustomRewardedAdapter>()
            .Where(bidder => !bidder.IsRewardedRequested);
        // The unit supplies its ad unit id and gets one request for each bidder that has not been
        // asked before.
        _unit?.Load(adUnitId => bidders.Select(bidder => bidder.RequestRewardedAd(adUnitId)));
    }
}
