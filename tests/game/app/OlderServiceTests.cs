/*
 * Exercises the older services inside a scene that BuildScene puts together by hand. The
 * constructor registers assets, loads that scene and then initializes the static data; the tests
 * resolve services from the scene's container, so none of them can run before those steps. xUnit
 * makes a new instance for each test, which gives each one its own game, and Dispose ends it.
 */
namespace Tarnwick.Gameplay.Tests;

using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.Player;
using CodeBase.Infrastructure.States;
using Game.InteractiveSystem;
using Tarnwick.Toolkit.Graphs;
using Older = Game.Older;

/// <summary>Runs in a scene that has the older installers.</summary>
public sealed class OlderServiceTests : IDisposable
{
    private readonly PlayedGame _game = PlayedGame.Start();

    public OlderServiceTests()
    {
        RegisterLocation("Menu", () => new LocationEntity { ID = "Menu", SceneName = "Menu", SceneAssetReference = "Menu scene" });
        // The missions are registered out of name order, with an aircraft mission between the two
        // for guns. Going from A to C can therefore come neither from the order of registration
        // nor from the next letter alone.
        RegisterMission("C", MissionCategory.Guns);
        RegisterMission("B", MissionCategory.Aircrafts);
        RegisterMission("A", MissionCategory.Guns);
        Assets.ByPath.Register(
            "StaticData/GameplayTasks/Push", () => new GameplayTask { ID = "push", TaskID = TaskID.Sokoban, MaxValue = 2 });

        Assets.ByPath.Register(ControllersData.OlderPath, () => new ControllersData());
        // Resolve reads the scene's container, so the scene has to be loaded before Initialize can
        // be called. The assets are registered earlier still, so that the static data can find
        // them.
        SceneDirector.Load(new SceneAsset(BuildScene));
        Resolve<IStaticDataService>().Initialize();
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void MissionsFollowEachOtherByNameWithinTheirCategoryAndTheLastRepeats()
    {
        LocationsService locations = Resolve<LocationsService>();
        // Nothing has been entered yet, so the reload has no location to repeat, and the unknown
        // ID matches none. Both calls must return without throwing and leave CurrentLocation null.
        locations.ReloadLocation();
        locations.LoadMissionLocationByID("nowhere");
        Assert.Null(locations.CurrentLocation);

        locations.LoadMissionLocationByID("A");
        // B is passed over because its category differs. The request for the next mission comes at
        // the end of a pass, so the third pass sees what happens after C, the last of the guns: C
        // is loaded again.
        foreach (string expected in (string[])["Guns_A", "Guns_C", "Guns_C"])
        {
            _game.RunFrames(3);
            Assert.Equal(expected, ((MissionLocationEntity)locations.CurrentLocation!).MissionName);
            Assert.Equal(locations.CurrentLocation.SceneAssetReference.Address, SceneDirector.Current!.AssetName);
            locations.LoadNextMissionLocation();
        }
    }

    [Fact]
    public void TheOlderStartUpTasksReportTheStartAndLoadTheMenuAtNormalSpeed()
    {
        // Time is stopped first, so that a scale of 1 at the end shows that the start-up tasks
        // restored it. Left at normal speed, the check would pass without them.
        Resolve<global::TimeService>().SetTimeValue(0f);
        var report = new SendGameStartEvent { Agent = Resolve<IAnalyticsService>() };
        var load = new LoadMainMenu { Agent = Resolve<LocationsService>() };
        // The report runs before the load, and with Repeats off the graph goes through them once,
        // which the count of one GameStart line relies on.
        var graph = new Graph(_ => Nodes.InOrder(report, load)) { Repeats = false };
        new SceneObject("start-up").Add(new GraphOwner { Graph = graph }).Play();

        _game.RunUntil(() => SceneDirector.Current!.AssetName == "Menu scene");
        Assert.Equal((1, 1f), (_game.CountLines("'GameStart' event"), Clock.Scale));
    }

    [Fact]
    public void TheDummyAdvertisingServiceIsBoundAndTheSwitchesPickTheOtherDummies()
    {
        Assert.IsType<DummyAdvertisingService>(Resolve<IAdvertisingService>());
        // BuildScene sets DisableVoting, and the voting service bound in that case answers with a
        // count of -1.
        Assert.Equal(-1, _game.Finish(Resolve<IVotingService>().GetVote("tank")).Count);
        Assert.IsType<WorkshopService>(Resolve<IWorkshopService>());
    }

    [Fact]
    public void ATaskCompletesOnceAndItsProgressComesBackFromTheStore()
    {
        IGameplayTasksService tasks = Resolve<IGameplayTasksService>();
        GameplayTask task = Assert.Single(Resolve<IStaticDataService>().GetAllGameplayTasks());
        int changes = 0;
        tasks.TaskStateChanged += _ => changes++;
        // MaxValue is 2, so the first and third calls bring Sokoban to 1 and then 2, which
        // completes it. The Sapper call matches no registered task and the last call comes after
        // completion, so neither raises a change.
        foreach (TaskID counted in (TaskID[])[TaskID.Sokoban, TaskID.Sapper, TaskID.Sokoban, TaskID.Sokoban])
            tasks.IncreaseGameplayTaskProgressByID(counted);
        Assert.Equal((2, true), (changes, tasks.HasAnyCompletedTasks()));

        // The task in memory is overwritten after the reward, so the value 2 and the Rewarded
        // state can come back only from the store. A rewarded task no longer counts as completed,
        // hence the final false.
        tasks.RewardTask(TaskID.Sokoban);
        (task.CurrentValue, task.GameplayTaskState) = (0, GameplayTaskState.InProgress);
        Resolve<IPersistanceDataService>().LoadPersistanceDataToStaticData();
        Assert.Equal((2, GameplayTaskState.Rewarded, false), (task.CurrentValue, task.GameplayTaskState, tasks.HasAnyCompletedTasks()));
    }

    [Fact]
    public void AMenuCharacterWearsTheSelectedSkin()
    {
        SceneObject character = SceneDirector.SceneContainer.Instantiate(Template.Build(() =>
        {
            var template = new SceneObject("character");
            PlayerSkinPresentor presentor = template.Add<PlayerSkinPresentor>();
            foreach (SkinID skin in (SkinID[])[SkinID.Dummy, SkinID.Player, SkinID.Pilot])
            {
                presentor.playerSkins[skin] = [template.AddChild($"{skin}")];
                // Only the Dummy skin starts active. Finding Player worn after Instantiate thus
                // shows that the presenter chose the skin itself.
                presentor.playerSkins[skin][0].SetActive(skin == SkinID.Dummy);
            }

            return template;
        }));
        // Assert.Single fails when no skin is active and also when two are, so a switch that
        // forgets to hide the former skin is caught.
        SkinID Worn() => Assert.Single(character.Require<PlayerSkinPresentor>().playerSkins, skin => skin.Value[0].IsActiveInScene).Key;

        Assert.Equal(SkinID.Player, Worn());
        // The character already exists when the selection is saved, so it has to change its skin
        // in place.
        Resolve<IPersistanceDataService>().SaveSelectedPlayerSkin(SkinID.Pilot);
        Assert.Equal(SkinID.Pilot, Worn());
    }

    [Fact]
    public void AWindowThatCouldNotBeMadeLeavesNothingBehindInTheRegistry()
    {
        IUIService windows = Resolve<IUIService>();
        // No asset has the window's address yet, so the opening fails with an exception. The later
        // attempts in this test show that the failure does not block the type.
        Assert.Throws<KeyNotFoundException>(() => _game.Finish(windows.OpenWindow(typeof(OlderWindow))));

        // Now the address yields an object without an OlderWindow on it, which is the second way
        // to fail: an error is logged instead of an exception thrown. CloseAllWindows then has to
        // cope with whatever that attempt left in the registry.
        Assets.ByAddress.Register(nameof(OlderWindow), () => new SceneObject("no window"));
        _game.ExpectError("Factory returned null");
        _game.Finish(windows.OpenWindow(typeof(OlderWindow)));
        windows.CloseAllWindows();

        Assets.ByAddress.Unregister(nameof(OlderWindow));
        RegisterWindow(nameof(OlderWindow));
        _game.Finish(windows.OpenWindow(typeof(OlderWindow)));
        Assert.True(Scene.Find<OlderWindow>()!.IsOpen);
    }

    [Fact]
    public void AWindowIsMadeOnceIsBoundWhileItLastsAndClosesThroughItsOwnRegistry()
    {
        IUIService windows = Resolve<IUIService>();
        // The generic overload looks the window up by its full type name, while the one that takes
        // a Type uses the short name, so the address differs from the one in the test above.
        RegisterWindow(typeof(OlderWindow).FullName!);
        Task opening = windows.OpenWindow<OlderWindow>();
        // This second request arrives while the first is still unfinished. It is not waited for,
        // and it must not lead to a second window.
        windows.OpenWindow<OlderWindow>().Unawaited();
        var window = (OlderWindow)_game.Finish(windows.GetWindow<OlderWindow>())!;
        _game.Finish(opening);
        // Inactive objects are searched too, so that a hidden duplicate would make the check fail.
        Assert.Same(window, Assert.Single(Scene.FindAll<OlderWindow>(includeInactive: true)));
        Assert.Same(window, Resolve<OlderWindow>());

        window.PressClose();
        // A frame has to pass before the window is gone and its binding has left the scene's
        // container.
        _game.RunFrames();
        Assert.False(window.IsAlive() || SceneDirector.SceneContainer.Has<OlderWindow>());
    }

    [Fact]
    public void ClearingRemovesEntitiesButSparesTheIndestructible()
    {
        InteractableObject loose = new SceneObject("loose").Add<InteractableObject>();
        // One interactive that implements IIndestructible is enough to spare the whole object,
        // while the loose one has nothing to protect it.
        InteractableObject lasting = new SceneObject("lasting").Add(new InteractableObject { Interactives = [new Lasting()] });

        Resolve<LocationsService>().ClearLocation();
        _game.RunFrames();
        Assert.Equal((false, true), (loose.IsAlive(), lasting.IsAlive()));
    }

    [Fact]
    public void AnEffectAppearsAtItsPlaceUnlessItsParentWentWhileItLoaded()
    {
        Assets.ByAddress.Register("puff", () => new SceneObject("puff") { Tag = "Puff" });
        var puff = new EffectEntity { EffectPrefab = "puff" };
        var gun = new SceneObject("gun");
        Resolve<IEffectsFactory>().CreateEffect(puff, Vector3.Zero, Quaternion.Identity, gun.Transform);
        Resolve<IEffectsFactory>().CreateEffect(puff, Vector3.One, Quaternion.Identity);
        // No frame has run since the two requests, so the gun goes while its effect is still
        // loading. That effect must be dropped, and the one created without a parent is the only
        // puff left, at Vector3.One.
        gun.Destroy();

        _game.RunFrames(3);
        Assert.Equal(Vector3.One, Assert.Single(Scene.FindAllTagged("Puff")).Transform.Position);
    }

    private static T Resolve<T>() where T : class => SceneDirector.SceneContainer.Resolve<T>();

    private static void RegisterWindow(string address) =>
        Assets.ByAddress.Register(address, () => new SceneObject("window").Add<OlderWindow>());

    private static void RegisterLocation(string name, Func<LocationEntity> describe)
    {
        // The description is found by path and the scene by address, so a location needs both. The
        // scene itself can be empty, as the tests look at its name alone.
        Assets.ByPath.Register($"StaticData/Locations/{name}", describe);
        Assets.ByAddress.Register($"{name} scene", () => new SceneAsset(() => { }));
    }

    private static void RegisterMission(string name, MissionCategory category) => RegisterLocation(name, () => new MissionLocationEntity
    {
        ID = name,
        SceneName = name,
        SceneAssetReference = $"{name} scene",
        LocationType = LocationType.Mission,
        MissionCategory = category,
    });

    /// <summary>
    /// Runs as the body of the loaded scene. The first services are taken from the application
    /// container, so they are shared with the running game; the others are created on the services
    /// object and live with this scene.
    /// </summary>
    private static void BuildScene()
    {
        var services = new SceneObject("older services");
        services.Add(new ServicesInstaller
        {
            DisableVoting = true,
            _gameStateMachineService = SceneDirector.ApplicationContainer.Resolve<GameStateMachineService>(),
            _applicationService = SceneDirector.ApplicationContainer.Resolve<ApplicationService>(),
            _fileManagement = SceneDirector.ApplicationContainer.Resolve<FileManagementService>(),
            _analyticsService = services.Add<Older.AnalyticsService>(),
            _locationsService = services.Add<LocationsService>(),
            _screenshotTaker = services.Add<ScreenshotTaker>(),
            _workshopService = services.Add<WorkshopService>(),
            _assetProviderService = services.Add<global::AssetProviderService>(),
            _staticDataService = services.Add<Older.StaticDataService>(),
        });
        services.Add<EffectsFactoryInstaller>();
        services.Add(new UIInstaller { _windowsRoot = services.AddChild("windows").Transform });
    }

    private sealed class OlderWindow : UIServiceWindow
    {
        public void PressClose() => Dismiss();
    }

    /// <summary>
    /// Carries the IIndestructible mark into ClearLocation; the remaining members do just enough to
    /// satisfy IInteractive.
    /// </summary>
    private sealed class Lasting : IInteractive<IInteractable>, IIndestructible
    {
        public string Name => "LASTING";

        public IInteractable Interactable { get; private set; } = null!;

        public void Init(IInteractable initData) => Interactable = initData;

        public void StopInteract() { }

        public void Dispose() { }
    }
}
