namespace CodeBase.UI.Windows;

using Tarnwick.Engine.UI;

/// <summary>A question about the save that is its first parameter. Without one, the open fails and the window stays hidden.</summary>
public abstract class SaveConfirmationWindow : UIServiceWindow
{
    [Authored] internal Label _saveName = null!;

    protected LocationSaveFile Save { get; private set; } = null!;

    protected override void WhenOpening(object?[] parameters)
    {
        if (parameters is not [LocationSaveFile save, ..])
        {
            SceneObject.SetActive(false);
            throw new ArgumentException("The first parameter must be a save.", nameof(parameters));
        }

        Save = save;
        _saveName.Text = save.SaveName;
    }
}
