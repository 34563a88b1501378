namespace OstrelSDK.Module.AppsFlyer;

using OstrelSDK.Module.Analytics;
using OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;

/// <summary>Reports the level milestones.</summary>
public sealed class AppsFlyerAnalyticsGame(IAnalyticsGameService gameService, IAnalytics service)
    : MilestoneAnalyticsGame(gameService, service, AnalyticsOverridableModule.AppsFlyer);
