/*
 * Ties two pauses in the advertising service to the enabled state of this component. Construct
 * must run before the first enabling.
 */
namespace CodeBase.Utilities;

using CodeBase.Infrastructure.Services;

/// <summary>Keeps interstitials and the banner away while its object is active.</summary>
public sealed class AdsPauser : Component
{
    private AdvertisingService _advertisingService = null!;

    public void Construct(AdvertisingService advertisingService) => _advertisingService = advertisingService;

    protected override void WhenEnabled()
    {
        _advertisingService.PauseInterstitialAds();
        _advertisingService.PauseBannerAds();
        Log.Info("[Ads Pauser] Paused!");
    }

    /// <summary>
    /// Undoes both pauses made on enabling. The two methods must stay a pair: a pause added to one
    /// needs its resume here, or it would outlast the object.
    /// </summary>
    protected override void WhenDisabled()
    {
        _advertisingService.ResumeInterstitialAds();
        _advertisingService.ResumeBannerAds();
        Log.Info("[Ads Pauser] Resumed!");
    }
}
