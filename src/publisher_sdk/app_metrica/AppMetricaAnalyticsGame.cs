/*
 * Builds the properties of each level report with CreateProperties before passing it on, so that
 * the level and its id go out with the caller's data. Starts and completions go through the base
 * class and are then flushed here. A continued level goes straight to the analytics instead.
 */
namespace OstrelSDK.Module.AppMetrica.Analytics.Game;

using OstrelSDK.Module.Analytics;
using OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;

/// <summary>Reports every level, and has each report sent at once.</summary>
public sealed class AppMetricaAnalyticsGame(IAnalyticsGameService gameService, IAnalytics service)
    : EveryLevelAnalyticsGame(gameService, service, AnalyticsOverridableModule.AppMetrica)
{
    public override void NotifyLevelStart(int level, string? levelId = null, EventData? data = null)
    {
        base.NotifyLevelStart(level, levelId, CreateProperties(level, levelId, data));
        AppMetricaUtility.ForceSendEvents();
    }

    public override void NotifyLevelCompleted(int level, string? levelId, bool completed, EventData? data = null)
    {
        base.NotifyLevelCompleted(level, levelId, completed, CreateProperties(level, levelId, data));
        AppMetricaUtility.ForceSendEvents();
    }

    /// <summary>
    /// Needs no flush of its own, because the AppMetrica service flushes when force is set.
    /// </summary>
    public override void NotifyLevelContinue(int level, string? levelId = null, EventData? data = null) =>
        analytics.SendEvent(CommonEventsConstants.LevelContinue, CreateProperties(level, levelId, data), force: true);
}
