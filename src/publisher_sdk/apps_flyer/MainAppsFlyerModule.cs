/*
 * Supplies the adapter's built-in handlers and a source of conversion data. The handlers for
 * mediation ads and the game are built from the services that the setters stored, so a setter has
 * to run before the matching TryGet method.
 */
namespace OstrelSDK.Module.AppsFlyer;

using System.Diagnostics.CodeAnalysis;
using OstrelSDK.Module.Analytics;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;

/// <summary>The handlers that every game has.</summary>
public sealed class MainAppsFlyerModule : AbstractAppsFlyerModule
{
    private readonly AppsFlyerAnalyticsCrossPromoAds _crossPromoAds = new();

    /// <summary>
    /// Built on first request and then kept, so the three ad types share one handler. Other ad
    /// types pass null to Offer and do not cause it to be built.
    /// </summary>
    private AppsFlyerAnalyticsMediationAds MediationAds => field ??= new(MediationAdsService, Analytics);

    public override bool TryGetMediationAdsAnalytics(AdType adType, [NotNullWhen(true)] out IAnalyticsMediationAds? handler) =>
        Offer(adType is AdType.RewardedVideo or AdType.Interstitial or AdType.Banner ? MediationAds : null, out handler);

    public override bool TryGetCrossPromoAnalytics(AdType adType, [NotNullWhen(true)] out IAnalyticsCrossPromoAds? handler) =>
        Offer(adType is AdType.Banner or AdType.InGameAds ? _crossPromoAds : null, out handler);

    public override bool TryGetGameAnalytics([NotNullWhen(true)] out IAnalyticsGame? handler) =>
        Offer(new AppsFlyerAnalyticsGame(GameService, Analytics), out handler);

    public override bool TryGetUserAnalytics([NotNullWhen(true)] out IAnalyticsUser? handler)
    {
        // Asking for the user handler also registers a new conversion source, so a repeated call
        // registers another.
        UserService.RegisterConversionSource(new AppsFlyerConversionSource());
        return base.TryGetUserAnalytics(out handler);
    }
}
