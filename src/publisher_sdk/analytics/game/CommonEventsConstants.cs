/*
 * Holds the event names and property keys of level and screen reports; EveryLevelAnalyticsGame
 * takes its three level event names and its number and id keys from here, so changing a value
 * changes what it reports.
 */
namespace OstrelSDK.Module.Analytics;

/// <summary>The names of the level and screen events, shared by the providers.</summary>
public static class CommonEventsConstants
{
    public const string LevelStart = "game_start_level";
    public const string LevelContinue = "game_continue_level";
    public const string LevelFinish = "game_complete_level";
    public const string LevelFail = "game_fail_level";
    public const string ScreenShow = "screen_show";
    public const string ScreenAction = "screen_action";

    public const string Screen = "screen";
    public const string Action = "action";
    public const string LevelNumber = "level_number";
    public const string LevelId = "level_id";
}
