/*
 * Requests the banner on enabling, unless ads are disabled or one is already active. Derived
 * classes reach the injected service through Advertising, and must call the base WhenEnabled to
 * keep the request.
 */
namespace CodeBase.Utilities;

using CodeBase.Infrastructure.Services;

/// <summary>Asks for the banner when its object becomes active.</summary>
public class BanerShower : Component
{
    protected AdvertisingService Advertising { get; private set; } = null!;

    public void Construct(AdvertisingService advertisingService) => Advertising = advertisingService;

    protected override void WhenEnabled()
    {
        if (!Advertising.AdsDisabled && !Advertising.BannerActive)
            Advertising.ShowBannerAds("Show after editor");
    }
}
