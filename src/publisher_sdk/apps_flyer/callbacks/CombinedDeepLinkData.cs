/*
 * Holds the run's deep link and conversion data, and merges them on request. AppsFlyerEvents fills
 * it in order: the link, then SetConversion, then Combine. Until a step has run, its properties
 * are null and its look-ups answer null.
 */
namespace OstrelSDK.Module.AppsFlyer;

using OstrelSDK.Module.Core;
using Tarnwick.Providers.Analytics;

/// <summary>Gathers the deep link and the conversion data as they arrive.</summary>
public sealed class CombinedDeepLinkData : ICombinedDeepLinkData, IDisposable
{
    internal const string FirstLaunchKey = "is_first_launch";

    public DeepLink? DeepLink { get; internal set; }

    public EventData? Conversion { get; private set; }

    public EventData? CombinedDeepLink { get; private set; }

    public bool? IsFirstLaunch { get; private set; }

    public bool? IsNonOrganicInstall { get; private set; }

    public object? this[string key] => GetCombinedDeepLinkValue(key);

    public object? GetDeepLinkValue(string key) => DeepLink?.Values?.GetValueOrDefault(key);

    public object? GetConversionValue(string key) => Conversion?.GetValueOrDefault(key);

    public object? GetCombinedDeepLinkValue(string key) => CombinedDeepLink?.GetValueOrDefault(key);

    public void Dispose() => (DeepLink, Conversion, CombinedDeepLink) = (null, null, null);

    public override string ToString() =>
        $"IsFirstLaunch: {IsFirstLaunch?.ToString() ?? "null"}; IsNonOrganicInstall: {IsNonOrganicInstall?.ToString() ?? "null"}; " +
        (CombinedDeepLink is { Count: > 0 } ? $"CombinedDeepLink: {JsonUtility.Serialize(CombinedDeepLink)}" : "");

    internal void SetConversion(EventData conversion)
    {
        Conversion = conversion;
        // A flag that is missing or does not parse gives false, not null: "True" counts as true,
        // the text "1" does not.
        IsFirstLaunch = bool.TryParse(ValueUtility.TextOf(GetConversionValue(FirstLaunchKey)), out bool isFirst) && isFirst;
        // The match is exact, case included.
        IsNonOrganicInstall = GetConversionValue("af_status") is "Non-organic";
    }

    internal void Combine()
    {
        EventMap combined = ValueUtility.Add([], DeepLink?.Values, overwrite: true);
        // Link values win unless their text is empty. A link with code "A" and an empty campaign,
        // joined with a conversion with code "B" and campaign "X", gives code "A" and campaign
        // "X".
        IEnumerable<KeyValuePair<string, object?>>? missing =
            Conversion?.Where(pair => ValueUtility.TextOf(GetDeepLinkValue(pair.Key)).Length == 0);
        // Overwriting is needed because an empty link value already occupies its key in the map.
        CombinedDeepLink = ValueUtility.Add(combined, missing, overwrite: true);
    }
}
