/*
 * Lists the saves of the location last given to Init, which must come before Show or ShowWith
 * because both read its ID. The list is fetched on each call, so imports and deletions appear when
 * the panel is shown again. Selecting a button raises an event, which the window uses to show the
 * file's name.
 */
using Game.Older;

/// <summary>The saves of one location.</summary>
public sealed class UIFileManagerSavesPanel : ButtonListPanel<UIFileManagerSaveButton>
{
    [Authored] internal SceneObject _noDataPanel = null!;
    [Authored] internal UIFileManagerPreviewPanel _previewPanel = null!;

    private IFileManagementService _fileManagementService = null!;
    private UIFactory _uiFactory = null!;
    private LocationEntity _locationEntity = null!;

    public event Action<UIFileManagerSaveButton>? SelectedLocationSaveButtonChanged;

    public void Construct(IFileManagementService fileManagementService, UIFactory uiFactory) =>
        (_fileManagementService, _uiFactory) = (fileManagementService, uiFactory);

    public void Init(LocationEntity location) => _locationEntity = location;

    public override void Show() => ShowWith(selectedName: null).Unawaited();

    /// <summary>Lists the saves anew. The one of that name is selected, or else the first.</summary>
    public async Task ShowWith(string? selectedName)
    {
        base.Show();
        List<LocationSaveFile> saves = _fileManagementService.GetLocationSaveFiles(_locationEntity.ID);
        // A false result ends the call here, with the no-data panel, the preview and the named
        // selection left alone.
        if (!await Fill(saves, save => _uiFactory.CreateFileManagerSaveButton(save, _buttonsRoot)))
            return;

        _noDataPanel.SetActive(saves is []);
        _previewPanel.SetState(saves is [] ? FileManagerPreviewState.NoData : FileManagerPreviewState.LocationSaveFile);
        // Searches the buttons that Fill has just made, so it must come after it. If several saves
        // share the name, the first button wins; if none has it, the selection stays as it is.
        if (Buttons.FirstOrDefault(button => button.LocationSaveFile.SaveName == selectedName) is { } named)
            SetSelectedButton(named);
    }

    public override void SetSelectedButton(UIFileManagerSaveButton button)
    {
        base.SetSelectedButton(button);
        SelectedLocationSaveButtonChanged?.Invoke(button);
    }
}
