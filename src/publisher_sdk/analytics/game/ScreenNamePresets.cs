/*
 * Offers fixed spellings for the screen name argument of the screen calls; that argument is a
 * plain string, so a name typed by hand with another spelling goes through as a different screen.
 */
namespace OstrelSDK.Module.Analytics;

/// <summary>The screen names that the publisher's reports know.</summary>
public static class ScreenNamePresets
{
    public const string Main = "main";
    public const string Game = "game";
    public const string Win = "win";
    public const string Lose = "lose";
    public const string Meta = "meta";
    public const string Store = "store";
    public const string LiveOps = "liveops";
    public const string Settings = "settings";
    public const string MoneyBox = "money_box";
    public const string DailyBonus = "daily_bonus";
    public const string Boss = "boss";
    public const string BossWin = "boss_win";
    public const string NoAds = "no_ads";
    public const string RateUs = "rate_us";
}
