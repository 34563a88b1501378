/*
 * Stands for one folder or one save, never both: each Init overload goes through Hold, which sets
 * one of the two and clears the other.
 */
using Tarnwick.Engine.UI;

/// <summary>Shows a folder or a save by its name on disk.</summary>
public sealed class UIFileManagerDataButton : UIHighlightedButton
{
    [Authored] internal List<SceneObject> _folderIcons = [];
    [Authored] internal List<SceneObject> _fileIcons = [];
    [Authored] internal List<Label> _saveNameFields = [];

    public DirectoryInfo? DirectoryInfo { get; private set; }

    public LocationSaveFile? LocationSaveInfo { get; private set; }

    public string FileName { get; private set; } = "";

    /// <summary>The labels stay as they are, until <see cref="SetFileName"/>.</summary>
    public void Init(DirectoryInfo folder) => Hold(folder, save: null);

    public void Init(LocationSaveFile save)
    {
        // Has to precede SetFileName, which reads DirectoryInfo: a folder held from an earlier
        // Init would otherwise lend its subfolder count to the save's name.
        Hold(folder: null, save);
        SetFileName(save.SaveFile.Name);
    }

    public void SetFileName(string name)
    {
        FileName = name;
        // GetDirectories throws on a missing folder, hence the Exists check. A folder named maps
        // with 3 subfolders reads "maps (3)"; with none, or for a save, the name stands alone.
        int subfolders = DirectoryInfo is { Exists: true } folder ? folder.GetDirectories().Length : 0;
        _saveNameFields.ForEach(label => label.Text = subfolders > 0 ? $"{name} ({subfolders})" : name);
    }

    private void Hold(DirectoryInfo? folder, LocationSaveFile? save)
    {
        (DirectoryInfo, LocationSaveInfo) = (folder, save);
        _folderIcons.ForEach(icon => icon.SetActive(folder is not null));
        _fileIcons.ForEach(icon => icon.SetActive(save is not null));
    }
}
