/*
 * Gives each kind its own bit, so kinds combine: RewardedVideo | Banner is 5.
 */
namespace OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;

/// <summary>The kinds of ad.</summary>
[Flags]
public enum AdType
{
    None = 0,
    RewardedVideo = 1,
    Interstitial = 2,
    Banner = 4,
    InGameAds = 8,
}
