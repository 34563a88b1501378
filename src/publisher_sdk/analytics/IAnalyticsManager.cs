namespace OstrelSDK.Module.Analytics;

using OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;

/// <summary>The providers' adapters, and the areas through which one report reaches all of them.</summary>
public interface IAnalyticsManager
{
    bool IsInitialized { get; }

    IAnalyticsMediationAdsService? AnalyticsMediationAdsService { get; }

    IAnalyticsGameService? AnalyticsGameService { get; }

    IAnalyticsUserService? AnalyticsUserService { get; }

    IAnalyticsCrossPromoAdsService? AnalyticsCrossPromoAdsService { get; }

    IApplicationHealthAnalyticsService? ApplicationHealthAnalyticsService { get; }

    IDeepLinkAnalyticsService? DeepLinkAnalyticsService { get; }

    IRemoteConfigAnalyticsService? RemoteConfigAnalyticsService { get; }

    IEnumerator<Wait> Initialize();

    /// <summary>The adapter of exactly that class, if it has started.</summary>
    T? GetService<T>() where T : class, IAnalytics;
}
