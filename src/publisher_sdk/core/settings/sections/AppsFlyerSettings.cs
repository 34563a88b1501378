namespace OstrelSDK.Module.Core.Data.ModulesSettings;

/// <summary>The keys of the attribution provider.</summary>
[SettingsContainer(SettingsLevel.Service)]
public sealed class AppsFlyerSettings
{
    [SettingsProperty("Developer key", Platform.Ios)] internal string _appsFlyerDevKey = "";
    [SettingsProperty("Developer key", Platform.Android)] internal string _appsFlyerAndroidDevKey = "";
    [SettingsProperty("App id", Platform.Ios)] internal string _iosAppId = "";
    [SettingsProperty("Redirect address")] internal string _redirectBaseAddress = "";

    public string DevKey => _appsFlyerAndroidDevKey;

    public string AppId => _iosAppId;

    /// <summary>Where a cross-promotion click goes when the provider cannot be reached.</summary>
    public string RedirectBaseAddress => _redirectBaseAddress;
}
