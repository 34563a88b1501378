/*
 * Sends the switch through Change, so the label is rewritten as YES or NO from the stored state
 * after each switch.
 */
using Tarnwick.Engine.UI;

/// <summary>The gore switch among the editor's settings.</summary>
public sealed class UIGoreSettingsPanel : UISettingsPanel
{
    [Authored] internal Label _advancedGoreState = null!;

    public void SwitchAdvancedGoreState() => Change(Settings.GoreSettings.SwitchAdvancedGoreState);

    public override void UpdateValues() => _advancedGoreState.Text = YesOrNo(Settings.GoreSettings.GetAdvancedGoreState());
}
