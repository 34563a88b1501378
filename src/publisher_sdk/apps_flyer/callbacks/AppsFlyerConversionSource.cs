/*
 * Listens to AppsFlyerEvents from construction until Dispose and passes on conversion data that
 * has changed. A saved hash of the data's text tells new data from old, across launches too.
 */
namespace OstrelSDK.Module.AppsFlyer;

using OstrelSDK.Module.Analytics;
using OstrelSDK.Module.Core;

/// <summary>Hands conversion data to the analytics when it differs from the last that was reported, less the advertising ids.</summary>
public sealed class AppsFlyerConversionSource : IConversionSource, IDisposable
{
    public const string ConversionHashKey = "OstrelSDK.AppsFlyer.ConversionHash";

    private static readonly StringComparer KeyOrder = StringComparer.OrdinalIgnoreCase;
    private static readonly string[] PersonalKeys = ["idfa", "advertising_id"];

    public AppsFlyerConversionSource() => AppsFlyerEvents.ConversionDataSuccess += Consider;

    public event Action<IConversionSource, EventData>? OnConversionDataReceived;

    public string ServiceName => AppsFlyerAnalyticsService.Name;

    public void Dispose() => AppsFlyerEvents.ConversionDataSuccess -= Consider;

    private void Consider(EventData conversion)
    {
        var reported = ValueUtility.ToSortedDictionary(conversion.Where(pair => !PersonalKeys.Contains(pair.Key, KeyOrder)), KeyOrder);
        // The first-launch flag is left out, so its turning from true to false does not make the
        // data new. With af_status Organic and that flag, the text is "[af_status, Organic]".
        string fingerprint = string.Concat(conversion
            .Where(pair => !KeyOrder.Equals(pair.Key, CombinedDeepLinkData.FirstLaunchKey))
            .Select(pair => $"[{pair.Key}, {ValueUtility.TextOf(pair.Value)}]"));
        // Data made up of nothing but advertising ids leaves nothing to report, and no hash is
        // saved.
        if (reported.Count == 0 || SaveUtility.IsHashSaved(ConversionHashKey, fingerprint))
            return;

        SaveUtility.SaveHash(ConversionHashKey, fingerprint);
        Preferences.Flush();
        OnConversionDataReceived?.Invoke(this, reported);
    }
}
