/*
 * Sets the rules of AbstractAnalyticsGame so that neither the step, the maximum nor the last
 * completed level holds a report back. An override set for the module still decides alone which
 * levels pass. CreateProperties is there for subclasses to call, since the inherited notify
 * methods send the caller's data as it came.
 */
namespace OstrelSDK.Module.Analytics;

using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;

/// <summary>Base of the progress handlers that report every level, won or lost, under the common names.</summary>
public abstract class EveryLevelAnalyticsGame(IAnalyticsGameService gameService, IAnalytics service, AnalyticsOverridableModule module)
    : AbstractAnalyticsGame(gameService, service, module)
{
    protected override bool IgnoreLastNotifiedLevelCompleteValue => true;

    protected override bool IsSendFailedLevelEventsEnabled => true;

    protected override string LevelStartEventName => CommonEventsConstants.LevelStart;

    protected override string LevelCompleteEventName => CommonEventsConstants.LevelFinish;

    protected override string LevelFailEventName => CommonEventsConstants.LevelFail;

    /// <summary>
    /// A remainder by 1 is 0 for every level, while a step of 0 would let only level 0 through.
    /// </summary>
    protected override int NotifyEveryNEvent => 1;

    protected override int MaxNotifyLevel => int.MaxValue;

    /// <summary>The level's number and id, then the caller's data, which may replace neither.</summary>
    protected EventMap CreateProperties(int level, string? levelId, EventData? data)
    {
        // A null, empty or blank id falls back to the number as text, so level 7 without an id
        // gets "7".
        var properties = new EventMap
        {
            [CommonEventsConstants.LevelNumber] = level,
            [CommonEventsConstants.LevelId] = string.IsNullOrWhiteSpace(levelId) ? $"{level}" : levelId,
        };

        foreach ((string? key, object? value) in data ?? new EventMap())
        {
            // TryAdd keeps the first value: a caller's own level_number is logged and dropped, and
            // the remaining keys still go in.
            if (!properties.TryAdd(key, value))
                Ostrel.Logger.LogError($"{GetType().Name} already contain key {key}");
        }

        return properties;
    }
}
