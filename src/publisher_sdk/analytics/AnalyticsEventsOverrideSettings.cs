namespace OstrelSDK.Module.Analytics;

using OstrelSDK.Module.Core.Data;

/// <summary>The levels and view counts at which some providers report, in place of their every-fifth rule.</summary>
public sealed class AnalyticsEventsOverrideSettings : SingletonSettingsAsset<AnalyticsEventsOverrideSettings>
{
    public AnalyticsOverridableModule ModulesToOverride;

    internal List<AnalyticsEventsOverrideData> _overridableModulesData = [];

    /// <returns>Null where the provider keeps its own rule.</returns>
    public static AnalyticsEventsOverrideData? For(AnalyticsOverridableModule module) =>
        DoesInstanceExist && module != AnalyticsOverridableModule.None && Instance.ModulesToOverride.HasFlag(module)
            ? Instance._overridableModulesData.Find(data => data.AnalyticsModule == module)
            : null;
}

/// <summary>The providers whose thresholds can be overridden.</summary>
[Flags]
public enum AnalyticsOverridableModule
{
    None = 0,
    AppMetrica = 1,
    AppsFlyer = 2,
    Firebase = 4,
    Quenta = 8,
}
