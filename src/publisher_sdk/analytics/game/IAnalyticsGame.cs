/*
 * Defines the progress calls that a single handler and the service fanning out to many both
 * accept, so callers report in the same way to either.
 */
namespace OstrelSDK.Module.Analytics;

/// <summary>Takes the player's progress through levels and screens.</summary>
public interface IAnalyticsGame
{
    void NotifyLevelStart(int level, string? levelId = null, EventData? data = null);

    void NotifyLevelContinue(int level, string? levelId = null, EventData? data = null);

    /// <summary>
    /// Covers wins and losses alike; completed is false for a lost level.
    /// </summary>
    void NotifyLevelCompleted(int level, string? levelId, bool completed, EventData? data = null);

    void SendScreenShow(string screenName, int? levelNumber = null, EventData? data = null);

    void SendScreenAction(string screenName, string screenActionName, int? levelNumber = null, EventData? data = null);
}
