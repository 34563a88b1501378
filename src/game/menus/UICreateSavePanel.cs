using Tarnwick.Engine.UI;

/// <summary>Asks for the name of a new save. Its holder does the saving, and says which names are taken.</summary>
public sealed class UICreateSavePanel : UIPanel
{
    [Authored] internal UIButton _closeButton = null!;
    [Authored] internal UIButton _createSaveButton = null!;
    [Authored] internal TextField _saveNameField = null!;
    [Authored] internal UIPanel? _saveExistPanel;

    public event Action<string>? SaveRequested;

    public event Action<string>? DuplicateDetected;

    public event Action? Closed;

    /// <summary>True for a name that is taken.</summary>
    public Func<string, bool>? CheckDuplicate { get; set; }

    public string SaveName => _saveNameField.Text.Trim();

    /// <summary>Empties the field: suggest a name afterwards.</summary>
    public override void Show()
    {
        _saveNameField.Text = "";
        base.Show();
        _saveNameField.Focus();
    }

    public void SetSaveName(string name)
    {
        _saveNameField.Text = name;

        // Selects the suggestion, so that typing replaces it.
        _saveNameField.Focus();
    }

    public void ConfirmSave()
    {
        SaveRequested?.Invoke(SaveName);
        Hide();
    }

    protected override void WhenCreated()
    {
        _closeButton.ButtonClicked += _ => OnCloseButtonClicked();
        _createSaveButton.ButtonClicked += _ => OnCreateSaveButtonClicked();
        _saveNameField.Submitted += _ => OnCreateSaveButtonClicked();
    }

    private void OnCloseButtonClicked()
    {
        Closed?.Invoke();
        Hide();
    }

    private void OnCreateSaveButtonClicked()
    {
        if (SaveName.Length == 0)
        {
            _saveNameField.Focus();
            return;
        }

        if (CheckDuplicate?.Invoke(SaveName) != true)
        {
            ConfirmSave();
            return;
        }

        _saveExistPanel?.Show();
        DuplicateDetected?.Invoke(SaveName);
    }
}
