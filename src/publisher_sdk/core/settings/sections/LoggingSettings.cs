/*
 * Works out the log level in force: a valid override in the preferences comes first, then the
 * release build's level. CurrentLogLevel joins the two.
 */
namespace OstrelSDK.Module.Core.Data.ModulesSettings;

/// <summary>How much the SDK logs.</summary>
[SettingsContainer(SettingsLevel.Core)]
public sealed class LoggingSettings
{
    public const string OverrideKey = "OstrelSDK.Logging.LogLevel";

    internal LogLevel _editorLogLevel = LogLevel.Info;
    internal LogLevel _debugBuildLogLevel = LogLevel.Info;
    internal LogLevel _releaseBuildLogLevel = LogLevel.Warning;
    internal bool _isIosDebugBuildLogsInConsoleEnabled = true;

    public LogLevel EnvironmentLogLevel => _releaseBuildLogLevel;

    /// <summary>A level chosen on this machine, which holds over the build's.</summary>
    public LogLevel? LogLevelOverride
    {
        // TryParse also accepts numbers, so IsDefined is needed to turn away a stored number that
        // names no level.
        get => Enum.TryParse(Preferences.GetString(OverrideKey, ""), ignoreCase: true, out LogLevel level) && Enum.IsDefined(level)
            ? level
            : null;
        set
        {
            // Choosing the environment's own level clears the override: with Warning there,
            // setting Info stores "Info", and setting Warning or null removes the key.
            if (value is { } level && level != EnvironmentLogLevel)
                Preferences.SetString(OverrideKey, level.ToString());
            else
                Preferences.Remove(OverrideKey);
        }
    }

    public LogLevel CurrentLogLevel => LogLevelOverride ?? EnvironmentLogLevel;

    public bool IsExternalSdkInfoLogEnabled => CurrentLogLevel == LogLevel.Info;
}
