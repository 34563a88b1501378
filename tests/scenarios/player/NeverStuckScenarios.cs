/*
 * Puts the player into many kinds of body and vehicle, lets something bad happen, and checks that
 * they end up with a body that moves or with the death notice. The theory runs through Hosts, Fate
 * and Moment: a host entry gives the player something to control, Suffer applies the fate and
 * checks the outcome, and StartAfresh respawns and empties the world for the next round. The facts
 * cover single cases such as saving, respawning beside a parked vehicle and keys held across a
 * change of control. The helpers share one game and act on whatever it reports as Controlled, so
 * their order matters.
 */
namespace Tarnwick.Scenarios;

using CodeBase.Gameplay.Crafts;
using CodeBase.Gameplay.Entities._Base;
using CodeBase.Gameplay.Entities.Beings;
using CodeBase.Gameplay.Entities.Props;
using CodeBase.Gameplay.Sandbox;
using CodeBase.Infrastructure.Factories;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Data.Characters;
using Tarnwick.Data.Crafts;
using Tarnwick.Data.Creatures;
using Tarnwick.Data.Props;
using Tarnwick.Data.Vehicles;
using Tarnwick.Data.Vehicles.Armour;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Physics;
using static SandboxMoves;
using Toast = Tarnwick.Toolkit.UI.Toast;

/// <summary>Whatever the player is in, whatever happens to it and whenever, they are left with a body that answers or a respawn.</summary>
public sealed class NeverStuckScenarios : IDisposable
{
    private const string DeathNotice = "You are dead";

    /// <summary>
    /// Each action starts from the player's own body in a cleared world and must leave the player
    /// in control of the named thing. "own body" does nothing because StartIn and StartAfresh
    /// already end there.
    /// </summary>
    private static readonly Dictionary<string, Action<NeverStuckScenarios>> Hosts = new()
    {
        ["own body"] = _ => { },
        ["another's body"] = test => test.Borrow(CharactersContent.Chef),
        ["walking creature"] = test => test.Borrow(CreaturesContent.Gnasher),
        ["flying creature"] = test => test.Borrow(CreaturesContent.Kitewing),
        ["animal"] = test => test.Borrow(CreaturesContent.Mossback),
        ["ball"] = test => test.Borrow(Ball),
        ["car"] = test => test.Board(Cars.Sports),
        ["another's bike"] = test => test.BorrowDriverOf(Motorbikes.Scrambler),
        ["bike"] = test => test.Board(Motorbikes.Racer),
        ["helicopter"] = test => test.Board(FlyingContent.Helicopter),
        ["aeroplane"] = test => test.Board(FlyingContent.Plane),
        ["tank"] = test => test.Board(ArmourContent.BattleTank),
        ["cannon"] = test => test.Board(ArmourContent.FieldCannon),
        ["seat"] = test => test.Board(RocketChair.Entry),
        ["craft"] = test => test.BoardBuggy(),
    };

    /// <summary>
    /// xUnit builds a new instance for every test case, so each case has its own game, and Dispose
    /// ends it.
    /// </summary>
    private readonly PlayedGame _game = PlayedGame.StartIn();

    /// <summary>
    /// Plan decides which of these can happen to a given host at a given moment; the rest are
    /// skipped.
    /// </summary>
    private enum Fate { Dies, BleedsOut, Explodes, Vanishes, IsDeleted, IsCleared, LosesDriver, GetsAnotherDriver }

    /// <summary>
    /// Playing leaves the sandbox closed. Flying opens it before the fate strikes, and Frozen also
    /// presses Slash just before opening it.
    /// </summary>
    private enum Moment { Playing, Flying, Frozen }

    public static TheoryData<string> HostNames => [.. Hosts.Keys];

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// One case per host runs 8 fates times 3 moments, 24 rounds, in a single game. A round that
    /// leaves something behind would disturb the ones after it.
    /// </summary>
    [Theory]
    [MemberData(nameof(HostNames))]
    public void ThePlayerHasABodyThatAnswersOrARespawn(string host)
    {
        foreach (Fate fate in Enum.GetValues<Fate>())
        {
            foreach (Moment moment in Enum.GetValues<Moment>())
            {
                Hosts[host](this);
                // The test case is named after the host alone, so the failure is caught and
                // reported with its fate and moment.
                if (Record.Exception(() => Suffer(fate, moment)) is { } failure)
                    Assert.Fail($"{fate}, {moment}: {failure}");

                StartAfresh();
            }
        }
    }

    [Scenario("player-never-stuck")]
    public void CrashesDuringAFlightBleedingToDeathAndTheEdgeOfTheWorldShowTheWayOn()
    {
        Board(Motorbikes.Racer);
        var bike = (Bike)_game.Controlled!;
        var wall = new SceneObject("Wall") { Layer = Layers.Wall };
        // The wall is centred 30 ahead of Spot and the key is let go just past 24, so the bike
        // coasts the rest of the way and hits it after Tab has opened the sandbox.
        wall.Add(new BoxCollider { Center = Spot + Vector3.Forward * 30f, Size = new Vector3(20f, 8f, 1f) });
        _game.KeyDown(Key.W);
        _game.RunUntil(() => bike.Root.Position.Z > Spot.Z + 24f);
        _game.KeyUp(Key.W);
        _game.Press(Key.Tab);
        // Proves that the crash has not happened yet; otherwise the test would not cover a crash
        // during the flight.
        Assert.True(bike.HasDriver);
        _game.RunUntil(() => !bike.HasDriver);
        _game.Run(1f);
        // Back in play the player must control their own body and not the bike that threw them.
        SwitchMode();
        _game.Picture("thrown-off");
        Assert.Same(_game.Player, _game.Controlled);
        wall.Destroy();
        StartAfresh();

        Board(Cars.Sports);
        Suffer(Fate.Explodes, Moment.Flying);
        _game.Picture("exploded");
        StartAfresh();

        // Nothing kills the player directly here: the lost arm has to bleed them to death, hence
        // the longer wait of 20 seconds.
        _game.Player.RagdollAnimator.Bone(HumanBone.RightUpperArm)!.Require<LimbPart>().Detach(DetachType.Cut);
        _game.WaitFor(DeathNotice, seconds: 20f);
        _game.Picture("bled-out");
        StartAfresh();

        _game.Player.RagdollAnimator.Teleport(Vector3.Forward * 2000f, Quaternion.Identity);
        _game.WaitFor(DeathNotice);
        _game.Picture("off-the-edge");
        StartAfresh();

        // The edge must also count for a borrowed thing: the ball is moved out while the player's
        // own body stays behind.
        Borrow(Ball);
        ((InteractableObject)_game.Controlled!).Rigidbody!.Position = Vector3.Forward * 2000f;
        _game.WaitFor(DeathNotice);
        StartAfresh();
    }

    [Fact]
    public void APlayerWhoLeavesSomebodyThatHoldsTheirBodyUpIsLetGo()
    {
        Borrow(CharactersContent.Chef);
        ((Humanoid)_game.Controlled!).GrabCharacter(_game.Player);
        _game.Run(0.5f);
        // Makes sure that the grip really holds before the player returns, or the release below
        // would prove nothing.
        Assert.True(_game.Player.IsGrabbed);
        _game.Press(Key.L);
        // Passes if the body can walk or the notice is up; being held in place would give neither.
        ExpectAnAnswerOrTheNotice();
        Assert.Same(_game.Player, _game.Controlled);
    }

    [Fact]
    public void APilotWhoIsKnockedOutGetsUpUnderTheAeroplaneAndWalksAway()
    {
        foreach (VehicleEntity kind in new[] { FlyingContent.Plane, FlyingContent.Jet })
        {
            Board(kind);
            _game.Player.RagdollKnockout();
            // The key goes down while the pilot is still knocked out and stays down, so they have
            // to get up and cover 5 units from under the aircraft within 8 seconds.
            _game.KeyDown(Key.S);
            _game.RunUntil(() => _game.PlayerPosition.Z < Spot.Z - 5f, seconds: 8f);
            _game.KeyUp(Key.S);
            StartAfresh();
        }
    }

    [Fact]
    public void WhatThePlayerControlsOrHasLeftIsSavedAndTheirBodyNever()
    {
        Board(Cars.Sports);
        ExpectSavedWhilePlayingAndFlying(Cars.Sports);
        _game.Press(Key.F);
        _game.Run(0.5f);
        // The whole list is compared, so a record of the player's own body beside the car would
        // fail here.
        Assert.Equal([Cars.Sports.ID], Save());
        _game.Press(Key.F8);
        // Gives the clearing key two frames to take effect before the scene is searched.
        _game.RunFrames(2);
        Assert.Null(Scene.Find<Vehicle>());

        foreach (ResourceEntity kind in (ResourceEntity[])[CharactersContent.Chef, CreaturesContent.Gnasher])
        {
            Borrow(kind);
            ExpectSavedWhilePlayingAndFlying(kind);
            _game.Press(Key.L);
            Assert.Same(_game.Player, _game.Controlled);
            // The body just left is still saved, while the player's own, now controlled, is not.
            Assert.Equal([kind.ID], Save());
            _game.Press(Key.F8);
            _game.RunFrames(2);
            // With everything else cleared, an empty save shows that the player's body is not
            // written even when it stands alone.
            Assert.Empty(Save());
        }

        // Saves once in play and once in the sandbox, then switches back so that the caller goes
        // on in play.
        void ExpectSavedWhilePlayingAndFlying(ResourceEntity kind)
        {
            Assert.Equal([kind.ID], Save());
            SwitchMode();
            Assert.Equal([kind.ID], Save());
            SwitchMode();
        }

        // Writes under one fixed name and reads that save back, so the result shows what reached
        // the file and not what the scene holds.
        IEnumerable<string?> Save()
        {
            Assert.True(_game.Service<SceneHandler>().MakeSave("Kept").IsSaved);
            return _game.ReadSave("Kept").InteractableObjectsSaveDatas.Select(record => record.ResourceID);
        }
    }

    [Fact]
    public void ARespawnAndALoadFindRoomBesideWhatStandsOnTheStart()
    {
        foreach (VehicleEntity kind in new[] { Cars.Van, Cars.Pickup, ArmourContent.BattleTank })
        {
            // Moves the player off the origin first, because the vehicle is spawned exactly there.
            _game.WalkTo(Spot / 2f);
            _game.Spawn(kind, Vector3.Zero);
            _game.Run(1f);
            Humanoid old = _game.Player;
            _game.Press(Key.Equals);
            // The respawn is over when control has passed to a different body; until then the old
            // one would be measured.
            _game.RunUntil(() => _game.Controlled != old);
            ExpectToStandBeside();

            _game.Service<SceneHandler>().MakeSave("Parked");
            _game.LoadSave("Parked");
            ExpectToStandBeside();
            // Clears the vehicle away so that the next kind has the start to itself.
            _game.Press(Key.F8);
        }

        void ExpectToStandBeside()
        {
            _game.Run(1f);
            Assert.False(_game.Player.RagdollAnimator.IsDown);
            // At least 0.9 from the origin means not inside the vehicle, at most 4 means still
            // near the start, and the height within 0.1 of zero rules out standing on its roof.
            Assert.InRange(_game.PlayerPosition.Horizontal.Length(), 0.9f, 4f);
            Assert.Equal(0f, _game.PlayerPosition.Y, 0.1f);
        }
    }

    [Fact]
    public void AKeyCountsFromGettingInAndEndsWithGettingOut()
    {
        Car car = _game.Spawn<Car>(Cars.Sports, Spot);
        _game.Board(car);
        _game.Press(Key.F);
        _game.Run(0.7f);
        // The player has got out with F, so W goes down on foot and is still held when G puts them
        // back in. The car must accelerate at once, without a second press.
        _game.KeyDown(Key.W);
        _game.Press(Key.G);
        Assert.Equal((car, 1f), (_game.Controlled, car.Acceleration));
        _game.KeyUp(Key.W);
        StartAfresh();

        Helicopter helicopter = _game.Spawn<Helicopter>(FlyingContent.Helicopter, Spot);
        _game.Board(helicopter);
        _game.KeyDown(Key.E);
        _game.KeyDown(Key.S);
        _game.Run(5f);
        SwitchMode();
        // The keys are let go while the sandbox is open. If the helicopter missed that, it would
        // still be driven by them after 12 seconds and exceed the speed limit of 3.
        _game.KeyUp(Key.E);
        _game.KeyUp(Key.S);
        _game.Run(12f);
        Assert.InRange(helicopter.Rigidbody!.Velocity.Length(), 0f, 3f);
    }

    /// <summary>
    /// A being is measured at the anchor of its ragdoll, which is what moves when it falls or is
    /// thrown; other things at half a unit above their root.
    /// </summary>
    private static Vector3 Middle(InteractableObject entity) =>
        entity is Being being ? being.RagdollAnimator.Anchor.Body.Position : entity.Root.Position + Vector3.Up * 0.5f;

    private void Suffer(Fate fate, Moment moment)
    {
        var place = (InteractableObject)_game.Controlled!;
        // For a boarded car, place is the car and self its driver; for a ball or a borrowed body
        // the two are the same object.
        InteractableObject self = (place as Vehicle)?.Driver ?? place;
        // Plan returns null where the fate does not apply, for example LosesDriver on foot, Dies
        // for a ball, or IsDeleted while playing. Leaving here, before any key is pressed, keeps
        // the world as the host entry left it. Its arms are tried in order, so a vehicle explodes
        // by itself and anything else gets a barrel beside it.
        if (Plan(fate, moment, place, self) is not { } befall)
            return;

        if (moment == Moment.Frozen)
            _game.Press(Key.Slash);

        if (moment != Moment.Playing)
            SwitchMode();

        // Taken before the fate strikes, so the check below can tell whether any of these things
        // was lost.
        List<InteractableObject> things = Scene.FindAll<InteractableObject>();
        befall();
        _game.Run(0.5f);
        if (moment != Moment.Playing)
            SwitchMode();

        // Whatever happened, play must be back at full speed; a freeze must not outlast the
        // sandbox.
        Assert.Equal((false, 1f), (_game.Sandbox.IsActive, Clock.Scale));
        // These fates must change nothing: the player keeps what they controlled and all that was
        // there survives. A new driver counts here only while the sandbox is open; in play he
        // takes the seat, and the next branch expects the player in their own body.
        if (fate is Fate.IsDeleted or Fate.IsCleared || (fate == Fate.GetsAnotherDriver && moment != Moment.Playing))
        {
            Assert.All(things, thing => Assert.True(thing.IsAlive()));
            Assert.Same(place, _game.Controlled);
        }
        else if (self.IsAlive() && !(fate == Fate.Explodes && _game.Controlled == place))
        {
            // A survivor is back in control of themselves, for instance the driver of a car that
            // vanished. An explosion is exempt when the player still controls the same place.
            Assert.Same(self, _game.Controlled);
        }

        if (fate is Fate.Dies or Fate.BleedsOut)
            Assert.True(_game.Sees(DeathNotice));

        ExpectAnAnswerOrTheNotice();
    }

    /// <summary>None where that cannot happen to such a thing.</summary>
    private Action? Plan(Fate fate, Moment moment, InteractableObject place, InteractableObject self) => (fate, place, self) switch
    {
        (Fate.Dies, _, Humanoid person) => person.Kill,
        (Fate.Dies, _, RagdollCreature creature) => () => creature._healthContainer.DecreaseHealthCount(int.MaxValue),
        (Fate.BleedsOut, _, Humanoid person) => person.SetRagdollDead,
        (Fate.Explodes, Vehicle vehicle, _) => vehicle.Explode,
        (Fate.Explodes, _, _) => () => _game.Spawn<ExplosiveBarrel>(Hazards.Barrel, Middle(place) + Vector3.Right).Explode(),
        (Fate.Vanishes, _, _) => () => place.DestroySelf(),
        (Fate.IsDeleted, _, _) when moment != Moment.Playing => () => Delete(self, place, _game.Player),
        (Fate.IsCleared, _, _) => () => _game.Press(Key.F8),
        (Fate.LosesDriver, Vehicle, Humanoid driver) => driver.RagdollKnockout,
        (Fate.GetsAnotherDriver, Vehicle vehicle, _) => () => Seat(vehicle),
        _ => null,
    };

    /// <summary>
    /// A vehicle has to pass twice: it must move, and its driver must be able to get out. The
    /// driver's body then goes through the same test as any other body.
    /// </summary>
    private void ExpectAnAnswerOrTheNotice()
    {
        if (_game.Controlled is Vehicle vehicle)
        {
            // A cannon or an exploded vehicle is not expected to move, but getting out of it is
            // still checked.
            if (vehicle is not (Cannon or { IsExploded: true }))
                ExpectToMove(vehicle, Key.W, Key.E);

            // Read before the key is pressed, while the driver is still in the vehicle.
            Humanoid? driver = vehicle.Driver;
            _game.Press(vehicle is Chair ? Key.B : Key.F);
            _game.Run(0.2f);
            Assert.Same(driver, _game.Controlled);
        }

        if (_game.Sees(DeathNotice))
            return;

        // Getting up takes the time of the first few keys, and one way may be barred by the vehicle.
        var body = (InteractableObject)_game.Controlled!;
        // Waits for rest so that leftover sliding or falling is not mistaken for an answer to a
        // key.
        _game.RunUntil(() => _game.Sees(DeathNotice) || IsAtRest(body), seconds: 30f);
        ExpectToMove(body, Key.S, Key.A, Key.D, Key.W);
    }

    /// <summary>
    /// Runs the game for 0.2 seconds itself, so each poll moves time on. A body that lies still but
    /// is down does not count as at rest.
    /// </summary>
    private bool IsAtRest(InteractableObject body)
    {
        Vector3 before = Middle(body);
        _game.Run(0.2f);
        return (Middle(body) - before).Length() < 0.05f && body is not Being { RagdollAnimator.IsDown: true };
    }

    /// <summary>
    /// One success is enough, and the search stops there. The list is doubled, so S, A, D, W gives
    /// up to eight tries of 0.8 seconds. Each try measures from where the last one ended and needs
    /// more than 0.5 of movement, or the death notice.
    /// </summary>
    private void ExpectToMove(InteractableObject thing, params Key[] ways) => Assert.Contains(ways.Concat(ways), key =>
    {
        Vector3 before = Middle(thing);
        _game.Hold(key, 0.8f);
        return _game.Sees(DeathNotice) || (Middle(thing) - before).Length() > 0.5f;
    });

    private void StartAfresh()
    {
        // Kept so that the wait below ends with the new body and not with the one being replaced.
        IInteractable? old = _game.Controlled;
        _game.Press(Key.Equals);
        _game.RunUntil(() => _game.Controlled != old && _game.Sees("Punch"));
        _game.Run(0.3f);
        Assert.Same(_game.Player, _game.Controlled);
        Assert.False(_game.Sees(DeathNotice));
        _game.Press(Key.F8);
        // The one object left is the player's body. Waiting for that count keeps leftovers out of
        // the next round.
        _game.RunUntil(() => Scene.FindAll<InteractableObject>().Count == 1);
    }

    /// <summary>
    /// Toggles the sandbox and fails if the mode has not changed within 0.6 seconds, so callers can
    /// rely on the switch being complete.
    /// </summary>
    private void SwitchMode()
    {
        bool wasFlying = _game.Sandbox.IsActive;
        _game.Press(Key.Tab);
        _game.Run(0.6f);
        Assert.NotEqual(wasFlying, _game.Sandbox.IsActive);
    }

    /// <summary>
    /// Tries to delete each target and expects a refusal each time. On foot the three targets are
    /// the same body, and three refusals are still required.
    /// </summary>
    private void Delete(params InteractableObject[] targets)
    {
        int refusals = 0;
        void Count(bool isGood) => refusals += isGood ? 0 : 1;

        Toast.Shown += Count;
        _game.Press(Key.Z);
        foreach (InteractableObject target in targets)
        {
            _game.Overview(Middle(target));
            _game.Press(Key.X);
        }

        // Toast.Shown is a static event, so the handler is removed again or it would go on
        // counting later toasts.
        Toast.Shown -= Count;
        Assert.Equal(targets.Length, refusals);
    }

    private void Borrow(ResourceEntity kind)
    {
        _game.TakeControlOf(_game.Spawn(kind, Spot));
        _game.Run(0.3f);
    }

    private void Board(VehicleEntity kind) => _game.Board(_game.Spawn<Vehicle>(kind, Spot));

    /// <summary>
    /// Goes from the built-in craft through a save record to the factory, since a craft is not
    /// spawned from a resource entry like the other hosts. It appears one unit above Spot.
    /// </summary>
    private void BoardBuggy()
    {
        VehicleCraftSaveFile buggy = _game.Service<FileManagementService>().CreateVehicleSaveFile(BuiltInCrafts.Buggy().ToRecord());
        _game.Board(_game.Finish(_game.Service<EntityFactory>().CreateVehicleCraft(buggy, Spot + Vector3.Up, Quaternion.Identity)));
    }

    /// <summary>
    /// Picks the seated stranger in the sandbox, not the vehicle, and checks that control lands on
    /// the vehicle they drive.
    /// </summary>
    private void BorrowDriverOf(VehicleEntity kind)
    {
        Vehicle vehicle = _game.Spawn<Vehicle>(kind, Spot);
        Seat(vehicle);
        _game.Overview(Middle(vehicle.Driver!));
        _game.Press(Key.V);
        _game.RunFrames(2);
        _game.Press(Key.G);
        Assert.Same(vehicle, _game.Controlled);
    }

    /// <summary>
    /// Also used on a vehicle the player is already driving, so the tool has to accept an occupied
    /// seat; a refusal fails the test. The stranger appears 30 units aside, clear of the things at
    /// Spot.
    /// </summary>
    private void Seat(Vehicle vehicle)
    {
        Humanoid stranger = _game.Spawn<Humanoid>(CharactersContent.Citizen, Spot + Vector3.Left * 30f);
        _game.Tool<SandboxSpawnerTool>().SpawnWithAI = false;
        Assert.True(_game.Finish(_game.Tool<SandboxSpawnerTool>().TryPutHumanoidInVehicle(stranger, vehicle)));
    }
}
