namespace OstrelSDK.Module.Core.Data.ModulesSettings;

/// <summary>Which service the remote values come from.</summary>
[SettingsContainer(SettingsLevel.Module)]
public sealed class RemoteConfigSettings
{
    internal RemoteConfigServiceType _preferredRemoteConfigService;

    public RemoteConfigServiceType PreferredRemoteConfigService => _preferredRemoteConfigService;
}

/// <summary>The services that can supply remote values.</summary>
public enum RemoteConfigServiceType
{
    Firebase,
    GameAnalytics,
}
