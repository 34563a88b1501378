/*
 * Switches its icons, buttons and caption to match the state that the folders panel or the saves
 * panel sets after filling its list. The clicks go out as events without arguments, so this panel
 * never knows which folder or save is meant. The window subscribes to them and looks up the
 * selection itself.
 */
using Tarnwick.Engine.UI;

/// <summary>What kind of thing the file manager has selected.</summary>
public enum FileManagerPreviewState { Folder, LocationSaveFile, NoData }

/// <summary>Says what is selected, and offers what can be done with it.</summary>
public sealed class UIFileManagerPreviewPanel : UIPanel
{
    [Authored] internal SceneObject _fileIcon = null!;
    [Authored] internal SceneObject _folderIcon = null!;
    [Authored] internal SceneObject _notFoundIcon = null!;
    [Authored] internal UIButton _openButton = null!;
    [Authored] internal UIButton _exportButton = null!;
    [Authored] internal UIButton _deleteButton = null!;
    [Authored] internal Label _text = null!;

    public event Action? OpenButtonPressed;

    public event Action? ExportButtonPressed;

    public event Action? DeleteButtonPressed;

    public void SetState(FileManagerPreviewState state)
    {
        (bool isFolder, bool isFile) = (state == FileManagerPreviewState.Folder, state == FileManagerPreviewState.LocationSaveFile);
        // NoData sets neither flag, and nor would a state added to the enum later: both show the
        // not-found icon and no button.
        _text.Text = isFolder ? "FOLDER" : isFile ? "MAP SAVE FILE" : "NO DATA";
        _notFoundIcon.SetActive(!isFolder && !isFile);
        _folderIcon.SetActive(isFolder);
        _openButton.SetActive(isFolder);
        _fileIcon.SetActive(isFile);
        _exportButton.SetActive(isFile);
        _deleteButton.SetActive(isFile);
    }

    protected override void WhenCreated()
    {
        // The lambda reads the event at the time of the click, so a subscriber may join after this
        // has run, and a click without subscribers does nothing.
        _openButton.ButtonClicked += _ => OpenButtonPressed?.Invoke();
        _exportButton.ButtonClicked += _ => ExportButtonPressed?.Invoke();
        _deleteButton.ButtonClicked += _ => DeleteButtonPressed?.Invoke();
    }
}
