namespace OstrelSDK.Module.Core.Data.ModulesSettings;

using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;

/// <summary>The publisher's ads for its other games.</summary>
[SettingsContainer(SettingsLevel.Service)]
public sealed class CrossPromoSettings
{
    internal CrossPromoAdType _supportedAdModules = CrossPromoAdType.Banner | CrossPromoAdType.InGameAds;
    internal string? _localCreativesJson;
    internal string _appId = "";
    internal string _secretKey = "";
    internal CrossPromoAdBannerSettings _bannerSettings = new();
    internal CrossPromoInGameAdsSettings _inGameAdsSettings = new();

    public bool IsAdTypeEnabled(CrossPromoAdType adType) => _supportedAdModules.HasFlag(adType);

    public bool IsAdTypeEnabled(AdType adType) => adType is AdType.Banner or AdType.InGameAds && IsAdTypeEnabled((CrossPromoAdType)adType);
}

/// <summary>The kinds of cross-promotion ad, with the values of their <see cref="AdType"/>.</summary>
[Flags]
public enum CrossPromoAdType
{
    None = 0,
    Banner = 4,
    InGameAds = 8,
}

/// <summary>Where a cross-promotion banner sits and how often it changes.</summary>
internal sealed class CrossPromoAdBannerSettings
{
    internal SizeType _sizeType;
    internal AppLovinSdkSettings.BannerPosition _position;
    internal Vector2 _customBannerSize;
    internal bool _useNotchArea = true;
    internal bool _useHomeButtonArea = true;
    internal float refreshTime = 60f;

    internal enum SizeType
    {
        Standard,
        Custom,
    }
}

/// <summary>The section of the ads that stand in the world; they have nothing to set.</summary>
internal sealed class CrossPromoInGameAdsSettings;
