namespace OstrelSDK.Module.Core.Data.ModulesSettings;

/// <summary>Which services of the typed-events provider are in use.</summary>
[SettingsContainer(SettingsLevel.Service)]
public sealed class FirebaseSettings
{
    [SettingsEnumToggleProperty("Modules", nameof(IsModuleActive))] internal FirebaseModule _activeModules;

    public bool IsFirebaseEnabled => Ostrel.Settings.AnalyticsSettings.IsFirebaseEnabled;

    public bool IsModuleActive(FirebaseModule module) => IsFirebaseEnabled && _activeModules.HasFlag(module);
}

/// <summary>The services that provider offers.</summary>
[Flags]
public enum FirebaseModule
{
    None = 0,
    Analytics = 1,
    Crashlytics = 2,
    RemoteConfig = 4,
}
