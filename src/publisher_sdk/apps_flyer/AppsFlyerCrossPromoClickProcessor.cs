/*
 * Handles a click on a cross-promotion ad. OnClick remembers the ad, builds its parameters with
 * the campaign included, and has the provider open the store with the listener's component as
 * receiver. The listener comes from the service locator, where AppsFlyerAnalyticsService binds it
 * during PreInitialize.
 */
namespace OstrelSDK.Module.AppsFlyer;

using OstrelSDK.Module.Analytics;
using OstrelSDK.Module.Core;
using Tarnwick.Providers;

/// <summary>Opens the promoted game's store page through the attribution provider.</summary>
public sealed class AppsFlyerCrossPromoClickProcessor : ICrossPromoClickProcessor
{
    private IAppsFlyerListener? _listener;

    public ICrossPromoAdActionParams? LastClickedAd { get; private set; }

    public void OnClick(ICrossPromoAdActionParams ad)
    {
        LastClickedAd = ad;
        IProviderSet providers = OutsideServices.Current;
        Dictionary<string, string> parameters = AppsFlyerAnalyticsCrossPromoAds.ParametersOf(ad, includeCampaign: true);
        if (FindListener()?.Component is { } receiver)
            providers.Attribution.OpenPromotedStore(ad.PlatformAppId, ad.CampaignName, parameters, receiver);
        else
            Ostrel.Logger.LogError("AppsFlyerListener must be non-null. The click is not attributed.");

        if (!providers.Network.IsReachable)
            providers.Links.Open(RedirectAddress(ad.PlatformAppId, parameters));

        Ostrel.Logger.LogEvent(AppsFlyerAnalyticsService.Name, "af_cross_promotion", parameters);
    }

    /// <summary>
    /// Escaping keeps a value from breaking the query: a campaign named A&amp;B becomes
    /// af_campaign=A%26B. Trimming lets the base address end with or without a slash.
    /// </summary>
    private static string RedirectAddress(string appId, Dictionary<string, string> parameters)
    {
        string query = string.Join('&', parameters.Select(pair => $"{Uri.EscapeDataString(pair.Key)}={Uri.EscapeDataString(pair.Value)}"));
        return $"{Ostrel.Settings.AppsFlyerSettings.RedirectBaseAddress.TrimEnd('/')}/{Uri.EscapeDataString(appId)}?{query}";
    }

    private IAppsFlyerListener? FindListener()
    {
        // Only a listener that was found is kept, so a click that finds none leaves the next one
        // to look again. Subscribing in the same branch keeps it to one subscription, so repeated
        // clicks don't multiply the log lines.
        if (_listener is null)
        {
            _listener = Ostrel.ServiceLocator.Resolve<IAppsFlyerListener>();
            _listener?.CrossPromoLinkGenerated += link => Ostrel.Logger.LogInfo($"CrossPromo link: {link}");
        }

        return _listener;
    }
}
