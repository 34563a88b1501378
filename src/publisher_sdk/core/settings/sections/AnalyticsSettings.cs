/*
 * Holds plain switches, all off in a new section; code outside the assembly reads them only
 * through the properties.
 */
namespace OstrelSDK.Module.Core.Data.ModulesSettings;

/// <summary>The switches of the analytics providers.</summary>
[SettingsContainer(SettingsLevel.Module)]
public sealed class AnalyticsSettings
{
    internal bool _useLegacyEventSystem;
    internal bool _isFacebookEnabled;
    internal bool _isGameAnalyticsEnabled;
    internal bool _isAppMetricaEnabled;
    internal bool _isAppsFlyerEnabled;
    internal bool _isFirebaseEnabled;
    internal bool _isQuentaEnabled;

    public bool UseLegacyEventSystem => _useLegacyEventSystem;

    public bool IsFirebaseEnabled => _isFirebaseEnabled;

    /// <summary>
    /// One provider is enough, and the legacy event switch does not count. A new provider's switch
    /// must be added here too.
    /// </summary>
    public bool IsAnyAnalyticsEnabled =>
        _isFacebookEnabled || _isGameAnalyticsEnabled || _isAppMetricaEnabled || _isAppsFlyerEnabled || _isFirebaseEnabled ||
            _isQuentaEnabled;
}
