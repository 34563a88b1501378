/*
 * Adds to the ad events a readiness check and calls to show, hide and destroy a banner.
 */
namespace OstrelSDK.Module.Advertising.Abstraction;

using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;

/// <summary>A module that serves banners.</summary>
public interface IBanner : IEventAds
{
    bool IsBannerAvailable { get; }

    void ShowBanner(string? placementName);

    void HideBanner();

    void DestroyBanner();
}
