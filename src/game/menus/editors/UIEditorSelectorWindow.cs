namespace CodeBase.UI.Windows;

/// <summary>The window around the editors panel, which the workshop's profile page opens.</summary>
public sealed class UIEditorSelectorWindow : UIServiceWindow
{
    [Authored] internal UIMainMenuEditorsPanel _editorsPanel = null!;

    public override void Close()
    {
        _editorsPanel.Hide();
        base.Close();
    }

    protected override void WhenOpening(object?[] parameters) => _editorsPanel.Show();
}
