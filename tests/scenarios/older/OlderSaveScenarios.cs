/*
 * Tests how the older sandbox saves, autosaves and loads a location, along with the file manager
 * and the workshop that work on the same save files. Each test plays in its own game, started on
 * the flat scene and disposed of afterwards. Windows are opened through Open or by clicks, and the
 * outcome is read back from the files by Saves and from the running location by PropCount. Loading
 * replaces the scene, so helpers note the old LocationLoader first and wait for its successor.
 * Offering stands in for the workshop.
 */
namespace Tarnwick.Scenarios;

using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI.Windows;
using Game.InteractiveSystem;
using Tarnwick.Data.Older;
using Tarnwick.Engine.Input;
using Tarnwick.Toolkit.UI;
using LocationLoader = Game.Older.LocationLoader;

public sealed class OlderSaveScenarios : IDisposable
{
    private readonly PlayedGame _game = PlayedGame.StartAt("older-plane");

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Needs a current location, so tests that leave for the menu copy the ID beforehand.
    /// </summary>
    private string LocationID => _game.Service<LocationsService>().CurrentLocation!.ID;

    /// <summary>
    /// Asks the file service on every use, so a check sees the saves as they are at that moment.
    /// </summary>
    private List<LocationSaveFile> Saves => _game.Service<IFileManagementService>().GetLocationSaveFiles(LocationID);

    /// <summary>
    /// Counts the props that a save made now would contain, which leaves out anything already
    /// destroyed.
    /// </summary>
    private int PropCount => _game.Service<RuntimeLocationData>().GetSaveLocationData().InteractableObjectsSaveDatas.Count;

    [Scenario("older-saves")]
    public void ANamedSaveBringsBackWhatWasClearedThoughTheAutosaveIsNewer()
    {
        InteractableObject anvil = _game.SpawnProp(OlderProps.Anvil, new Vector3(1f, 0.1f, 4f));
        IInteractable body = _game.OlderPlayer.BindedInteractable!;
        _game.Press(Key.Escape);
        _game.Click("SAVE");
        _game.WaitFor("Save name");
        // This name would lead out of the save folder, so it must be refused and no file written.
        _game.Type("../Yard");
        // Equals respawns the player during play. While a name is being typed it must not reach
        // the game, which the living body proves below.
        _game.Press(Key.Equals);
        _game.Press(Key.Enter);
        _game.Picture("refused");
        Assert.True(Saves.Count == 0 && body.IsAlive());
        // Selects the refused name, so that typing replaces it instead of adding to it.
        _game.Press(Key.LeftCtrl, Key.A);
        _game.Type("Yard");
        _game.Press(Key.Enter);
        Assert.Equal("Yard", Assert.Single(Saves).SaveName);
        _game.Click("RESUME");

        Open<UISandboxClearLocationWindow>();
        _game.Picture("clear");
        _game.Click("CLEAR IT");
        _game.RunFrames(2);
        Assert.False(anvil.IsAlive());

        // Clearing begins another scene. Left for a save, that goes into the autosave, and no later one may replace it.
        _game.SpawnProp(OlderProps.Crate, new Vector3(1f, 0.1f, 4f));
        _game.Press(Key.Escape);
        _game.Click("LOAD");
        LoadFromList("Yard");
        // One prop means that the anvil is back and that the crate, placed after the clearing, did
        // not come along.
        Assert.Equal(1, PropCount);
        Assert.Contains(Saves, save => save.HasAutosaveName);
        // Losing and regaining focus must not cost the crate its place in the saves, although the
        // location now loaded does not have it.
        Host.SetFocus(false);
        Host.SetFocus(true);
        Assert.True(IsSaved(OlderProps.Crate));

        // That goes for the autosave itself, too.
        _game.SpawnProp(OlderProps.OilDrum, new Vector3(3f, 0.1f, 4f));
        _game.Press(Key.Escape);
        _game.Click("LOAD");
        LoadFromList(FileManagementService.AUTOSAVE_FILE_PREFIX);
        // The autosave held the crate alone, so the count is one again, without the drum placed
        // since.
        Assert.Equal(1, PropCount);
        Assert.True(IsSaved(OlderProps.OilDrum));

        _game.SpawnVehicle(OlderVehicles.Taxi, new Vector3(0f, 0.1f, 9f));
        EnterFromMainMenu();
        _game.Click("START AFRESH");
        _game.WaitForScene("older-plane");
        // Starting afresh must bring back nothing, even though saves of this location exist.
        Assert.Equal(0, PropCount);

        // This visit never had the taxi, which no other save holds, so its autosave must not be the end of the one that does.
        _game.SpawnVehicle(OlderVehicles.Taxi, new Vector3(0f, 0.1f, 9f));
        string location = LocationID;
        EnterFromMainMenu();
        Assert.Contains(
            _game.Service<IFileManagementService>().GetLocationSaveFiles(location).ConvertAll(save => save.GetLocationSaveData()),
            kept => !kept.IsAutosave && kept.VehicleSaveData is [{ } taxi] && taxi.ResourceID == OlderVehicles.Taxi.ID);
        _game.Click("CHOOSE A SAVE");
        LoadFromList("Yard");
        Assert.Equal(1, PropCount);
    }

    [Scenario("older-leaving")]
    public void LeavingForTheMenuWritesTheAutosave()
    {
        _game.SpawnProp(OlderProps.Anvil, new Vector3(1f, 0.1f, 4f));
        // Read now, because the menu that follows is outside the location.
        string location = LocationID;
        Open<Game.Older.UIPauseMenuWindow>();
        _game.Click("MAIN MENU");
        _game.Run(0.3f);
        _game.Click("SAVE AND LEAVE");
        _game.WaitForScene("older-menu");

        LocationSaveFile autosave = Assert.Single(_game.Service<IFileManagementService>().GetLocationSaveFiles(location));
        Assert.True(autosave.GetLocationSaveData() is { IsAutosave: true, InteractableObjectsSaveDatas.Count: 1 });

        // Nothing in the game asks this question, and its answer leaves the file to whoever did.
        Open<UIReplaceSaveDataWindow>(autosave);
        _game.Run(0.3f);
        _game.Click("REPLACE");
        Assert.True(File.Exists(autosave.SaveFile.FullName) && !_game.Sees("REPLACE"));
    }

    [Fact]
    public void ThePlayerStartsBesideWhateverASaveHasAtTheSpawnPoint()
    {
        LocationLoader before = Scene.Find<LocationLoader>()!;
        // The save gives the tank no position, so it stands at the origin, where the player would
        // otherwise start. The rotation is set because a default quaternion is not a valid one.
        _game.Service<ISaveLoader>().Load(new LocationSaveData
        {
            LocationResourceID = LocationID,
            VehicleSaveData = [new VehicleSaveData { ResourceID = OlderVehicles.Tank.ID, Rotation = Quaternion.Identity }],
        });
        WaitForNextLocation(before);

        Assert.True(_game.OlderPerson.IsBalanced);
        // The length is the distance from the origin and so from the tank: at least 2 m to be
        // clear of it, at most 5 m to be still beside it.
        Assert.InRange(_game.OlderPerson.TargetRoot.Position.Length(), 2f, 5f);
    }

    [Fact]
    public void LeavingForAModOfTheCurrentGameWritesTheAutosave()
    {
        _game.SpawnProp(OlderProps.Anvil, new Vector3(1f, 0.1f, 4f));
        string location = LocationID;
        _game.Service<GameScenesService>().LoadSceneByTag(SceneTag.MapEditorPlaymode);
        // The autosave has to be on disk within a few frames of the request, without any question
        // being asked.
        _game.RunFrames(3);

        Assert.Single(_game.Service<IFileManagementService>().GetLocationSaveFiles(location));
    }

    [Scenario("older-file-manager")]
    public void TheFileManagerListsExportsDeletesAndImportsSaves()
    {
        // Exports go to a folder inside this game's own data, so the test does not touch the real
        // downloads.
        FilePicker.Folder = Directory.CreateDirectory(Path.Combine(_game.DataFolder, "Downloads")).FullName;
        SaveNumbered();
        SaveNumbered();
        Open<UIFileManagerWindow>();
        _game.Click("FOLDERS");
        // The number in the label is the count of saves in that folder, two after the calls above.
        _game.Click("Plane (2)");
        Assert.Single(Scene.FindAll<UIFileManagerFolderButton>(), folder => folder.LocationEntity.ID == LocationID);
        _game.Picture("folders");

        _game.Click("OPEN");
        _game.Click("Save 2");
        _game.Picture("saves");
        _game.Click("EXPORT");
        _game.Click("Save");
        _game.RunUntil(() => !FilePicker.IsBusy);
        // No save is clicked between the deletions, so the selection must move on by itself.
        // Deleting Save 2 leaves Save 1, and deleting that leaves none.
        foreach (string[] left in (string[][])[["Save 1"], []])
        {
            _game.Click("DELETE FILE");
            _game.Click("DELETE");
            _game.RunFrames(3);
            Assert.Equal(left, Saves.Select(save => save.SaveName));
        }

        _game.WaitFor("NO DATA");
        _game.Click("IMPORT");
        _game.Click("Save 2.zip");
        _game.Click("Open");
        _game.Run(0.3f);
        _game.Click("OK");
        // The imported save must come back under its old name and be selected at once.
        Assert.Equal("Save 2", Scene.Find<UIFileManagerSavesPanel>()!.SelectedButton!.LocationSaveFile.SaveName);
    }

    [Scenario("older-workshop")]
    public void TheWorkshopPlaysAMapThatThePlayerHasAndDropsADamagedOne()
    {
        _game.SpawnProp(OlderProps.Anvil, new Vector3(1f, 0.1f, 4f));
        SaveNumbered();
        SaveNumbered();
        // Cuts the file down to one brace, so Save 1 is still there by name but cannot be read.
        File.WriteAllText(Saves.Single(save => save.SaveName == "Save 1").SaveFile.FullName, "{");
        var workshop = new Offering("Save 1", "Save 2", "Far away");
        SceneDirector.SceneContainer.BindInstance<IWorkshopService>(workshop);

        Open<UIWorkshopWindowOld>();
        _game.Click("DOWNLOAD");
        _game.Run(0.5f);
        // The player has the first two maps, so the one map offered for download is the third.
        Assert.Equal(["Far away"], workshop.AskedFor);
        Assert.True(_game.Sees("DOWNLOAD"), "A download that failed can be tried again.");
        _game.Picture("maps");
        Play("Save 1");
        // A map whose save turns out to be damaged leaves the list, while the others stay.
        Assert.Equal(["Save 2", "Far away"], Scene.FindAll<UIMapSaveButton>().Select(map => map.MapSave.SaveName));

        LocationLoader before = Scene.Find<LocationLoader>()!;
        Play("Save 2");
        WaitForNextLocation(before);
        Assert.Equal(1, PropCount);
    }

    [Fact]
    public void AWorkshopThatFailsStopsWaitingAndSaysSo()
    {
        // With no names the listing throws, which is the failure this test is about.
        SceneDirector.SceneContainer.BindInstance<IWorkshopService>(new Offering());

        Open<UIWorkshopWindowOld>();
        _game.Run(0.5f);

        Assert.True(Scene.Find<UIMapSavesPanel>() is { _waitingForResponce.IsActive: false, _loadingFailed.IsActive: true });
    }

    /// <summary>
    /// Searches every save of the location, autosaves included, since a prop counts as kept
    /// whichever file holds it.
    /// </summary>
    private bool IsSaved(Game.Older.ResourceEntity prop) =>
        Saves.SelectMany(save => save.GetLocationSaveData().InteractableObjectsSaveDatas).Any(saved => saved.ResourceID == prop.ID);

    private void Play(string map)
    {
        // Several cards carry the same button label, so the card is found by its save's name and
        // its button clicked by position.
        _game.ClickAt(Scene.FindAll<UIMapSaveButton>().Single(card => card.MapSave.SaveName == map)._playButton.Rect.ScreenCenter);
        _game.RunFrames(2);
    }

    private void Open<T>(params object[] parameters) where T : UIWindow =>
        _game.Finish(_game.Service<IUIService>().OpenWindow<T>(parameters));

    /// <summary>
    /// Accepts the name that the window suggests, which gives Save 1, Save 2 and so on.
    /// </summary>
    private void SaveNumbered()
    {
        Open<UISandboxSaveLocationWindow>();
        _game.Click("SAVE NOW");
        _game.RunFrames(2);
    }

    /// <summary>
    /// Leaves with an autosave and picks the location again, stopping where the game asks how to
    /// enter. The caller must answer that by starting afresh or choosing a save.
    /// </summary>
    private void EnterFromMainMenu()
    {
        _game.Press(Key.Escape);
        foreach (string button in (string[])["MAIN MENU", "SAVE AND LEAVE"])
            _game.Click(button);
        _game.WaitForScene("older-menu");
        foreach (string button in (string[])["PLAY", "SANDBOX", "Plane"])
            _game.Click(button);
    }

    private void LoadFromList(string save)
    {
        // Taken before the click, because afterwards it could already be the new one. Coming from
        // the menu there may be none.
        LocationLoader? before = Scene.Find<LocationLoader>();
        _game.Click(save);
        _game.Picture("list");
        _game.ClickAt(Scene.Find<UISavePreviewPanel>()!._loadLocationButton.Button.Rect.ScreenCenter);
        WaitForNextLocation(before);
        _game.WaitForScene("older-plane");
    }

    /// <summary>
    /// Both conditions are needed: until the old loader is gone, the installer of the scene being
    /// left could pass for the new one and end the wait at once.
    /// </summary>
    private void WaitForNextLocation(LocationLoader? before) =>
        _game.RunUntil(() => !before.IsAlive() && Scene.Find<PlayerInstaller>() is { IsReady: true });

    /// <summary>A workshop that lists maps, and fails to deliver any. With none to list, it fails at that too.</summary>
    private sealed class Offering(params string[] names) : ServiceComponent, IWorkshopService
    {
        public bool TestMode { get; set; }

        public List<string> AskedFor { get; } = [];

        /// <summary>
        /// The exception is thrown by the call itself and not carried by a task, so the caller has
        /// to cope with a failure before there is anything to await.
        /// </summary>
        public Task<IReadOnlyList<WorkshopMapSavePreview>?> GetMapSavesPreviews() => names is []
            ? throw new IOException("The workshop is down.")
            : Task.FromResult<IReadOnlyList<WorkshopMapSavePreview>?>([.. names.Select(name => new WorkshopMapSavePreview(name, false))]);

        public Task<LocationSaveFile?> DownloadWorkshopMapSave(WorkshopMapSavePreview workshopMapSave)
        {
            // Noted before the failure is returned, so a test can see which maps were asked for. A
            // null result is how this workshop reports a download that failed.
            AskedFor.Add(workshopMapSave.SaveName);
            return Task.FromResult<LocationSaveFile?>(null);
        }
    }
}
