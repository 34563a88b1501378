/*
 * Lists the unlocked sandbox locations as buttons, each labelled with its number of saves. Show
 * starts CreateLocationsFoldersView without waiting for it, so the buttons may appear after Show
 * has returned. Construct has to come first, because filling the list uses all three services. A
 * selection is passed on through an event, from which the window tells the saves panel its
 * location.
 */
using Game.Older;

/// <summary>A folder for each location that can be played.</summary>
public sealed class UIFileManagerFoldersPanel : ButtonListPanel<UIFileManagerFolderButton>
{
    [Authored] internal SceneObject _noDataPanel = null!;
    [Authored] internal UIFileManagerPreviewPanel _previewPanel = null!;

    private IStaticDataService _staticDataService = null!;
    private UIFactory _uiFactory = null!;
    private IFileManagementService _fileManagementService = null!;

    public event Action<UIFileManagerFolderButton>? SelectedLocationFolderButtonChanged;

    public void Construct(IStaticDataService staticDataService, UIFactory uiFactory, IFileManagementService fileManagementService) =>
        (_staticDataService, _uiFactory, _fileManagementService) = (staticDataService, uiFactory, fileManagementService);

    public override void Show()
    {
        base.Show();
        CreateLocationsFoldersView().Unawaited();
    }

    public override void SetSelectedButton(UIFileManagerFolderButton button)
    {
        // The base goes first, so that subscribers hear of the selection after the base has dealt
        // with it.
        base.SetSelectedButton(button);
        SelectedLocationFolderButtonChanged?.Invoke(button);
    }

    public async Task CreateLocationsFoldersView()
    {
        IEnumerable<LocationEntity> playable = _staticDataService.GetAllLocationsData()
            .Where(location => location is { LocationState: LocationState.Unlocked, LocationType: LocationType.Sandbox });
        // A false result leaves the no-data panel and the preview as they were.
        if (!await Fill(playable, CreateButton))
            return;

        _noDataPanel.SetActive(Buttons.Count == 0);
        _previewPanel.SetState(Buttons.Count == 0 ? FileManagerPreviewState.NoData : FileManagerPreviewState.Folder);
    }

    /// <summary>
    /// The count is read while the button is made, so later imports or deletions show once the list
    /// is filled again.
    /// </summary>
    private Task<UIFileManagerFolderButton> CreateButton(LocationEntity location) =>
        _uiFactory.CreateFileManagerFolderButton(location, _fileManagementService.GetLocationSaveFiles(location.ID).Count, _buttonsRoot);
}
