/*
 * Passes the player's answer back to the save panel: agreeing hides this panel and calls Save
 * there, which writes without asking again, while closing returns the focus to the name field.
 */
namespace CodeBase.UI;

/// <summary>Asks before a map is saved over another of the same name.</summary>
public sealed class UIMapEditorRewriteSave : UIPanel
{
    [Authored] internal UIButton _closeButton = null!;
    [Authored] internal UIButton _rewriteSaveButton = null!;
    [Authored] internal UIMapEditorCreateSavePanel _savePanel = null!;

    protected override void WhenCreated()
    {
        _closeButton.ButtonClicked += _ => Hide();
        _closeButton.ButtonClicked += _ => _savePanel._saveNameField.Focus();
        _rewriteSaveButton.ButtonClicked += _ => Rewrite();
    }

    private void Rewrite()
    {
        Hide();
        _savePanel.Save();
    }
}
