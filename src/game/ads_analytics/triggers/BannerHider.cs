/*
 * Acts on enabling only: disabling the object does not bring the banner back. Construct must have
 * supplied the service before that.
 */
namespace CodeBase.Utilities;

using CodeBase.Infrastructure.Services;

/// <summary>Hides the banner when its object becomes active.</summary>
public sealed class BannerHider : Component
{
    private AdvertisingService _advertisingService = null!;

    public void Construct(AdvertisingService advertisingService) => _advertisingService = advertisingService;

    protected override void WhenEnabled() => _advertisingService.HideBannerAds();
}
