/*
 * Stores the gore switch as 0 or 1 and mirrors it in a static flag that can be read without an
 * instance. Constructing the group loads the flag from the preferences, and a runtime reset clears
 * it along with the listeners.
 */
namespace Game.Settings;

/// <summary>Whether wounds are shown in full.</summary>
public sealed class GoreSettings : StoredSettings
{
    public const string ADVANCED_GORE = "ID_ADVANCED_GORE";

    static GoreSettings() => Runtime.OnReset(() => (GoreSettingsChanged, IsAdvancedGoreApplied) = (null, false));

    public GoreSettings()
    {
        WriteDefault(ADVANCED_GORE, 0);
        ApplyAdvancedGore(GetAdvancedGoreState());
    }

    public static event Action? GoreSettingsChanged;

    /// <summary>The global switch for whatever draws wounds.</summary>
    public static bool IsAdvancedGoreApplied { get; private set; }

    public bool GetAdvancedGoreState() => IsOn(ADVANCED_GORE);

    /// <summary>
    /// Changes the flag alone, neither storing nor announcing it.
    /// </summary>
    public void ApplyAdvancedGore(bool state) => IsAdvancedGoreApplied = state;

    public void SwitchAdvancedGoreState()
    {
        Switch(ADVANCED_GORE);
        ApplyAdvancedGore(GetAdvancedGoreState());
        GoreSettingsChanged?.Invoke();
    }
}
