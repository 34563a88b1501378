/*
 * Takes workshop mods from the store into play and checks what each kind leaves in the scene, in
 * the game's lists and on disk. A scenario starts its own game and mostly goes through GetAndPlay,
 * which opens the store, fetches the mod and waits in its scene; Uninstall then needs the mod's
 * page to be open. The scenario for the seeds goes past the windows and talks to the client and
 * the file service directly.
 */
namespace Tarnwick.Scenarios;

using CodeBase.Gameplay.Crafts;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Data.Workshop;
using Tarnwick.Engine.Input;
using Tarnwick.Providers.Mods;
using static StoreMoves;

public sealed class PlayRoadScenarios
{
    [Scenario("workshop-maps")]
    public void BothKindsOfMapArePlayedListedAndRemoved()
    {
        using var game = PlayedGame.Start();
        GetAndPlay(game, "Stunt Valley", SceneTag.WorkshopSandbox);

        // The workshop's own time goes on while the game's is frozen.
        SceneHandler left = game.Service<SceneHandler>();
        game.Press(Key.Slash);
        game.Press(Key.F4);
        game.WaitOutLoading();
        game.Click("Play the map");
        game.RunUntil(() => !left.IsAlive());
        game.WaitForPlayer();
        GetAndPlay(game, "Troll Keep", SceneTag.MapEditorPlaymode);
        game.RunUntil(() => Scene.FindAll<Humanoid>().Exists(person => person.ResourceID == SeedMonsters.BogTroll.ID));
        // A range is enough here: it shows that the map's blocks were built without tying the
        // scenario to their exact number.
        Assert.InRange(Scene.FindAll<PrimitiveInteractable>().Count, 60, 100);

        game.OpenStore();
        game.OpenPageOf("Stunt Valley");
        Uninstall(game);
        game.Press(Key.Escape);
        game.Click("Close the workshop");
        game.Click("PLAY");
        // Waiting for the map that was kept comes first, as it shows that the list has been
        // filled. Only then does the absence of the removed one mean anything.
        game.WaitFor("TROLL KEEP");
        Assert.False(game.Sees("STUNT VALLEY"));
    }

    [Scenario("workshop-creatures")]
    public void AStickmanAndAMonsterStandBeforeThePlayerUntilTheyAreRemoved()
    {
        using var game = PlayedGame.Start();
        GetAndPlay(game, "Blinky", SceneTag.Sandbox);
        Humanoid blinky = Assert.Single(Scene.FindAll<Humanoid>(), person => person.StickmanName == "Blinky");
        Assert.InRange(Vector3.Distance(PlayedGame.PositionOf(blinky), game.PlayerPosition), 4f, 6f);
        // Forward along -Z to within about 25 degrees, since the cosine of 25.8 degrees is 0.9.
        Assert.True(blinky.Transform.Forward.Z < -0.9f);

        // The catalogue must not offer the monster before it is installed; the same check is made
        // again after the removal.
        Assert.False(UIEntitiesGrid.IsOffered(SeedMonsters.EmberFiend));
        GetAndPlay(game, "Ember Fiend", SceneTag.Sandbox);
        Humanoid fiend = Assert.Single(Scene.FindAll<Humanoid>(), person => person.ResourceID == SeedMonsters.EmberFiend.ID);
        // The fiend has to come within 2 units of somebody else. It is left out of the search
        // because its distance to itself is zero, which would end the wait at once.
        game.RunUntil(() => Scene.FindAll<Humanoid>().Exists(
            victim => victim != fiend && Vector3.Distance(PlayedGame.PositionOf(victim), PlayedGame.PositionOf(fiend)) < 2f));
        game.EnterSandboxMode();
        game.Press(Key.C);
        game.Click("Monsters");
        game.WaitFor("EMBER FIEND");

        game.OpenStore();
        // Installed builds a new array when it is read, so the loop walks over a fixed list of
        // names while the client's own list shrinks.
        foreach (string name in Installed)
        {
            game.OpenPageOf(name);
            Uninstall(game);
            game.Press(Key.Escape);
        }

        Assert.False(UIEntitiesGrid.IsOffered(SeedMonsters.EmberFiend));
        Assert.Empty(StickmanDatabase.LoadSavesFromModioLocalDirectory());
    }

    [Fact]
    public void AMonsterWaitsUntilANewcomerHasSeenTheTutorial()
    {
        using var game = PlayedGame.Start();
        // The spawning part of the tutorial is marked as not yet seen, which is what holds the
        // monster back.
        game.Service<PersistentDataService>().SaveTutorialState(TutorialPhase.Spawning, false);
        GetAndPlay(game, "Ember Fiend", SceneTag.Sandbox);
        // GetAndPlay has already let 1.5 seconds pass in the scene, so the monster had time to
        // appear if it was not waiting.
        Assert.Empty(PlayedGame.EntitiesOf(SeedMonsters.EmberFiend.ID));

        game.WaitFor("Skip");
        game.Press(Key.Escape);
        // Exactly one must come once the tutorial is dismissed; a second spawn would keep the wait
        // from ending on two.
        game.RunUntil(() => PlayedGame.EntitiesOf(SeedMonsters.EmberFiend.ID).Count == 1);
    }

    [Scenario("workshop-craft")]
    public void ACraftIsParkedBesideThePlayerAndDriven()
    {
        using var game = PlayedGame.Start();
        game.SignInToWorkshop();
        PlayedGame.Unfurnish("Plane");
        GetAndPlay(game, "Centipede", SceneTag.Sandbox);
        // Fails on a second chair, so the plane must hold no seat but the one of the craft.
        Chair seat = Assert.Single(Scene.FindAll<Chair>());
        Assert.InRange(seat.Transform.Position.X, -5f, -2f);
        // An upright part above 0.95 allows a tilt of about 18 degrees, so a craft that has tipped
        // over fails.
        Assert.True(seat.Transform.Up.Y > 0.95f);

        // From behind, the seat of so long a craft is out of reach.
        game.WalkTo(seat.Transform.Position + Vector3.Right * 3f);
        game.TakeSeat(seat);
        Vector3 parked = seat.Transform.Position;
        game.Hold(Key.W, 2f);
        // The lower bound catches a craft that does not drive, the upper one a craft that is flung
        // away.
        Assert.InRange(Vector3.Distance(parked, seat.Transform.Position), 4f, 30f);

        game.OpenStore();
        game.OpenPageOf("Centipede");
        Uninstall(game);
        Assert.Empty(game.Service<FileManagementService>().GetModioVehicleSaveFiles());
    }

    [Fact]
    public void EverySeedInstallsAndHoldsASaveThatLoads()
    {
        using var game = PlayedGame.StartIn();
        // Longer frames mean fewer of them for the same game time: the 60 seconds allowed below
        // take 1200 frames.
        game.FrameLength = 0.05f;
        ModClient client = ModClient.Current;
        IReadOnlyList<Mod> seeds = game.Finish(client.Search(new ModQuery())).Value!.Mods;
        // Subscribe gives back an error or null, so null for each seed means that all were
        // accepted. The downloads go on afterwards and are waited for by their count.
        Assert.All(seeds, seed => Assert.Null(game.Finish(client.Subscribe(seed))));
        game.RunUntil(() => client.InstalledMods.Count == seeds.Count, seconds: 60f);

        FileManagementService files = game.Service<FileManagementService>();
        Assert.Equal(4, StickmanDatabase.LoadSavesFromModioLocalDirectory().Sum(mod => mod.Saves.Count));
        // A map counts only if the scene handler can restore its save, so a file that is present
        // but unreadable lowers the number.
        Assert.Equal(
            3, files.GetAllMapEditorInstalledSaveFiles().Count(map => game.Service<SceneHandler>().CanRestore(map.GetLocationSaveData())));
        Assert.Equal(4, files.GetModioVehicleSaveFiles().Count);
        foreach ((int index, VehicleCraftSaveFile craft) in files.GetModioVehicleSaveFiles().Index())
        {
            // Spaced 8 units apart along X, at 0, 8, 16 and 24, so that the crafts do not push
            // each other away.
            var spot = new Vector3(index * 8f, 0.2f, -20f);
            Chair seat = game.Finish(
                game.Service<CodeBase.Infrastructure.Factories.EntityFactory>().CreateVehicleCraft(craft, spot, Quaternion.Identity));
            game.Run(1f);
            Assert.True(Vector3.Distance(seat.Transform.Position, spot) < 2f, $"{craft.Name} did not stay where it was put.");
        }
    }

    [Fact]
    public void PlayNowLeavesTheAutosaveOfThePlaneAlone()
    {
        using var game = PlayedGame.StartIn();
        game.Spawn(SandboxMoves.Ball, SandboxMoves.Spot);
        GetAndPlay(game, "Ember Fiend", SceneTag.Sandbox);
        GetAndPlay(game, "Centipede", SceneTag.Sandbox);
        // Entering the active scene again leaves the played one too. After that the autosave must
        // still hold the ball alone, without monster or craft.
        game.Enter(game.ActiveScene!);
        Assert.Equal(SandboxMoves.Ball.ID, Assert.Single(game.ReadSave("AUTOSAVE").InteractableObjectsSaveDatas).ResourceID);
    }

    [Fact]
    public void AMapWithoutItsSaveSaysSoAndStaysInTheBrowser()
    {
        using var game = PlayedGame.Start();
        game.FrameLength = 0.05f;
        game.OpenStore();
        game.OpenPageOf("Hedge Maze");
        game.GetIt();
        // Only the files go; the folder and the client's entry stay, so the page still offers to
        // play the mod. It is the sole mod installed here, hence the first index.
        Array.ForEach(Directory.GetFiles(ModioUtility.GetPath(ModClient.Current.InstalledMods[0])), File.Delete);

        // Announced before the click, because the error is logged while the click is being
        // handled.
        game.ExpectError("No save file found in mod directory");
        game.Click("Play now");
        game.WaitFor("This mod is damaged or incomplete, and cannot be played.");
        game.Click("OK");
        Assert.Equal(SceneTag.MainMenu, game.ActiveScene!.SceneTag);
    }

    private static void GetAndPlay(PlayedGame game, string name, SceneTag scene)
    {
        game.OpenStore();
        game.OpenPageOf(name);
        game.GetIt();
        game.PlayIt(scene);
        game.Run(1.5f);
        game.Picture(name.Replace(' ', '-').ToLowerInvariant());
    }

    private static void Uninstall(PlayedGame game)
    {
        // The path is read first, since the open page is what leads to the mod and the folder is
        // about to vanish.
        string folder = ModioUtility.GetPath(Scene.Find<UIModioBrowserWindow>()!._modDisplayUIMod.Mod!);
        Assert.True(Directory.Exists(folder));
        game.Click("Uninstall");
        game.WaitFor("Get it free");
        // The page may change back before the files are gone, so the folder is waited for
        // separately.
        game.RunUntil(() => !Directory.Exists(folder));
    }
}
