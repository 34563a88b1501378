/*
 * Steps the camera sensitivity and switches the Santa skin, both through Change, which then
 * rewrites the sensitivity label. The skin has no label here, so UpdateValues shows nothing of it.
 */
using Tarnwick.Engine.UI;

/// <summary>The player's own options among the editor's settings.</summary>
public sealed class UIPlayerSettingsPanel : UISettingsPanel
{
    [Authored] internal Label _cameraSensitivityText = null!;

    public void IncreaseSensitivity() => Change(Settings.PlayerSettings.IncreaseCameraSensitivity);

    public void DeacreaseSensitivity() => Change(Settings.PlayerSettings.DecreaseCameraSensitivity);

    public void SwitchPlayerSantaSkin() => Change(Settings.PlayerSettings.SwitchPlayerSantaSkin);

    public override void UpdateValues() => _cameraSensitivityText.Text = $"{Settings.PlayerSettings.GetCurentCameraSensitivity()}";
}
