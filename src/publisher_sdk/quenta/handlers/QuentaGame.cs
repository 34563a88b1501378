/*
 * Turns level and screen notifications into Quenta events. Level starts and completions are
 * enriched with CreateProperties and then left to the base class, while continues and screens are
 * sent directly from here. Both screen methods first warn about a missing level, then share
 * SendScreenEvent to merge the caller's data and send.
 */
namespace OstrelSDK.Module.Quenta;

using OstrelSDK.Module.Analytics;
using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;

/// <summary>Reports every level and every screen.</summary>
public sealed class QuentaGame(IAnalyticsGameService gameService, IAnalytics service)
    : EveryLevelAnalyticsGame(gameService, service, AnalyticsOverridableModule.Quenta)
{
    public override void NotifyLevelStart(int level, string? levelId = null, EventData? data = null) =>
        base.NotifyLevelStart(level, levelId, CreateProperties(level, levelId, data));

    public override void NotifyLevelCompleted(int level, string? levelId, bool completed, EventData? data = null) =>
        base.NotifyLevelCompleted(level, levelId, completed, CreateProperties(level, levelId, data));

    /// <summary>
    /// Sends the event itself instead of calling the base method, unlike the start and completion
    /// overrides.
    /// </summary>
    public override void NotifyLevelContinue(int level, string? levelId = null, EventData? data = null) =>
        analytics.SendEvent(CommonEventsConstants.LevelContinue, CreateProperties(level, levelId, data));

    public override void SendScreenShow(string screenName, int? levelNumber = null, EventData? data = null)
    {
        WarnOfMissingLevel(nameof(SendScreenShow), screenName, levelNumber);
        SendScreenEvent(CommonEventsConstants.ScreenShow, new EventMap { [CommonEventsConstants.Screen] = screenName }, levelNumber, data);
    }

    public override void SendScreenAction(string screenName, string screenActionName, int? levelNumber = null, EventData? data = null)
    {
        WarnOfMissingLevel(nameof(SendScreenAction), screenName, levelNumber);
        var properties = new EventMap { [CommonEventsConstants.Screen] = screenName, [CommonEventsConstants.Action] = screenActionName };
        SendScreenEvent(CommonEventsConstants.ScreenAction, properties, levelNumber, data);
    }

    private static void WarnOfMissingLevel(string method, string screenName, int? levelNumber)
    {
        // The or-patterns belong to the single "is" test, so the null check covers all three
        // screens. The warning stops nothing: the event still goes out, without a level number
        // from the argument.
        if (levelNumber is null && screenName is ScreenNamePresets.Game or ScreenNamePresets.Win or ScreenNamePresets.Lose)
            Ostrel.Logger.LogWarning($"{method}: Please pass level argument for {screenName} screen!");
    }

    private void SendScreenEvent(string eventName, EventMap properties, int? levelNumber, EventData? data)
    {
        // With overwrite off, the caller's data cannot replace the screen or action already in the
        // map.
        ValueUtility.Add(properties, data, overwrite: false);
        // Written after the merge, so the argument wins over a level number in the data. Only null
        // leaves it out; level 0 is still sent.
        if (levelNumber is not null)
            properties[CommonEventsConstants.LevelNumber] = levelNumber;

        analytics.SendEvent(eventName, properties);
    }
}
