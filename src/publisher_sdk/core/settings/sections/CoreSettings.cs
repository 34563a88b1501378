/*
 * Keeps the on/off switches of the SDK's modules and announces changes of the debug switch to
 * static subscribers.
 */
namespace OstrelSDK.Module.Core.Data.ModulesSettings;

/// <summary>The switches of the modules.</summary>
[SettingsContainer(SettingsLevel.Core)]
public sealed class CoreSettings
{
    internal bool _isPrivacyPolicyEnabled = true;
    internal bool _isAttEnabled = true;
    internal bool _isAnalyticsEnabled = true;
    internal bool _isAdvertisingEnabled = true;
    internal bool _useInAppWebPresenter = true;
    internal bool _isDebugEnabled;

    /// <summary>
    /// The event is static and would otherwise hold its subscribers across a runtime reset.
    /// </summary>
    static CoreSettings() => Runtime.OnReset(() => OnDebugAvailabilityStatusChanged = null);

    public static event Action<bool>? OnDebugAvailabilityStatusChanged;

    public bool IsDebugEnabled
    {
        get => _isDebugEnabled;
        set
        {
            if (_isDebugEnabled == value)
                return;

            // Stored before the event is raised, so a handler that reads the property sees the new
            // value.
            _isDebugEnabled = value;
            OnDebugAvailabilityStatusChanged?.Invoke(value);
        }
    }
}
