namespace OstrelSDK.Module.AppsFlyer;

using Tarnwick.Providers.Analytics;

/// <summary>The deep link and the conversion data of this run. A look-up answers null for what is not there.</summary>
public interface ICombinedDeepLinkData
{
    bool? IsFirstLaunch { get; }

    bool? IsNonOrganicInstall { get; }

    DeepLink? DeepLink { get; }

    EventData? Conversion { get; }

    /// <summary>The link's values, completed by the conversion's where they are missing or empty.</summary>
    EventData? CombinedDeepLink { get; }

    object? this[string key] { get; }

    object? GetDeepLinkValue(string key);

    object? GetConversionValue(string key);

    object? GetCombinedDeepLinkValue(string key);
}
