/*
 * Shows the name and picture of one save file and turns clicks on its buttons into events that
 * carry the card, the file or both. It does not load, share or delete by itself; that is left to
 * whoever subscribes. Init has to run before the first click, because the handlers pass on
 * LocationSaveFile, which is null until then.
 */
namespace CodeBase.UI;

using CodeBase.Infrastructure.Services;
using Tarnwick.Engine.Rendering;
using Tarnwick.Engine.UI;

/// <summary>The card of one saved map, with a menu for sharing and deleting it.</summary>
public sealed class UIMapEditorLoadButton : UIHighlightedButton
{
    [Authored] internal Label _saveName = null!;
    [Authored] internal Image _preview = null!;
    [Authored] internal UIButton _exportButton = null!;
    [Authored] internal UIButton _deleteButton = null!;
    [Authored] internal Button _actionsButton = null!;
    [Authored] internal UIPanel _contextMenu = null!;

    public event Action<LocationSaveFile>? LoadButtonClicked;

    public event Action<UIMapEditorLoadButton>? DeleteButtonClicked;

    public event Action<UIMapEditorLoadButton, LocationSaveFile>? ExportButtonClicked;

    public event Action<UIMapEditorLoadButton>? ContextActionsClicked;

    public LocationSaveFile LocationSaveFile { get; private set; } = null!;

    public UIButton ExportButton => _exportButton;

    public UIButton DeleteButton => _deleteButton;

    public UIPanel ContextMenu => _contextMenu;

    public void Init(LocationSaveFile locationSaveFile)
    {
        LocationSaveFile = locationSaveFile;
        // The mod's name is preferred where there is one. Only the label is in capitals; SaveName
        // itself is unchanged.
        _saveName.Text = (locationSaveFile.Mod?.Name ?? locationSaveFile.SaveName).ToUpperInvariant();
        _preview.Texture = TryLoadPreview(locationSaveFile);
        _deleteButton.SetActive(!locationSaveFile.HasAutosaveName);
    }

    /// <summary>For a map that is not the player's to share or delete.</summary>
    public void HideActions()
    {
        _deleteButton.SetActive(false);
        _exportButton.SetActive(false);
        _actionsButton.SceneObject.SetActive(false);
    }

    protected override void WhenCreated()
    {
        // The file is read at the click and not when the handler is attached, so Init may come
        // after this method.
        ButtonClicked += _ => LoadButtonClicked?.Invoke(LocationSaveFile);
        _deleteButton.ButtonClicked += _ => DeleteButtonClicked?.Invoke(this);
        _exportButton.ButtonClicked += _ => ExportButtonClicked?.Invoke(this, LocationSaveFile);
        _actionsButton.Clicked += () => ContextActionsClicked?.Invoke(this);
    }

    private static Texture? TryLoadPreview(LocationSaveFile save)
    {
        // A picture that cannot be read leaves the card without one instead of stopping Init.
        // Exceptions that are not file problems still reach the caller.
        try
        {
            return save.GetLocationPreviewTexture();
        }
        catch (Exception exception) when (FileManagementService.IsFileProblem(exception))
        {
            return null;
        }
    }
}
