/// <summary>Asks whether a save of the same name is to be replaced.</summary>
public sealed class UIRewriteSavePanel : UIPanel
{
    [Authored] internal UIButton _closeButton = null!;
    [Authored] internal UIButton _rewriteSaveButton = null!;
    [Authored] internal UICreateSavePanel _savePanel = null!;

    protected override void WhenCreated()
    {
        _closeButton.ButtonClicked += _ => Hide();
        // Handlers run in the order they were added, so the focus returns to the name field after
        // this panel has hidden.
        _closeButton.ButtonClicked += _ => _savePanel._saveNameField.Focus();
        _rewriteSaveButton.ButtonClicked += _ => OnRewriteSaveButtonClicked();
    }

    private void OnRewriteSaveButtonClicked()
    {
        // Reads the name as it stands now, skips the duplicate check and hides the name panel too.
        _savePanel.ConfirmSave();
        Hide();
    }
}
