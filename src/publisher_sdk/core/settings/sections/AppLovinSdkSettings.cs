/*
 * Holds the mediation's SDK key, its ad units by kind of ad, and the look of its banner. Callers
 * reach an ad unit through GetAdModuleSettingsForAdType, while the AdMob section is read from the
 * shared Ostrel.Settings on each access.
 */
namespace OstrelSDK.Module.Core.Data.ModulesSettings;

using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;

/// <summary>The ad units and the banner of the mediation.</summary>
[SettingsContainer(SettingsLevel.Service)]
public sealed class AppLovinSdkSettings
{
    internal string _sdkKey = "";

    [SettingsCollectionProperty("Ad units")]
    internal List<AdModuleSettings> _adModulesSettings =
    [
        new() { _adType = AdType.Banner },
        new() { _adType = AdType.Interstitial },
        new() { _adType = AdType.RewardedVideo },
    ];

    internal BannerPosition _appLovinBannerPosition = BannerPosition.BottomCenter;
    internal Color _bannerBackgroundColor;

    /// <summary>
    /// CrossPromoAdBannerSettings has a field of this type with no initial value, so its default is
    /// the member with value 0, TopLeft. Putting another member first would move that default.
    /// </summary>
    public enum BannerPosition
    {
        TopLeft,
        TopCenter,
        TopRight,
        Centered,
        CenterLeft,
        CenterRight,
        BottomLeft,
        BottomCenter,
        BottomRight,
    }

    public string SdkKey => _sdkKey;

    public BannerPosition AppLovinBannerPosition => _appLovinBannerPosition;

    public Color BannerBackgroundColor => _bannerBackgroundColor;

    public AdMobSettings AdMobAppLovinSettings => Ostrel.Settings.AdMobSettings;

    /// <summary>
    /// Scans the list in order, so the first entry of a kind wins. With the default three entries,
    /// AdType.InGameAds gives null.
    /// </summary>
    public AdModuleSettings? GetAdModuleSettingsForAdType(AdType adType) => _adModulesSettings.Find(entry => entry._adType == adType);

    /// <summary>The ad unit of one kind of ad.</summary>
    public sealed class AdModuleSettings
    {
        [SettingsKey] internal AdType _adType;
        internal string _androidModuleId = "";
        internal List<string> _iosModuleIds = [];

        public string ModuleId => _androidModuleId;
    }
}
