namespace OstrelSDK.Module.Core.Data.ModulesSettings;

/// <summary>The game's ids with the consent provider. Two sections with the same ids are equal.</summary>
[SettingsContainer(SettingsLevel.Service)]
public sealed record AdMobSettings
{
    internal string _adMobIosAppID = "";
    internal string _aDMobAndroidAppId = "";
}
