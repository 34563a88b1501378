/*
 * Passes steps of frame rate and quality to the settings through Change, which then calls
 * UpdateValues. The labels are read from the engine's current values rather than from the settings
 * object.
 */
using Tarnwick.Engine.Rendering;
using Tarnwick.Engine.UI;

/// <summary>Quality and frame rate among the editor's settings.</summary>
public sealed class UIGraphicsSettingsPanel : UISettingsPanel
{
    [Authored] internal Label _fpsCountText = null!;
    [Authored] internal Label _qualityLevelText = null!;

    public void IncreaseTargetFPS() => Change(Settings.GraphicsSettings.IncreaseTargetFPS);

    public void DecreaseTargetFPS() => Change(Settings.GraphicsSettings.DecreaseTargetFPS);

    public void IncreaseQualityLevel() => Change(Settings.GraphicsSettings.IncreaseQualityLevel);

    public void DecreaseQualityLevel() => Change(Settings.GraphicsSettings.DecreaseQualityLevel);

    public void SwitchShowFPSState() => Change(Settings.GraphicsSettings.SwitchShowFPSState);

    /// <summary>
    /// UpdateValues does not write this text, so a caller must ask again after a switch.
    /// </summary>
    public string GetShowFPSState() => YesOrNo(Settings.GraphicsSettings.GetShowFPSState());

    public override void UpdateValues()
    {
        // Only these exact rates have a text of their own; 120, for instance, reads AUTO.
        _fpsCountText.Text = Host.TargetFrameRate switch { 30 => "30", 60 => "60", 300 => "UNLIMITED", _ => "AUTO" };
        _qualityLevelText.Text = DrawingQuality.Level switch { 0 => "VeryLow", 1 => "Low", 2 => "Medium", _ => "High" };
    }
}
