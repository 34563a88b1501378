/*
 * Keeps the look sensitivity in the preferences and reads it from there each time, so no copy can
 * go stale. Reading and stepping both clamp to the range from 0.5 to 10.
 */
namespace Game.Settings;

/// <summary>The look sensitivity.</summary>
public sealed class GameplaySettings : StoredSettings
{
    public const string SENSITIVITY = "ID_SENSITIVITY";
    public const float MAX_SENSITIVITY = 10f;
    public const float SENSITIVITY_STEP = 0.5f;

    private const float DefaultSensitivity = 5f;

    static GameplaySettings() => Runtime.OnReset(() => GameplaySettingsChanged = null);

    /// <summary>
    /// Writes the clamped reading back: a missing value is stored as 5, and 12 as 10.
    /// </summary>
    public GameplaySettings() => Preferences.SetFloat(SENSITIVITY, Sensitivity);

    public static event Action? GameplaySettingsChanged;

    public static float Sensitivity =>
        Maths.Clamp(Preferences.GetFloat(SENSITIVITY, DefaultSensitivity), SENSITIVITY_STEP, MAX_SENSITIVITY);

    public void IncreaseSensitivity() => Step(SENSITIVITY_STEP);

    public void DecreaseSensitivity() => Step(-SENSITIVITY_STEP);

    private static void Step(float change)
    {
        Preferences.SetFloat(SENSITIVITY, Maths.Clamp(Sensitivity + change, SENSITIVITY_STEP, MAX_SENSITIVITY));
        // Raised even when the clamp left the value unchanged at either end.
        GameplaySettingsChanged?.Invoke();
    }
}
