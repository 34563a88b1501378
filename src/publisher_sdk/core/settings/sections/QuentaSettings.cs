/*
 * Keeps an API key and a server name for each phone platform; the Platform properties hand out the
 * Android pair, and both server names start as DefaultServerName.
 */
namespace OstrelSDK.Module.Core.Data.ModulesSettings;

/// <summary>The keys of the publisher's own analytics client.</summary>
[SettingsContainer(SettingsLevel.Service)]
public sealed class QuentaSettings
{
    public const string DefaultServerName = "EU1";

    internal string _iosApiKey = "";
    internal string _androidApiKey = "";
    internal string _iosServerName = DefaultServerName;
    internal string _adnroidServerName = DefaultServerName;

    public string PlatformApiKey => _androidApiKey;

    public string PlatformServerName => _adnroidServerName;
}
