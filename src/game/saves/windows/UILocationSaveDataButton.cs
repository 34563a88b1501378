namespace CodeBase.UI.Windows;

using Tarnwick.Engine.UI;

/// <summary>One save in the load window's list.</summary>
public sealed class UILocationSaveDataButton : UIHighlightedButton
{
    [Authored] internal List<Label> _saveNameFields = [];
    [Authored] internal UIButton _deleteButton = null!;

    public event Action<UILocationSaveDataButton>? DeleteButtonPressed;

    public LocationSaveFile LocationSave { get; private set; } = null!;

    public void Init(LocationSaveFile save)
    {
        LocationSave = save;
        _saveNameFields.ForEach(field => field.Text = save.SaveName);
        _deleteButton.SetActive(!save.HasAutosaveName);
    }

    /// <summary>Even for the autosave, which would otherwise bar its location for good once it cannot be read.</summary>
    public void OfferDeletion() => _deleteButton.Activate();

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        _deleteButton.ButtonClicked += DeleteButtonOnButtonClicked;
    }

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        _deleteButton.ButtonClicked -= DeleteButtonOnButtonClicked;
    }

    private void DeleteButtonOnButtonClicked(UIButton button) => DeleteButtonPressed?.Invoke(this);
}
