/*
 * Fills the labels and icons of a location's button from a save count that the caller has taken
 * beforehand, and keeps the location for whoever handles the selection.
 */
using Tarnwick.Engine.UI;

/// <summary>A location in the file manager, with the number of its saves.</summary>
public sealed class UIFileManagerFolderButton : UIHighlightedButton
{
    [Authored] internal List<Image> _folderOpenIcons = [];
    [Authored] internal List<Image> _folderCloseIcons = [];
    [Authored] internal List<Label> _folderNames = [];

    public LocationEntity LocationEntity { get; private set; } = null!;

    public void Init(LocationEntity location, int savesCount)
    {
        LocationEntity = location;
        _folderNames.ForEach(label => label.Text = savesCount > 0 ? $"{location.SceneName} ({savesCount})" : location.SceneName);
        // Two saves give the open icons and a label ending in "(2)"; none gives the close icons
        // and the bare scene name.
        _folderOpenIcons.ForEach(icon => icon.SceneObject.SetActive(savesCount > 0));
        _folderCloseIcons.ForEach(icon => icon.SceneObject.SetActive(savesCount <= 0));
    }
}
