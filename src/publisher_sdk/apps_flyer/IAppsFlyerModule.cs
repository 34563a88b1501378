/*
 * The contract between AppsFlyerInstaller and a module of the adapter. The installer calls
 * SetAnalytics before Install, and passes an analytics service through its setter before it asks
 * the matching TryGet method for a handler. A TryGet method that returns true must supply a
 * handler that is not null; false means that the module has nothing to add there.
 */
namespace OstrelSDK.Module.AppsFlyer;

using System.Diagnostics.CodeAnalysis;
using OstrelSDK.Module.Analytics;
using OstrelSDK.Module.Analytics.Abstraction;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;

/// <summary>An extension of the attribution adapter, which follows its start and may offer handlers.</summary>
public interface IAppsFlyerModule
{
    void Install();

    void Init();

    void Start();

    void SetDebug(bool isDebug);

    void SetAppsFlyerListener(IAppsFlyerListener listener);

    void SetAnalytics(IAppsFlyerAnalytics analytics);

    void SetAnalyticsMediationAdsService(IAnalyticsMediationAdsService service);

    bool TryGetMediationAdsAnalytics(AdType adType, [NotNullWhen(true)] out IAnalyticsMediationAds? handler);

    void SetAnalyticsCrossPromoService(IAnalyticsCrossPromoAdsService service);

    bool TryGetCrossPromoAnalytics(AdType adType, [NotNullWhen(true)] out IAnalyticsCrossPromoAds? handler);

    void SetAnalyticsGameService(IAnalyticsGameService service);

    bool TryGetGameAnalytics([NotNullWhen(true)] out IAnalyticsGame? handler);

    void SetAnalyticsUserService(IAnalyticsUserService service);

    bool TryGetUserAnalytics([NotNullWhen(true)] out IAnalyticsUser? handler);
}
