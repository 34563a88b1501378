/*
 * Switches between two lists, the folders panel and the saves panel, beside a preview that stays
 * open with the window. Choosing a folder hands its location to the saves panel, and the preview's
 * open button then shows that panel. Export and delete act on the save selected there. Import and
 * delete finish after an await, so both check that the window is still open before they touch the
 * panels.
 */
using CodeBase.UI.Windows;
using Tarnwick.Toolkit.UI;

/// <summary>Browses the older locations' saves as folders and files, and imports, exports and deletes them.</summary>
public sealed class UIFileManagerWindow : UIServiceWindow
{
    [Authored] internal UIFileManagerPreviewPanel _fileDataPreviewPanel = null!;
    [Authored] internal UIFileManagerFoldersPanel _foldersPanel = null!;
    [Authored] internal UIFileManagerSavesPanel _savesPanel = null!;
    [Authored] internal UIHighlightedButton _importButton = null!;
    [Authored] internal UIHighlightedButton _backButton = null!;

    /// <summary>Names the selected save's file.</summary>
    [Authored] internal UIFileManagerDataButton _selectedFile = null!;

    private IUIService _uiService = null!;
    private IStaticDataService _staticDataService = null!;
    private IFileManagementService _fileManagementService = null!;

    /// <summary>
    /// Throws when no save is selected. It relies on the preview, which offers export and delete
    /// just in the state that the saves panel sets for a list with saves.
    /// </summary>
    private LocationSaveFile SelectedSave => _savesPanel.SelectedButton!.LocationSaveFile;

    public void Construct(IUIService uiService, IStaticDataService staticDataService, IFileManagementService fileManagementService) =>
        (_uiService, _staticDataService, _fileManagementService) = (uiService, staticDataService, fileManagementService);

    public void ActivateFoldersPanel()
    {
        _savesPanel.Hide();
        _selectedFile.Deactivate();
        _backButton.Unhighlight();
        _foldersPanel.Show();
    }

    /// <summary>Lists the saves of the selected folder.</summary>
    public void ActivateSavesPanel(string? selectedName = null)
    {
        _foldersPanel.Hide();
        // The file name is hidden until a save is selected through ShowFileOf; a location without
        // saves would otherwise keep showing the previous one.
        _selectedFile.Deactivate();
        _backButton.Highlight();
        _savesPanel.ShowWith(selectedName).Unawaited();
    }

    protected override void WhenCreated()
    {
        _fileDataPreviewPanel.OpenButtonPressed += () => ActivateSavesPanel();
        _fileDataPreviewPanel.ExportButtonPressed += () => _fileManagementService.ExportLocationSaveFile(SelectedSave);
        _fileDataPreviewPanel.DeleteButtonPressed += () => AskToDelete().Unawaited();
        // The location is set as soon as the folder is selected, since the open button passes none
        // along.
        _foldersPanel.SelectedLocationFolderButtonChanged += folder => _savesPanel.Init(folder.LocationEntity);
        _savesPanel.SelectedLocationSaveButtonChanged += ShowFileOf;
    }

    protected override void WhenOpening(object?[] parameters)
    {
        OnClick(_importButton, () => Import().Unawaited());
        OnClick(_backButton, ActivateFoldersPanel);
        _fileDataPreviewPanel.Show();
        ActivateFoldersPanel();
        // Either list may be showing when the window closes, so both are hidden along with the
        // preview.
        UndoWhenClosed(_fileDataPreviewPanel.Hide);
        UndoWhenClosed(_savesPanel.Hide);
        UndoWhenClosed(_foldersPanel.Hide);
    }

    private void ShowFileOf(UIFileManagerSaveButton button)
    {
        _selectedFile.Init(button.LocationSaveFile);
        _selectedFile.Activate();
    }

    private async Task Import()
    {
        SaveImport<LocationSaveFile> import = await _fileManagementService.ImportLocationSaveFileByPicker();
        if (import.Problem is { } problem)
            Toast.Refuse(problem);
        // The window may have been closed while the picker was awaited. A problem is reported
        // before this check, so the player hears of it either way.
        if (!IsOpen || import.Save is not { } save)
            return;

        // A save of the current game is kept too, but has no folder here.
        if (_staticDataService.GetLocationData(save.TryGetLocationSaveData()?.LocationResourceID ?? "") is { } location)
        {
            Log.Info($"[TEST] {location.SceneName}");
            // Init precedes ActivateSavesPanel, which reads the location at once; the imported
            // save is then selected by its name.
            _savesPanel.Init(location);
            ActivateSavesPanel(save.SaveName);
        }

        await _uiService.OpenWindow<UIFileCopiedWindow>();
    }

    private async Task AskToDelete()
    {
        if (await UIService.OpenWindow<UIDeleteSaveDataWindow>(SelectedSave) is { } question)
            question.WindowClosed += WindowClosedReact;
    }

    private void WindowClosedReact(UIWindow window)
    {
        // Unsubscribes first, so that the same window instance would not call this twice if it
        // were opened again.
        window.WindowClosed -= WindowClosedReact;
        if (IsOpen)
            ActivateSavesPanel();
    }
}
