/*
 * Offers fixed spellings for the action argument of SendScreenAction, which takes a plain string
 * and is not checked against this list. Some values, such as store, meta, settings and no_ads, are
 * also screen names, so only the argument they are passed in tells an action from a screen.
 */
namespace OstrelSDK.Module.Analytics;

/// <summary>The screen actions that the publisher's reports know. Nothing uses them.</summary>
public static class ScreenActionPresets
{
    public const string Close = "close";
    public const string Store = "store";
    public const string Meta = "meta";
    public const string Settings = "settings";
    public const string NoAds = "no_ads";
    public const string Claim = "claim";
    public const string Continue = "continue";
    public const string GetMoney = "get_money";
    public const string GetRewarded = "get_rewarded";
    public const string LoseIt = "lose_it";
    public const string Open = "open";
    public const string OpenZone = "open_zone";
    public const string ScrollPages = "scroll_pages";
    public const string SelectWeapon = "select_weapon";
    public const string TryAgain = "try_again";
    public const string VibrationOn = "vibration_on";
    public const string VibrationOff = "vibration_off";
}
