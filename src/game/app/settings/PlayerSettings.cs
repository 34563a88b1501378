/*
 * Stores the camera sensitivity and the santa skin switch, with nothing cached here. The
 * constructor fills in only missing keys, so the player's earlier choices survive. Each change is
 * written first and then announced twice, through the static event and through the inherited one
 * of this instance, so listeners to either read the new value.
 */
namespace Game.Settings;

/// <summary>The camera sensitivity and the player's festive skin.</summary>
public sealed class PlayerSettings : StoredSettings
{
    public const string CAMERA_SENSITIVITY = "ID_PREFS_CAMERA_SENSITIVITY";
    public const string PLAYER_SANTA_SKIN = "ID_PREFS_PLAYER_SANTA_SKIN";
    public const int DefaultCameraSensitivity = 20;

    private const int LowestCameraSensitivity = 1;
    private const int HighestCameraSensitivity = 100;

    static PlayerSettings() => Runtime.OnReset(() => PlayerSettingsChanged = null);

    public PlayerSettings()
    {
        WriteDefault(CAMERA_SENSITIVITY, DefaultCameraSensitivity);
        WriteDefault(PLAYER_SANTA_SKIN, 0);
    }

    public static event Action? PlayerSettingsChanged;

    public int GetCurentCameraSensitivity() => Preferences.GetInt(CAMERA_SENSITIVITY, DefaultCameraSensitivity);

    public void IncreaseCameraSensitivity() => StepCameraSensitivity(1);

    public void DecreaseCameraSensitivity() => StepCameraSensitivity(-1);

    public bool GetPlayerSantaSkinState() => IsOn(PLAYER_SANTA_SKIN);

    public void SwitchPlayerSantaSkin()
    {
        Switch(PLAYER_SANTA_SKIN);
        Announce();
    }

    private void StepCameraSensitivity(int step)
    {
        // Keeps the result from 1 to 100: a step up from 100 stores 100 again, and the change is
        // still announced.
        Preferences.SetInt(
            CAMERA_SENSITIVITY, Math.Clamp(GetCurentCameraSensitivity() + step, LowestCameraSensitivity, HighestCameraSensitivity));
        Announce();
    }

    private void Announce()
    {
        PlayerSettingsChanged?.Invoke();
        RaiseChanged();
    }
}
