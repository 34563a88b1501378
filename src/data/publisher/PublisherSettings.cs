/*
 * Puts together the SDK's settings and the defaults of the remote fields. PublisherContent
 * registers both methods as factories. Build draws the icon and builds the privacy window as it
 * runs, so each call makes new ones, and it takes the legal links from LegalPages.
 */
namespace Tarnwick.Data.Publisher;

using OstrelSDK.Module.Core.Data;
using OstrelSDK.Module.Core.Data.ModulesSettings;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;
using OstrelSDK.Module.RemoteConfig;

/// <summary>The SDK's settings for this game. The local providers need no keys, so those stay empty.</summary>
public static class PublisherSettings
{
    public const string BannerUnit = "00000000-0000-4000-8000-000000000004";

    private const string InterstitialUnit = "00000000-0000-4000-8000-000000000002";
    private const string RewardedUnit = "00000000-0000-4000-8000-000000000001";
    /// <summary>
    /// Used both for the supported and for the loaded kinds. Each of the three has a unit of its
    /// own in Build, and a kind that is added here needs one there too.
    /// </summary>
    private const AdType AllKinds = AdType.RewardedVideo | AdType.Interstitial | AdType.Banner;

    /// <summary>Every remote field needs a default here: one without is emptied at the first refresh.</summary>
    internal static RemoteConfigDefaults RemoteDefaults()
    {
        // The object starts without this game's fields; AddRemotesData puts them in before it is
        // handed out.
        var defaults = new RemoteConfigDefaults();
        defaults.AddRemotesData();
        return defaults;
    }

    /// <summary>
    /// Braces without new don't create an object: they write into the one that Settings already
    /// holds, and would throw if that were null. Fields that aren't named keep the values they had.
    /// The list of ad modules is different, as it is assigned whole.
    /// </summary>
    internal static Settings Build() => new()
    {
        AppIconTexture = PrivacyWindow.AppIcon(),
        _privacyPolicySettings =
        {
            _privacyPolicyPrefab = PrivacyWindow.Build(),
            _androidPrivacyPolicyLink = LegalPages.PrivacyPolicyAddress,
            _androidTermsLink = LegalPages.TermsOfUseAddress,
            _useAdMobConsentForn = true,
        },
        _analyticsSettings =
        {
            _isFacebookEnabled = true,
            _isGameAnalyticsEnabled = true,
            _isAppMetricaEnabled = true,
            _isAppsFlyerEnabled = true,
            _isFirebaseEnabled = true,
            _isQuentaEnabled = true,
        },
        _firebaseSettings = { _activeModules = FirebaseModule.Analytics | FirebaseModule.RemoteConfig },
        _appsFlyerSettings = { _redirectBaseAddress = "https://store.example/" },
        _advertisingSettings = { _isAppLovinEnabled = true, _supportedAdModules = AllKinds, _loadingAdTypes = AllKinds },
        _appLovinSdkSettings =
        {
            _adModulesSettings =
            [
                new() { _adType = AdType.Banner, _androidModuleId = BannerUnit },
                new() { _adType = AdType.Interstitial, _androidModuleId = InterstitialUnit },
                new() { _adType = AdType.RewardedVideo, _androidModuleId = RewardedUnit },
            ],
        },
        _amazonSettings =
        {
            _bannerSlotId = { _android = "banner" },
            _rewardSlotId = { _android = "rewarded" },
            _interVideoSlotId = { _android = "interstitial-video" },
            _interStaticSlotId = { _android = "interstitial-static" },
        },
    };
}
