namespace OstrelSDK.Module.Analytics;

using OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;

/// <summary>
/// Base of the progress handlers that report only the completion of levels 5, 10, 15 and 20, each under a name of its own.
/// </summary>
public abstract class MilestoneAnalyticsGame(IAnalyticsGameService gameService, IAnalytics service, AnalyticsOverridableModule module)
    : AbstractAnalyticsGame(gameService, service, module)
{
    protected override bool IsSendFailedLevelEventsEnabled => false;

    protected override string LevelStartEventName => "";

    protected override string LevelCompleteEventName => MilestoneEvents.LevelAchieved;

    protected override string LevelFailEventName => "";

    protected override int NotifyEveryNEvent => 5;

    protected override int MaxNotifyLevel => MilestoneEvents.MaxNotifyLevel;

    public override void NotifyLevelStart(int level, string? levelId = null, EventData? data = null) { }

    protected override string GetLevelCompleteEventName(int level, bool completed) => LevelCompleteEventName + level;
}
