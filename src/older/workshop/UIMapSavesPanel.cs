/*
 * Lists the shared maps when shown, and starts a chosen one from the player's local copy. Show
 * starts the filling without waiting for it: the waiting sign, the fetch, a button from
 * CreateButton for each preview, then the list or the empty state. A click on play comes back
 * through the button's event to Play, which checks the save before it hands over to
 * LocationsService. Construct must come before Show, as these steps rely on its services.
 */
using Game.Older;

/// <summary>Lists what the older workshop offers, and plays those maps that are among the player's saves.</summary>
public sealed class UIMapSavesPanel : ButtonListPanel<UIMapSaveButton>
{
    [Authored] internal AdaptiveGridCellSize _adaptiveGridCellSize = null!;
    [Authored] internal SceneObject _waitingForResponce = null!;
    [Authored] internal SceneObject _loadingFailed = null!;
    [Authored] internal SceneObject _noData = null!;
    [Authored] internal SceneObject _fileDamagedPanel = null!;

    private IWorkshopService _workshopService = null!;
    private IFileManagementService _fileManagementService = null!;
    private LocationsService _locationsService = null!;
    private UIFactory _uiFactory = null!;
    private IUIService _uiService = null!;

    public void Construct(
        IWorkshopService workshopService,
        IFileManagementService fileManagementService,
        LocationsService locationsService,
        UIFactory uiFactory,
        IUIService uiService)
    {
        (_workshopService, _fileManagementService, _locationsService) = (workshopService, fileManagementService, locationsService);
        (_uiFactory, _uiService) = (uiFactory, uiService);
    }

    public override void Show()
    {
        // Showing an open panel must not start a second fill, so a caller that wants a fresh list
        // hides the panel first.
        if (IsShowed)
            return;

        base.Show();
        InstantiateSavesButtons().Unawaited();
    }

    private async Task InstantiateSavesButtons()
    {
        ShowState(isWaiting: true, isEmpty: false);
        // When Fill answers false, the signs and the cell size are left as they stand.
        if (!await Fill(FetchPreviews(), CreateButton))
            return;

        ShowState(isWaiting: false, isEmpty: Buttons.Count == 0);
        _adaptiveGridCellSize.UpdateCellSize();
    }

    /// <summary>A service that fails has nothing to offer, and the panel says so.</summary>
    private async Task<IEnumerable<WorkshopMapSavePreview>> FetchPreviews()
    {
        try
        {
            // A null answer counts as an empty list, so Fill gets a sequence either way.
            return await _workshopService.GetMapSavesPreviews() ?? [];
        }
        catch (Exception exception)
        {
            Log.Warning($"The workshop's maps could not be listed: {exception.Message}");
            return [];
        }
    }

    private async Task<UIMapSaveButton> CreateButton(WorkshopMapSavePreview preview)
    {
        // Looked up by save name, which is also what the button's LocalSave matches on.
        bool isLoaded = _fileManagementService.IsLocationSaveFileExist(preview.SaveName);
        UIMapSaveButton button = await _uiFactory.CreateWorkbanchMapSaveButton(preview, isLoaded, _buttonsRoot);
        button.PlayButtonClicked += _ => Play(button).Unawaited();
        return button;
    }

    /// <summary>
    /// The failed and no-data signs share one flag, because FetchPreviews turns a failure into an
    /// empty list and the two cases look the same from here.
    /// </summary>
    private void ShowState(bool isWaiting, bool isEmpty)
    {
        _waitingForResponce.SetActive(isWaiting);
        _loadingFailed.SetActive(isEmpty);
        _noData.SetActive(isEmpty);
    }

    private async Task Play(UIMapSaveButton button)
    {
        if (button.LocalSave is not { } file)
            return;

        // A save counts as damaged in two cases: its data cannot be read, or its location ID is
        // not among the known locations, which leaves nothing to load.
        if (file.TryGetLocationSaveData() is not { } save
            || _locationsService.AllLocationsData.Find(location => location.ID == save.LocationResourceID) is not { } location)
        {
            FileDamaged(button);
            return;
        }

        // The loading window is awaited first, so it has opened before the load begins.
        // LoadFromSave must be set before the load call, which is given only the location's ID and
        // not the save.
        await _uiService.OpenWindow<Game.Older.UILoadingWindow>();
        _locationsService.LoadFromSave = save;
        _locationsService.LoadSandboxLocationByID(location.ID);
        _uiService.CloseWindow<UIWorkshopWindowOld>();
    }

    private void FileDamaged(UIMapSaveButton button)
    {
        _fileDamagedPanel.SetActive(true);
        // Only the button is removed; the save file is not deleted here.
        Remove(button);
    }
}
