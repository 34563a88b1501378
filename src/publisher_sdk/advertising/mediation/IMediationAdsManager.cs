/*
 * Adds what mediation alone offers to the general ad source: direct access to the three format
 * controllers, each null if none was resolved, and lookup and integration checks of the underlying
 * services.
 */
namespace OstrelSDK.Module.Advertising.Implementation.Mediation;

using OstrelSDK.Module.Advertising.Implementation.AdvertisingControllers;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;

/// <summary>The source of the ads that ad networks sell.</summary>
public interface IMediationAdsManager : IAdsManager
{
    BannerController? BannerController { get; }

    InterstitialController? InterstitialController { get; }

    RewardedVideoController? RewardedVideoController { get; }

    void ValidateIntegration();

    T? GetService<T>() where T : class, IAdvertisingService;
}
