/*
 * Guards the overwriting of a craft: closing returns the focus to the name field, and agreeing
 * calls Save on the create panel, whose field still holds the name.
 */
namespace CodeBase.UI.Crafts;

/// <summary>Asks before a craft is saved over another.</summary>
public sealed class UIVehicleBuildingRewriteSavePanel : UIBuilderPanel
{
    [Authored] internal UIButton _closeButton = null!;
    [Authored] internal UIButton _rewriteSaveButton = null!;
    [Authored] internal UIVehicleBuildingCreateSavePanel _savePanel = null!;

    protected override void WhenShown()
    {
        OnClick(_closeButton, Hide);
        OnClick(_closeButton, _savePanel._saveNameField.Focus);
        OnClick(_rewriteSaveButton, _savePanel.Save);
        // This panel hides whether or not the save worked. After a failure the create panel is
        // still there.
        OnClick(_rewriteSaveButton, Hide);
    }
}
