/*
 * Turns level starts and ends into progress reports. Both notifications go through Report, which
 * applies the level limit, builds the properties and hands them to SendGameEvent.
 */
namespace OstrelSDK.Module.GameAnalytics;

using OstrelSDK.Module.Analytics;
using OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;
using Tarnwick.Providers.Analytics;

/// <summary>Reports each level as a stage that starts, and is completed or failed. No installer adds it.</summary>
public sealed class GameAnalyticsGame(IAnalyticsGameService gameService, IAnalytics service)
    : EveryLevelAnalyticsGame(gameService, service, AnalyticsOverridableModule.None)
{
    public override void NotifyLevelStart(int level, string? levelId = null, EventData? data = null) =>
        Report(ProgressStatus.Start, level, levelId, data);

    public override void NotifyLevelCompleted(int level, string? levelId, bool completed, EventData? data = null) =>
        Report(completed ? ProgressStatus.Complete : ProgressStatus.Fail, level, levelId, data);

    private void Report(ProgressStatus status, int level, string? levelId, EventData? data)
    {
        // IsShouldNotify can hold a level back. One that passes is named by joining the constant
        // and the number, so level 7 becomes "level7". An analytics service that is not an
        // IGameAnalytics gets no report.
        if (IsShouldNotify(level, MaxNotifyLevel))
            (analytics as IGameAnalytics)?.SendGameEvent(
                status, GameAnalyticsConstants.Level + level, CreateProperties(level, levelId, data));
    }
}
