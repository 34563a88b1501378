/*
 * Plays a builder who spawns, throws, saves, loads and quits at random, and reports the scenes
 * that no save holds any more. Play makes one deed per step, then hands all saves on disk to
 * SceneMemory, which knows what they should hold. Each deed must therefore tell the memory what it
 * does, and Leave must get the Sight before the scene is changed or closed. The game is disposed
 * and started anew within a run, while the yard with its data folder lasts throughout, so saves
 * carry over.
 */
namespace Tarnwick.Scenarios.Reliability;

using CodeBase.Gameplay.Entities._Base;
using CodeBase.Gameplay.Entities.Building;
using CodeBase.Gameplay.Helpers;
using CodeBase.Gameplay.Sandbox;
using CodeBase.Infrastructure.Factories;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Data.Building;
using Tarnwick.Data.Characters;
using Tarnwick.Data.Props;
using Tarnwick.Data.Vehicles;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Physics;

/// <summary>
/// Builds, wrecks, saves, loads and leaves at random in a furnished location. After every step some save must still hold each scene that
/// the player counts on. A seed always makes the same choices.
/// </summary>
public sealed class RandomBuilder : IDisposable
{
    private static readonly string[] Locations = ["Plane", "Town", "Airfield"];
    /// <summary>
    /// These are also the only kinds that are compared. Anything else, on screen or in a save, is
    /// passed over.
    /// </summary>
    private static readonly ResourceEntity[] Kinds =
        [Breakables.Crate, Breakables.Table, Clutter.Anvil, Clutter.Sofa, Cars.Van, Fixtures.Barrier, CharactersContent.Runner];

    private readonly Yard _yard = new();
    private readonly SceneMemory _memory = new();
    private readonly Random _random;
    private readonly int _seed;
    private PlayedGame _game = null!;

    private RandomBuilder(int seed)
    {
        (_seed, _random) = (seed, new Random(seed));
        // This comes last because it already needs the seed and the random choices.
        Start();
    }

    /// <summary>
    /// The seed fixes the location for the whole run: seed 7 gives 7 % 3 = 1, the Town. A negative
    /// seed would give a negative index, so seeds start at zero.
    /// </summary>
    private SceneEntity Location => _game.Service<StaticDataService>().GetAllSandboxScenesData()
        .Single(scene => scene.Name == Locations[_seed % Locations.Length]);

    private List<LocationSaveFile> Saves => _game.Service<FileManagementService>().GetLocationSaveFiles(Location.ID);

    /// <summary>What the player has put here, as they see it.</summary>
    private List<InteractableObject> Things => Scene.FindAll<InteractableObject>().FindAll(thing =>
        Array.Exists(Kinds, kind => kind.ID == thing.ResourceID)
        && thing is not (BuildingPart { IsDemolished: true } or BuildingPart { IsDynamic: true })
        && !Scene.FindAll<GameplayEntitySpawner>().Exists(spawner => spawner.SpawnedEntities.Contains(thing)));

    /// <summary>
    /// Taken from the live scene at each call, so it has to be read while the game still runs.
    /// </summary>
    private Piece[] Sight => [.. Things.Select(thing => PieceOf(thing.ResourceID, thing.Root.Pose))];

    /// <summary>Says which scenes were lost, and after what.</summary>
    public static List<string> Play(int seed, int steps)
    {
        using var player = new RandomBuilder(seed);
        List<string> lost = [];
        for (int step = 1; step <= steps; step++)
        {
            string deed = player.DoSomething();
            var saves = player.Saves.ToDictionary(save => save.SaveName, save => PiecesOf(save.GetLocationSaveData()));
            // FindLost gives up what it reports, so a lost scene is listed once, at the step after
            // which it was missing.
            lost.AddRange(player._memory.FindLost(saves).Select(scene => $"Seed {seed}, step {step} ({deed}): {scene}"));
        }

        return lost;
    }

    public void Dispose()
    {
        // The game goes first, while the folder it works in is still there.
        _game.Dispose();
        _yard.Dispose();
    }

    private static Piece[] PiecesOf(LocationSaveData save) =>
    [
        .. save.InteractableObjectsSaveDatas.Where(saved => Array.Exists(Kinds, kind => kind.ID == saved.ResourceID))
            .Select(saved => PieceOf(saved.ResourceID, new Pose(saved.Position, saved.Rotation))),
    ];

    /// <summary>
    /// People walk about, so each runner gets the same blank place, both on screen and in a save.
    /// Where it stands then makes no difference.
    /// </summary>
    private static Piece PieceOf(string? kind, Pose place) => new(kind, kind == CharactersContent.Runner.ID ? default : place);

    private string DoSomething()
    {
        // Repeats set the odds. With 13 entries here and 16 below, a spawn has 6 chances in 29 and
        // a build has one.
        Action[] work = [Spawn, Spawn, Spawn, Spawn, Spawn, Spawn, Build, Delete, Throw, Throw, Throw, Throw, Drive];
        Action[] others =
        [
            LookAround, LookAround, Clear, Save, Save, Load, Load, Load, Load, LoadAgain, LoadAgain, LoseFocus, LoseFocus, Close, BeKilled,
            TryAMonster,
        ];
        Action deed = Pick([.. work, .. others]);
        // Delegates are equal when target and method are, so Contains finds the deed although it
        // was made separately. Earlier work stays noted until the memory resets it on a save, a
        // load or a leave.
        _memory.HasWork |= work.Contains(deed);
        deed();
        // The name goes into the report, so renaming a deed changes the messages.
        return deed.Method.Name;
    }

    private T Pick<T>(IReadOnlyList<T> choices) => choices[_random.Next(choices.Count)];

    private Vector3 PickSpot() => _game.PlayerPosition + new Vector3(_random.Next(-10, 10), 0f, _random.Next(-10, 10));

    private void Spawn()
    {
        _game.Choose(Pick(Kinds), PickSpot());
        _game.PressAndSpawn();
        _game.Run(1f);
    }

    private void Build()
    {
        _game.Overview(PickSpot());
        // The spawner is put away before the builder is activated, and the half second comes
        // before the key that builds.
        _game.Tool<SandboxSpawnerTool>().Deactivate();
        SandboxBuilderTool builder = _game.Tool<SandboxBuilderTool>();
        builder.ActivateBuilding();
        builder.GetToolByType<BuildTool>()!.InjectBuildEntity(Fixtures.Barrier);
        _game.Run(0.5f);
        _game.Press(Key.F);
        builder.DeactivateBuilding();
    }

    private void Delete()
    {
        if (Things is not { Count: > 0 } things)
            return;

        // Nothing is spawned here, as X is pressed in place of the spawn key. The choice serves to
        // aim at the middle of the thing.
        _game.Choose(Clutter.Anvil, Pick(things).Bounds.Center);
        _game.Press(Key.X);
        _game.RunFrames();
    }

    private void Throw()
    {
        // Only things with a rigidbody are kept, which is what allows the null-forgiving access
        // below.
        if (Things.FindAll(thing => thing.Rigidbody is not null) is not { Count: > 0 } things)
            return;

        Pick(things).Rigidbody!.Velocity = new Vector3(_random.Next(-6, 6), 4f, _random.Next(-6, 6));
        // The throw gets three seconds to play out, so that the next Sight is less likely to catch
        // things in flight.
        _game.Run(3f);
    }

    private void Drive()
    {
        if (Things.OfType<Vehicle>().ToList() is not { Count: > 0 } vehicles)
            return;

        if (_game.Sandbox.IsActive)
            _game.Press(Key.Tab);
        _game.Run(1f);
        Pose beside = Pick(vehicles).DriverSetup.ExitPoint.Pose;
        _game.Player.RagdollAnimator.Teleport(beside.Position, beside.Rotation);
        _game.Run(0.7f);
        _game.Press(Key.G);
        _game.Run(0.5f);
        _game.Hold(Key.W, seconds: 2f);
        _game.Press(Key.F);
        _game.Run(2f);
    }

    private void LookAround() => _game.Run(20f);

    private void Clear()
    {
        _game.Press(Key.F8);
        // The yard is empty now, but scenes saved or left earlier are still counted on.
        _memory.StartAfresh();
    }

    private void Save()
    {
        // With three names for many saves, names are soon used again, and the memory then expects
        // the new scene in place of the old.
        string name = Pick(["Yard", "Tower", "Hall"]);
        Assert.True(_game.Service<SceneHandler>().MakeSave(name).IsSaved);
        _memory.Save(name, Sight);
    }

    private void LoseFocus()
    {
        // The scene is recorded before the focus goes, and from then on some save has to hold it.
        _memory.Leave(Sight);
        Host.SetFocus(false);
        Host.SetFocus(true);
    }

    private void Load() => Load(PickSave());

    /// <summary>
    /// Without a source, or when its save is gone, Find gives null and the location is entered
    /// without a save.
    /// </summary>
    private void LoadAgain() => Load(Saves.Find(save => save.SaveName == _memory.Source));

    private void Load(LocationSaveFile? save)
    {
        // Leave comes before Enter, which resets the source and the seen scene that Leave compares
        // with. The name tells it whether the player goes back to the same save and so gives up
        // what was made of it.
        _memory.Leave(Sight, next: save?.SaveName);
        Enter(save);
    }

    private void Close()
    {
        _memory.Leave(Sight);
        _game.Dispose();
        Start();
    }

    /// <summary>The game has no time to write anything.</summary>
    private void BeKilled()
    {
        // This must come before Dispose. The memory is not told of a leave, so unsaved work is not
        // expected back, but every earlier scene still is.
        _game.Service<SceneHandler>().IsEnabled = false;
        _game.Dispose();
        Start();
    }

    /// <summary>As "Play now" does, which opens the location afresh.</summary>
    private void TryAMonster()
    {
        _memory.Leave(Sight);
        // Leave comes first, because this forgets the scene being built on.
        _memory.StartAfresh();
        _game.Service<GameScenesService>().LoadSceneByID(Location.ID, skipsAd: true);
        _game.WaitUntilPlayable();
        // The citizen is not among Kinds, so it never shows up in Sight.
        _game.Finish(_game.Service<EntityFactory>().CreateEntity(CharactersContent.Citizen, PickSpot(), Quaternion.Identity));
    }

    private void Start()
    {
        // The same folder is passed each time, which is how a new game finds the saves of the
        // last. PickSave asks the game's services, so the game has to be there first.
        _game = PlayedGame.Start(dataFolder: _yard.DataFolder, seed: _seed);
        Enter(PickSave());
    }

    /// <summary>A location that has a save opens only from one.</summary>
    private LocationSaveFile? PickSave() => Saves is { Count: > 0 } saves ? Pick(saves) : null;

    private void Enter(LocationSaveFile? file)
    {
        // Without a save the memory stays at this empty start. With one, it learns what the file
        // holds before the game opens it, so a faulty restore cannot pass for the expected scene.
        _memory.StartAfresh();
        LocationSaveData? save = file?.GetLocationSaveData();
        if (save is not null)
            _memory.Load(file!.SaveName, PiecesOf(save));

        _game.Enter(Location, save);
        _game.WaitUntilPlayable();
    }
}
