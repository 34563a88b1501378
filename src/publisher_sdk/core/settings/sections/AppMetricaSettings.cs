namespace OstrelSDK.Module.Core.Data.ModulesSettings;

/// <summary>The key of the provider that takes the game's own events.</summary>
[SettingsContainer(SettingsLevel.Service)]
public sealed class AppMetricaSettings
{
    [SettingsProperty("API key")] internal string _appMetricaApiKey = "";
    internal bool _isAdRevenueSendingEnabled;

    public string ApiKey => _appMetricaApiKey;
}
