/*
 * Offers two ways on from the list of saved crafts: build the selected one with the craft tool, or
 * leave for the craft editor after a confirming question. Construct supplies the services, and
 * WhenShown wires the buttons each time the page opens. Both ways show the loading window while
 * they work.
 */
using CodeBase.Infrastructure.Services;
using Tarnwick.Toolkit.UI;

/// <summary>The page that spawns a saved craft, or leaves for the craft editor.</summary>
public sealed class UISandboxCraftPanel : UISandboxToolPage<SpawnCraftTool>
{
    [Authored] internal UIButton _createCraftButton = null!;
    [Authored] internal UIButton _createNewCraftButton = null!;
    [Authored] internal UIButton _goToCraftButton = null!;
    [Authored] internal UISandboxVehicleCraftSavesPanel _panel = null!;
    [Authored] internal SceneObject _areYouSurePanel = null!;

    private IUIService _uiService = null!;
    private LocationsService _locationsService = null!;
    private LocationSaver _saver = null!;

    public void Construct(IUIService uiService, LocationsService locationsService, LocationSaver saver) =>
        (_uiService, _locationsService, _saver) = (uiService, locationsService, saver);

    public void WithdrawQuestion() => _areYouSurePanel.SetActive(false);

    protected override void WhenShown()
    {
        OnClick(_createCraftButton, () => CreateCraft().Unawaited());
        OnClick(_createNewCraftButton, () => _areYouSurePanel.SetActive(true));
        OnClick(_goToCraftButton, () => GoToCraftEditor().Unawaited());
    }

    // The tool stays on until another takes its place.
    protected override void PutToolAway() { }

    private async Task CreateCraft()
    {
        // Nothing is selected when the list is empty, so there is no file to read.
        if (_panel.SelectedButton is not { VehicleCraftSaveFile: var file })
        {
            Toast.Refuse("There is no craft to spawn yet.");
            return;
        }

        await _uiService.OpenWindow<Game.Older.UILoadingWindow>();
        try
        {
            // The save is read inside the try, so an unreadable file ends in the same message as a
            // failed build. Other exceptions pass on, but the finally block still closes the
            // loading window first.
            await Tool.CreateCraft(file.GetSaveData());
        }
        catch (Exception exception)
            when (exception is InvalidDataException || FileManagementService.IsFileProblem(exception))
        {
            Toast.Refuse($"The craft could not be built. {exception.Message}");
        }
        finally
        {
            _uiService.CloseWindow<Game.Older.UILoadingWindow>();
        }
    }

    private async Task GoToCraftEditor()
    {
        // The autosave comes before anything is closed. If it reports a problem, the player stays
        // here and the location is not left unsaved.
        if (_saver.MakeAutosave(LocationSaveType.FromCreateNewVehicleMenu).Problem is { } problem)
        {
            Toast.Refuse(problem);
            return;
        }

        // Must come before the loading window opens, or that window would be closed with the rest.
        _uiService.CloseAllWindows();
        await _uiService.OpenWindow<Game.Older.UILoadingWindow>();
        _locationsService.LoadSandboxLocationByID(LocationsService.VehicleBuildingLocationID);
    }
}
