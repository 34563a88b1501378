namespace OstrelSDK.Module.Core.Data.ModulesSettings;

/// <summary>The game's identity with the social provider.</summary>
[SettingsContainer(SettingsLevel.Service)]
public sealed class FacebookSDKSettings
{
    internal string _appName = "";
    internal string _appId = "";
    internal string _clientToken = "";
}
