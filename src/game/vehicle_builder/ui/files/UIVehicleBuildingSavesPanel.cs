/*
 * Keeps the entries in step with the craft files on disk. UpdateView rebuilds the whole list on
 * showing, after a successful import and after a deletion. Deleting takes two steps: AskToDelete
 * remembers the save and shows the question, and Delete acts on the remembered save. The file work
 * and its failure messages lie with CraftFileCommands.
 */
namespace CodeBase.UI.Crafts;

using CodeBase.Infrastructure.Factories;
using CodeBase.Infrastructure.Services;

/// <summary>The player's own crafts as a list, to load, export, delete or add to.</summary>
public sealed class UIVehicleBuildingSavesPanel : UIBuilderPanel
{
    [Authored] internal UIButton _closeButton = null!;
    [Authored] internal UIButton _importButton = null!;
    [Authored] internal Transform _root = null!;
    [Authored] internal SceneObject _emptyNotice = null!;
    [Authored] internal UIPanel _deleteSavePanel = null!;
    [Authored] internal UIButton _deleteSaveButton = null!;

    private readonly List<UIVehicleBuildingSaveButton> _saveButtons = [];
    private FileManagementService _fileManagementService = null!;
    private UIFactory _uiFactory = null!;
    private GameScenesService _gameScenesService = null!;
    private CraftFileCommands _commands = null!;
    /// <summary>
    /// Set by AskToDelete before the question is shown. Delete relies on it being there.
    /// </summary>
    private VehicleCraftSaveFile? _saveFileForDelete;

    public void Construct(UIFactory uiFactory, FileManagementService fileManagementService, GameScenesService gameScenesService)
    {
        (_uiFactory, _fileManagementService, _gameScenesService) = (uiFactory, fileManagementService, gameScenesService);
        _commands = new(fileManagementService, uiFactory);
    }

    public async Task UpdateView()
    {
        // The old entries go first, or each rebuild would add a second set below them.
        DestroyList();
        List<VehicleCraftSaveFile> saves = _fileManagementService.GetAllVehicleSaveFiles();
        _emptyNotice.SetActive(saves.Count == 0);
        foreach (VehicleCraftSaveFile save in saves)
        {
            UIVehicleBuildingSaveButton entry = await _uiFactory.CreateVehicleSaveDataButton(save, _root);
            // Asked through UnsavedWork first, because a load replaces the craft in the scene.
            entry.LoadButtonClicked += picked => _gameScenesService.UnsavedWork.AskBefore(() => Load(picked).Unawaited());
            entry.ExportButtonClicked += _commands.Export;
            entry.DeleteButtonClicked += AskToDelete;
            _saveButtons.Add(entry);
        }
    }

    public async Task ImportSave()
    {
        // A failed import returns false and leaves the list alone. The panel may be destroyed
        // while the file picker is open, so that is checked before the rebuild.
        if (await _commands.Import() && this.IsAlive())
            await UpdateView();
    }

    public async Task Load(VehicleCraftSaveFile save)
    {
        await _commands.Load(save);
        // Hides after a failed load too, since the command catches the exception and tells the
        // player itself.
        this.IfAlive()?.Hide();
    }

    protected override void WhenShown()
    {
        OnClick(_closeButton, Hide);
        OnClick(_importButton, () => ImportSave().Unawaited());
        OnClick(_deleteSaveButton, Delete);
        // Entries exist only while the panel is shown, and the next showing creates them afresh.
        UndoWhenHidden(DestroyList);
        UndoWhenHidden(_deleteSavePanel.Hide);
        UpdateView().Unawaited();
    }

    private void AskToDelete(UIVehicleBuildingSaveButton entry)
    {
        _saveFileForDelete = entry.VehicleCraftSaveFile;
        _deleteSavePanel.Show();
    }

    private void Delete()
    {
        _deleteSavePanel.Hide();
        _commands.Delete(_saveFileForDelete!);
        // Runs whether or not the deletion worked, so a file that could not be deleted appears in
        // the list again.
        UpdateView().Unawaited();
    }

    private void DestroyList()
    {
        _saveButtons.ForEach(entry => entry.SceneObject.Destroy());
        // Without this the next DestroyList would go over entries that are already destroyed.
        _saveButtons.Clear();
    }
}
