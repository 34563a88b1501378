/*
 * Keeps the save it was given and shows its SaveName, by which the saves panel finds the button
 * again.
 */
using Tarnwick.Engine.UI;

/// <summary>A save in the file manager.</summary>
public sealed class UIFileManagerSaveButton : UIHighlightedButton
{
    [Authored] internal List<Label> _saveNameFields = [];

    public LocationSaveFile LocationSaveFile { get; private set; } = null!;

    public void Init(LocationSaveFile save)
    {
        LocationSaveFile = save;
        _saveNameFields.ForEach(label => label.Text = save.SaveName);
    }
}
