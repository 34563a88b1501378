/*
 * Stores one pair of game key and secret key each for iOS, Android and WebGL, plus a mask of the
 * event kinds to report, which IsEventEnabled tests.
 */
namespace OstrelSDK.Module.Core.Data.ModulesSettings;

/// <summary>The keys of the progress analytics provider.</summary>
[SettingsContainer(SettingsLevel.Service)]
public sealed class GameAnalyticsSettings
{
    internal string _iosGameAnalyticsGameKey = "";
    internal string _iosGameAnalyticsSecretKey = "";
    internal string _androidGameAnalyticsGameKey = "";
    internal string _androidGameAnalyticsSecretKey = "";
    internal string _webGlGameAnalyticsGameKey = "";
    internal string _webGlGameAnalyticsSecretKey = "";

    [SettingsEnumToggleProperty("Events", nameof(IsEventEnabled))]
    internal WebGlAnalyticsTypesMask _webGlAnalyticsTypesMask =
        WebGlAnalyticsTypesMask.GameProgressAnalytics | WebGlAnalyticsTypesMask.AdsAnalytics;

    /// <summary>
    /// HasFlag needs all the bits asked for: with only AdsAnalytics (2) set, a query for both kinds
    /// (3) is false.
    /// </summary>
    public bool IsEventEnabled(WebGlAnalyticsTypesMask mask) => _webGlAnalyticsTypesMask.HasFlag(mask);
}

/// <summary>The kinds of event that a browser build reports.</summary>
[Flags]
public enum WebGlAnalyticsTypesMask
{
    GameProgressAnalytics = 1,
    AdsAnalytics = 2,
}
