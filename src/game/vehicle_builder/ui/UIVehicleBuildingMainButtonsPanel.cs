/*
 * Wires the builder's buttons to their panels and to CraftFileCommands, which does the loading and
 * importing. The load button opens a list of saves; a click on a card there reaches LoadPicked,
 * which closes the list and hands the load to UnsavedWork. The wiring is made in WhenShown and
 * undone on Hide. Construct must run before a load or an import, as it creates _commands.
 */
namespace CodeBase.UI.Crafts;

using CodeBase.Infrastructure.Factories;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;

/// <summary>The builder's commands: save, load, import, clear and its own menu.</summary>
public sealed class UIVehicleBuildingMainButtonsPanel : UIBuilderPanel
{
    [Authored] internal UIButton _saveButton = null!;
    [Authored] internal UIButton _loadButton = null!;
    [Authored] internal UIButton _clearButton = null!;
    [Authored] internal UIButton _pauseMenuButton = null!;
    [Authored] internal UIButton _filesButton = null!;
    [Authored] internal UIVehicleBuildingSavesPanel _vehicleBuildingSavesPanel = null!;
    [Authored] internal UIPanel _saveEntitiesPanel = null!;
    [Authored] internal UIButton _saveEntitiesPanelCloseButton = null!;
    [Authored] internal UIEntitiesGrid _saveEntitiesGrid = null!;
    [Authored] internal UIEntitiesCategoryPanel _saveEntitiesCategoryPanel = null!;
    [Authored] internal UIHighlightedButton _importButton = null!;
    [Authored] internal UIVehicleBuildingCreateSavePanel _vehicleBuildingCreateSavePanel = null!;
    [Authored] internal UIVehicleBuildingClearMapPanel _clearMapPanel = null!;
    [Authored] internal UIVehicleBuildingPauseMenuPanel _pauseMenuPanel = null!;

    private CraftFileCommands _commands = null!;
    private GameScenesService _gameScenesService = null!;

    public void Construct(UIFactory uiFactory, FileManagementService fileManagementService, GameScenesService gameScenesService) =>
        (_commands, _gameScenesService) = (new(fileManagementService, uiFactory), gameScenesService);

    public Task LoadSave(VehicleCraftSaveFile save) => _commands.Load(save);

    public async Task ImportSave()
    {
        // The panel may be destroyed while the import is under way, so the grid is touched only if
        // it is still alive.
        if (await _commands.Import() && this.IsAlive())
            await UpdateView();
    }

    /// <summary>
    /// Shows the last tag again to bring in an imported save, without selecting a card.
    /// </summary>
    public Task UpdateView() => _saveEntitiesGrid.ShowEntitiesByTag(_saveEntitiesGrid.LastShownResourceTag, selectFirstEntity: false);

    protected override void WhenShown()
    {
        OnClick(_saveButton, _vehicleBuildingCreateSavePanel.Show);
        OnClick(_clearButton, _clearMapPanel.Show);
        OnClick(_pauseMenuButton, _pauseMenuPanel.Show);
        OnClick(_loadButton, ShowLoadList);
        OnClick(_saveEntitiesPanelCloseButton, HideLoadList);
        // The saves panel takes the place of the load list, so this button has two handlers.
        OnClick(_filesButton, HideLoadList);
        OnClick(_filesButton, _vehicleBuildingSavesPanel.Show);
        OnClick(_importButton, () => ImportSave().Unawaited());
        _saveEntitiesGrid.ItemClicked += LoadPicked;
        // The grid's event is not a button click, so its removal is registered by hand; otherwise
        // each new Show would add another handler, and one click would load twice.
        UndoWhenHidden(() => _saveEntitiesGrid.ItemClicked -= LoadPicked);
    }

    private void ShowLoadList()
    {
        _saveEntitiesPanel.Show();
        _saveEntitiesCategoryPanel.Show();
    }

    private void HideLoadList()
    {
        _saveEntitiesPanel.Hide();
        _saveEntitiesCategoryPanel.Hide();
    }

    private void LoadPicked(UIHighlightedButton card, IResource? resource)
    {
        if (resource is not VehicleCraftSaveFile save)
            return;

        HideLoadList();
        // The load is passed as a callback, so it starts only when AskBefore calls it.
        _gameScenesService.UnsavedWork.AskBefore(() => LoadSave(save).Unawaited());
    }
}
