/*
 * Fills a list with a card for each saved map of the chosen category and carries out what the
 * cards ask for. The category grid announces a category, UpdateView reads its saves, and
 * CreateSavesButtonList makes the cards and attaches their handlers. Show and Hide attach and
 * detach UpdateView, so the list follows the grid only while the panel is shown. Deleting and
 * importing end in another UpdateView with the remembered category. Construct has to come before
 * Show.
 */
namespace CodeBase.UI;

using CodeBase.Gameplay.MapEditor;
using CodeBase.Infrastructure.Factories;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Engine.UI;

/// <summary>Lists the player's maps or those of installed mods, and loads, deletes, imports and shares them.</summary>
public sealed partial class UIMapEditorLoadSavePanel : UIPanel
{
    /// <summary>Outside the editor: the list waits for a category, and its maps cannot be loaded.</summary>
    [Authored] internal bool _standaloneModeIsEnabled;
    [Authored] internal UIButton _closeButton = null!;
    [Authored] internal Transform _root = null!;
    [Authored] internal SceneObject? _emptyNotice;
    [Authored] internal UIPanel _deleteSavePanel = null!;
    [Authored] internal UIButton _deleteSaveButton = null!;
    [Authored] internal UIButton? _importSave;
    [Authored] internal UIEntitiesCategoryPanel _categotyPanel = null!;
    [Authored] internal UIEntitiesGrid _entitiesGrid = null!;

    /// <summary>Where a map is saved. It proposes the loaded map's name, or that map would soon be saved over another.</summary>
    [Authored] internal TextField? _saveNameField;

    private readonly List<UIMapEditorLoadButton> _saveButtons = [];
    private UIFactory _uiFactory = null!;
    private FileManagementService _fileManagementService = null!;
    private UIService _uiService = null!;
    private GameScenesService _scenes = null!;
    private SceneHandler? _sceneHandler;
    /// <summary>
    /// Set when a card's delete button is clicked and used once the player confirms. Hiding the
    /// whole panel clears it.
    /// </summary>
    private LocationSaveFile? _saveFileForDelete;
    private ResourceTag _currentResourceTag = ResourceTag.LocalMapEditor;

    public event Action? ButtonClicked;

    public event Action? DeleteClicked;

    public event Action? ShareClicked;

    public event Action? ContextMenuClicked;

    public void Construct(
        UIFactory uiFactory,
        FileManagementService fileManagementService,
        GameScenesService gameScenesService,
        UIService uiService,
        SceneHandler? sceneHandler = null)
    {
        (_uiFactory, _fileManagementService, _scenes) = (uiFactory, fileManagementService, gameScenesService);
        (_uiService, _sceneHandler) = (uiService, sceneHandler);
    }

    public override void Show()
    {
        // A second Show would attach UpdateView twice, and each announced category would then fill
        // the list twice.
        if (IsShowed)
            return;

        base.Show();
        // Attached before the category row is shown below, or its first announcement would be
        // missed and the list would stay empty.
        _entitiesGrid.CathegotyUpdated += UpdateView;

        // The row returns to its last category, and announcing that fills the list.
        if (!_standaloneModeIsEnabled)
            _categotyPanel.Show();
    }

    public override void Hide()
    {
        _entitiesGrid.CathegotyUpdated -= UpdateView;
        DestroySavesButtonList();
        _saveFileForDelete = null;
        _deleteSavePanel.Hide();
        base.Hide();
    }

    protected override void WhenCreated()
    {
        _closeButton.ButtonClicked += _ => Hide();
        _deleteSaveButton.ButtonClicked += _ => DeleteSave();
        _importSave?.ButtonClicked += _ => ImportSave().Unawaited();
    }

    private void UpdateView(ResourceTag resourceTag)
    {
        // Kept so that the same category can be read again after a deletion or an import.
        _currentResourceTag = resourceTag;
        DestroySavesButtonList();
        List<LocationSaveFile> saves = resourceTag switch
        {
            ResourceTag.LocalMapEditor => _fileManagementService.GetAllMapEditorSaveFiles(),
            ResourceTag.WorkshopMapEditor => _fileManagementService.GetAllMapEditorInstalledSaveFiles(),
            _ => [],
        };

        // Done before the count, so a category that holds nothing but autosaves shows the empty
        // notice.
        saves.RemoveAll(save => save.HasAutosaveName);
        _emptyNotice?.SetActive(saves.Count == 0);
        CreateSavesButtonList(saves, isLocal: resourceTag == ResourceTag.LocalMapEditor).Unawaited();
    }

    private async Task CreateSavesButtonList(List<LocationSaveFile> saves, bool isLocal)
    {
        foreach (LocationSaveFile save in saves)
        {
            // Each card is awaited before the next is begun, so one call adds its cards in the
            // order of the saves.
            UIMapEditorLoadButton card = await _uiFactory.CreateMapEditorLoadButton(save, _root);
            if (!isLocal)
                card.HideActions();
            if (!_standaloneModeIsEnabled)
                card.LoadButtonClicked += chosen => Load(chosen).Unawaited();

            card.DeleteButtonClicked += OnDeleteButtonClicked;
            card.ContextActionsClicked += OnContextActionsButtonClicked;
            card.ExportButtonClicked += (_, chosen) => Share(chosen).Unawaited();
            _saveButtons.Add(card);
        }
    }

    private void DestroySavesButtonList()
    {
        foreach (UIMapEditorLoadButton card in _saveButtons)
        {
            card.SetActive(false);
            card.SceneObject.Destroy();
        }

        _saveButtons.Clear();
    }

    private async Task Load(LocationSaveFile locationSaveFile)
    {
        ButtonClicked?.Invoke();
        // The handler is optional in Construct, so a panel built without one stops here.
        if (_sceneHandler is null)
        {
            Log.Error("SceneHandler is not available. Cannot load save.");
            return;
        }

        // Read before anything is removed, so that a damaged file does not cost the map that is open.
        if (locationSaveFile.TryGetLocationSaveData() is not { } save || !_sceneHandler.CanRestore(save))
        {
            await _uiFactory.CreateMessageWindow("This map is damaged and cannot be loaded.");
            return;
        }

        // The replacement is handed over as a callback, so the open map stays until the question
        // about unsaved work is settled. The data is already read by then, and the file is not
        // needed again.
        _scenes.UnsavedWork.AskBefore(() => Replace(save, locationSaveFile.SaveName).Unawaited());
    }

    private async Task Replace(LocationSaveData save, string name)
    {
        // The old entities go first, so that the restored ones do not join them. Load is the way
        // in here and has already ruled out a null scene handler.
        MapEditorController.RemoveEntities();
        _saveNameField?.Text = name;
        await _sceneHandler!.LoadSave(save);
        // The panel may have been destroyed while the map was loading.
        this.IfAlive()?.Hide();
    }

    private void OnContextActionsButtonClicked(UIMapEditorLoadButton button)
    {
        // Closes the menus of the other cards, so that one at most stays open. The clicked card's
        // own menu is not touched here.
        foreach (UIMapEditorLoadButton other in _saveButtons.Where(card => card != button))
            other.ContextMenu.Hide();

        ContextMenuClicked?.Invoke();
    }

    private void OnDeleteButtonClicked(UIMapEditorLoadButton button)
    {
        DeleteClicked?.Invoke();
        // Nothing is deleted yet: the file is only noted, and DeleteSave runs from the button that
        // confirms.
        _deleteSavePanel.Show();
        _saveFileForDelete = button.LocationSaveFile;
    }

    private void DeleteSave()
    {
        // A file problem is reported, and the method then goes on as after a success: the question
        // closes and the list is read afresh, so a map that could not be deleted is listed again.
        try
        {
            _fileManagementService.DeleteLocationSaveFile(_saveFileForDelete!);
        }
        catch (Exception exception) when (FileManagementService.IsFileProblem(exception))
        {
            _uiFactory.CreateMessageWindow($"The map could not be deleted. {exception.Message}").Unawaited();
        }

        _deleteSavePanel.Hide();
        UpdateView(_currentResourceTag);
    }

    /// <summary>
    /// Reads the local maps anew and compares full paths, so another map that merely has the same
    /// name does not count.
    /// </summary>
    private bool IsListed(LocationSaveFile save) =>
        _fileManagementService.GetAllMapEditorSaveFiles().Exists(map => map.SaveFile.FullName == save.SaveFile.FullName);

    private async Task ImportSave()
    {
        SaveImport<LocationSaveFile> import = await _fileManagementService.ImportMapEditorSaveFileByPicker();
        // A failure gives its reason, and an imported save that is missing from the local maps
        // gets its own message. Any other outcome, even one without a save, refreshes the list,
        // provided the panel is still alive and shown after the wait for the picker.
        if (import.Status == VehicleSaveImportStatus.Failed)
            await _uiFactory.CreateMessageWindow($"Failed to import map editor save file.\n{import.Problem}");
        else if (import.Save is { } save && !IsListed(save))
            await _uiFactory.CreateMessageWindow("That save was not made in the map editor, so it cannot be opened here.");
        else if (this.IsAlive() && IsShowed)
            UpdateView(_currentResourceTag);
    }
}
