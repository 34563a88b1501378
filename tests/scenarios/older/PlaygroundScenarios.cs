/*
 * Runs the playground's attractions and checks them through physics, scene state and the log. The
 * constructor starts listening to the log and waits for the loading window to go; Dispose stops
 * listening before it disposes the game. The tests share the _game and _logged fields, and
 * IsReported searches the collected lines for an attraction's event. Some tests act as the player
 * with keys, while others call the machines directly and just watch.
 */
namespace Tarnwick.Scenarios.Older;

using CodeBase.Infrastructure.Services;
using Game.InteractiveSystem;
using Tarnwick.Data.Older;
using Tarnwick.Data.Older.Characters;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Puppets;
using Tarnwick.Toolkit.Rails;

public sealed class PlaygroundScenarios : IDisposable
{
    /// <summary>
    /// Field initialisers run before the constructor body, so the game has already started when
    /// logging is hooked up. Lines written during that start are not in _logged.
    /// </summary>
    private readonly PlayedGame _game = PlayedGame.StartAt("older-playground");
    private readonly List<LogLine> _logged = [];

    public PlaygroundScenarios()
    {
        Log.Written += _logged.Add;
        _game.RunUntil(() => Scene.Find<Game.Older.UILoadingWindow>() is null, seconds: 5f);
    }

    public void Dispose()
    {
        // The delegate made here equals the one added, because both have the same list and method,
        // so the removal works. Without it, Log would keep this list alive and go on filling it
        // after the test.
        Log.Written -= _logged.Add;
        _game.Dispose();
    }

    [Scenario("older-crane")]
    public void TheCraneLiftsACrateAndSwingsItRound()
    {
        _game.Picture("arrival");
        ICharacter person = _game.OlderPerson;
        TowerCrane crane = Scene.Find<TowerCrane>()!;
        // The crate is reached through a component on it or below it, going up to the
        // InteractableObject that owns it.
        InteractableObject crate = Scene.Find<SimplePirceable>()!.GetInParents<InteractableObject>()!;
        person.RagdollCharacterController.Puppet.Teleport(Playground.Crane + Vector3.Back * 5f, Quaternion.Identity);
        _game.GetInto(crane.Require<InteractableObject>());
        Assert.True(IsReported("Crane"));

        _game.Hold(Key.Q, seconds: 1.2f);
        // The hook must report something within reach before G can take hold of it, so the test
        // waits for that instead of trusting the 1.2 seconds of lowering.
        _game.RunUntil(() => crane.Hook.HasObjectToGrab, seconds: 1f);
        _game.Press(Key.G);
        _game.Hold(Key.E, seconds: 1f);
        _game.Hold([Key.D, Key.W], seconds: 1.5f);
        _game.Picture("lifting");
        Vector3 load = crate.Root.Position - Playground.Crane;
        // The crate has IIndestructible while it hangs on the hook and must lose it after release,
        // which is checked again further down.
        Assert.True(crate.HasInteractive<IIndestructible>());
        // The load is measured from the crane's foot, so the bounds cover how far it was swung,
        // lifted and carried out. The message prints the actual place if one of them fails.
        Assert.True(load is { X: > 0.7f, Y: > 2.5f, Z: > 11.5f }, $"The load is at {load}.");

        _game.Press(Key.G);
        _game.Hold(Key.F, seconds: 0.1f);
        _game.Run(0.3f);
        Assert.False(crate.HasInteractive<IIndestructible>());
        Assert.Same(person, _game.OlderPerson);
        Assert.InRange(Vector3.Distance(person.TargetRoot.Position, crane.ExitPoint.Position), 0f, 1f);
        Assert.True(_game.Service<RuntimeLocationData>().GetSaveLocationData().IsEmpty, "No save holds the playground's own things.");
    }

    [Scenario("older-train")]
    public void ATrainFellsWhoeverIsOnTheLineAndBlowsUpCarByCar()
    {
        Locomotive engine = Scene.Find<Locomotive>()!;
        // A point beside the track's bend, at X 20. The train is then awaited at 17, just short of
        // it, and at 36, well past it.
        Vector3 crossing = new(20f, 0f, Trains.Radius);
        Body victim = _game.SpawnCharacter(OlderCharacters.Dummy, crossing).GetInChildren<Puppet>()!.Hips.Body;
        _game.Watch(new Vector3(30f, 4f, 20f), new Vector3(12f, 1.5f, Trains.Radius));
        _game.RunUntil(() => engine.Body.Position.X > 17f, seconds: 5f);
        _game.Picture("running");
        _game.RunUntil(() => engine.Body.Position.X > 36f, seconds: 5f);
        // The victim's body may have been destroyed by the hit, so IsAlive is asked first and the
        // position is read only if it still exists.
        Assert.True(!victim.IsAlive() || Vector3.Distance(victim.Position, crossing) > 2f);

        _game.Watch(new Vector3(30f, 9f, 58f), new Vector3(34f, 3f, 26f));
        engine.Require<TrainSegment>().ForceExplode();
        _game.Run(0.6f);
        _game.Picture("exploding");
        // The blast passes from car to car: 0.6 seconds after the engine goes, exactly two have
        // exploded, and 0.8 seconds later all have. Changing the delay between cars means changing
        // both waits.
        Assert.Equal(2, Scene.FindAll<TrainSegment>().Count(car => car.IsExploded));
        _game.Run(0.8f);
        Assert.All(Scene.FindAll<TrainSegment>(), car => Assert.True(car.IsExploded));
    }

    [Fact]
    public void TheTrainKeepsToTheBendUntilTheChargeGoesOffUnderIt()
    {
        Locomotive engine = Scene.Find<Locomotive>()!;
        _game.RunUntil(() => Vector3.Distance(engine.Body.Position, Playground.Charge) < 2f, seconds: 18f);
        // Checked before the charge is fired, to show that the train came round the bend with all
        // three wagons coupled.
        Assert.Equal(3, engine.Wagons.Count());
        Scene.Find<ImpactTool>()!.Require<DeviceSwitch>().Toggle();
        _game.RunFrames(3);
        Assert.True(engine.Require<TrainSegment>().IsExploded);
    }

    [Scenario("older-titan")]
    public void TheTitanGrowsAndStaysOnItsFeet()
    {
        _game.Watch(new Vector3(12f, 5f, -20f), new Vector3(24f, 4f, 0f));
        _game.Run(1.5f);
        _game.Picture("titan");
        Puppet titan = Scene.Find<TitanAttractionUsedAnalytics>()!._interactable.GetInChildren<Puppet>()!;
        Assert.InRange(titan.Hips.Body.Position.Y, 2f, 4f);
        _game.Watch(new Vector3(-12f, 7f, -10f), new Vector3(-14f, 0f, 8f));
        _game.Picture("machines");

        // Being near the titan must not report it. The event may appear only after a mind
        // controller is set, hence the check on both sides of that call.
        Assert.False(IsReported("Titan"));
        InteractableObject entity = titan.GetInParents<InteractableObject>()!;
        entity.GetInteractive<IMindController>()!.SetMindController(_game.OlderPerson);
        Assert.True(IsReported("Titan"));

        _game.OlderPlayer.BindInteractable(entity);
        _game.Press(Key.Space);
        _game.Press(Key.N);
        _game.Run(0.4f);
        Assert.True(_game.OlderPerson.IsBalanced && _game.OlderPerson.RagdollCharacterController.Motor.IsOnGround);
    }

    [Scenario("older-attractions")]
    public void TheAttractionsThrowThingsAboutAndThePortalLeadsToTown()
    {
        Body blown = _game.SpawnProp(OlderProps.Crate, Playground.Fan + Vector3.Up).Rigidbody!;
        _game.SpawnProp(OlderProps.Crate, Playground.Gears + new Vector3(1f, 1.5f, 0f));
        Scene.Find<AntitankGunUsedAnalytics>()!._interactable.GetInteractive<Game.WeaponSystem.IShootable>()!.Shot();
        // The dummy stands 4 behind the hammer's centre, in its path. Being more than 3 from there
        // within 3.5 seconds counts as struck.
        Vector3 inTheWay = Playground.Hammer + Vector3.Back * 4f;
        Body struck = _game.SpawnCharacter(OlderCharacters.Dummy, inTheWay).GetInChildren<Puppet>()!.Hips.Body;
        _game.RunUntil(() => blown.Position.Y > 4f, seconds: 2f);
        _game.RunUntil(() => Vector3.Distance(struck.Position, inTheWay) > 3f, seconds: 3.5f);
        Assert.All(["Ventilation", "RotatingHammer", "Gears", "AntitankGun"], name => Assert.True(IsReported(name), name));

        _game.LookAt(Playground.Portal + Vector3.Up * 1.5f);
        _game.Hold(Key.W, seconds: 1f);
        _game.Picture("portal");
        // The key stays down while the player passes through the portal and the next location
        // loads, and is let go after the wait below.
        _game.KeyDown(Key.W);
        LocationsService locations = _game.Service<LocationsService>();
        IFileManagementService files = _game.Service<IFileManagementService>();
        // The ID is read before leaving, because CurrentLocation changes on the way to town.
        string playground = locations.CurrentLocation!.ID;
        // Plants an autosave for the playground before the player leaves. Leaving writes a new
        // one, and the final check expects both to survive, with one of them listed as the earlier
        // autosave.
        files.CreateLocationSaveFile(new LocationSaveData
        {
            LocationResourceID = playground,
            IsAutosave = true,
            InteractableObjectsSaveDatas = [new InteractableObjectSaveData { ResourceID = OlderProps.Anvil.ID }],
        });
        // CurrentLocation can be null between two locations, so the null-conditional lets the
        // polling go on.
        _game.RunUntil(() => locations.CurrentLocation?.ID == OlderScenes.TownId, seconds: 12f);
        _game.KeyUp(Key.W);
        Assert.Equal(["AUTOSAVE", "Earlier autosave"], files.GetLocationSaveFiles(playground).Select(save => save.SaveName).Order());
    }

    /// <summary>
    /// Matches the end of the line, so a prefix added by the logger does no harm but text after the
    /// name would. The list is not cleared during a test, so an event stays reported once it has
    /// been seen.
    /// </summary>
    private bool IsReported(string attraction) =>
        _logged.Exists(line => line.Text.EndsWith($"Event sended {attraction}", StringComparison.Ordinal));
}
