/*
 * Combines switches for the ad sources with two flag sets: the kinds the game supports and the
 * kinds that may load. The sets are independent, and replacing the loading set raises an event.
 */
namespace OstrelSDK.Module.Core.Data.ModulesSettings;

using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;

/// <summary>Which ad networks and kinds of ad are in use, and which kinds may load.</summary>
[SettingsContainer(SettingsLevel.Module)]
public sealed class AdvertisingSettings
{
    internal bool _isAdAutoLoadingEnabled = true;
    internal bool _isEditorAdsEnabled;
    internal bool _isIronSourceEnabled;
    internal bool _isAppLovinEnabled;
    internal bool _isCrossPromoEnabled;
    [SettingsEnumToggleProperty("Kinds of ad", nameof(IsAdTypeEnabled))] internal AdType _supportedAdModules;
    internal AdType _loadingAdTypes;
    internal float _timeBeforeLoadMediationBannerAfterCrossPromoShow = 1f;

    public event Action? OnAdLoadingAllowanceChanged;

    public bool IsAdAutoLoadingEnabled => _isAdAutoLoadingEnabled;

    public AdType LoadingAdModules
    {
        get => _loadingAdTypes;
        set
        {
            // Stored before the event, so handlers read the new value; assigning the same value
            // raises it again.
            _loadingAdTypes = value;
            OnAdLoadingAllowanceChanged?.Invoke();
        }
    }

    /// <summary>The kinds that may load right now while automatic loading is off.</summary>
    public AdType ActiveLoadingAdModules { get; set; }

    /// <summary>
    /// Cross promotion is left out here and counted only in IsAnyAdsEnabled.
    /// </summary>
    public bool IsAnyMediationAdsEnabled => _isAppLovinEnabled || _isIronSourceEnabled || _isEditorAdsEnabled;

    public bool IsAnyAdsEnabled => IsAnyMediationAdsEnabled || _isCrossPromoEnabled;

    public bool IsAnyAdModuleSupported => _supportedAdModules != AdType.None;

    /// <summary>
    /// HasFlag needs all the bits asked for: with 011 supported, 010 is enabled but 110 is not. A
    /// value of zero answers true.
    /// </summary>
    public bool IsAdTypeEnabled(AdType adType) => _supportedAdModules.HasFlag(adType);

    public bool IsAdTypeCanBeLoaded(AdType adType) => _loadingAdTypes.HasFlag(adType);
}
