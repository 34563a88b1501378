namespace OstrelSDK.Module.AppsFlyer;

using OstrelSDK.Module.Analytics;
using OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;

/// <summary>Reports every completed level under one name, with the level as a property.</summary>
public sealed class AppsFlyerAnalyticsGameNew(IAnalyticsGameService gameService, IAnalytics service)
    : MilestoneAnalyticsGame(gameService, service, AnalyticsOverridableModule.None)
{
    protected override bool IgnoreLastNotifiedLevelCompleteValue => true;

    protected override int NotifyEveryNEvent => 1;

    protected override int MaxNotifyLevel => int.MaxValue;

    // The data is copied, because the other providers' handlers get the same map.
    public override void NotifyLevelCompleted(int level, string? levelId, bool completed, EventData? data = null) =>
        base.NotifyLevelCompleted(level, levelId, completed, new EventMap(data ?? new EventMap()) { ["af_level"] = level });

    protected override string GetLevelCompleteEventName(int level, bool completed) => LevelCompleteEventName;
}
