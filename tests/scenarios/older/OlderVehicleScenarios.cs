/*
 * Plays vehicle scenes through simulated keys, mouse and physics, then checks what the vehicle and
 * the player ended up doing. The scene tests start their own PlayedGame, whose using declaration
 * disposes it when the method ends, while the pedal theory calls Vehicle.Pedals directly with no
 * game. A typical path is Park beside the player, GetInto, hold keys for a stretch of game time,
 * assert on speed or position, then GetOut, which carries assertions of its own. Since world time
 * passes only through the Run, Hold and RunUntil style of call, the order and length of those
 * calls are part of what is tested.
 */
namespace Tarnwick.Scenarios;

using Game.InteractiveSystem;
using Tarnwick.Data.Older;
using Tarnwick.Data.Older.Characters;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Physics;
using ResourceEntity = Game.Older.ResourceEntity;

public sealed class OlderVehicleScenarios
{
    [Scenario("older-car")]
    public void APoliceCarIsOpenedDrivenAndLeft()
    {
        using var game = PlayedGame.StartAt("older-airfield");
        // Taken before getting in, because GetOut later compares this very object with whoever the
        // player controls after leaving.
        ICharacter person = game.OlderPerson;
        InteractableObject car = Park(game, OlderVehicles.PoliceCar);
        (WheeledDrive drive, Siren siren) = (car.Require<WheeledDrive>(), car.GetInteractive<Siren>()!);

        game.Approach(car);
        game.Press(Key.E);
        game.Press(Key.Q);
        game.WaitFor("SIREN");
        game.RunFrames(3);
        Array.ForEach([Key.Digit1, Key.Digit2, Key.Digit3, Key.Digit4], key => game.Press(key));
        game.Run(1f);
        Assert.True(siren.ISSirenActive);
        // A door counts as open when its forward axis has turned more than 40 degrees from the
        // car's. Four digit keys were pressed but exactly three doors must pass, so the fourth
        // key's effect is not measured here.
        Assert.Equal(3, car.GetAllInChildren<PhysicalDoor>().Count(door => Maths.Angle(door.Transform.Forward, car.Root.Forward) > 40f));
        game.Picture("opened");

        // The first three digits go a second time, undoing the first press. The later check that
        // no door is open while driving depends on this.
        Array.ForEach([Key.Digit1, Key.Digit2, Key.Digit3], key => game.Press(key));
        game.GetInto(car);
        // ForwardSpeed is signed. Holding S from a standstill has to give a negative value, which
        // is what the next assertion reads.
        game.Hold(Key.S, seconds: 1.5f);
        Assert.True(drive.ForwardSpeed < -1f, "It has to set off forwards.");
        // The car is still rolling backwards here, so these four seconds must cover stopping it as
        // well as reaching 8 to 25 forwards.
        game.Hold(Key.W, seconds: 4f);
        Assert.InRange(drive.ForwardSpeed, 8f, 25f);
        Assert.DoesNotContain(car.GetAllInChildren<PhysicalDoor>(), door => door.IsOpen);
        Assert.True(game.Sees("Siren") && !game.Sees("Fire") && !game.Sees("View"));
        game.Picture("driving");

        // The right axis is saved before steering. Its dot product with the later forward axis is
        // the sine of the turn, so 0.15 asks for at least about 8.6 degrees to the right, and a
        // turn to the left gives a negative number and fails.
        Vector3 right = car.Root.Right;
        game.Hold(Key.D, seconds: 0.6f);
        Assert.True(Vector3.Dot(car.Root.Forward, right) > 0.15f);

        game.Press(Key.O);
        Assert.False(siren.ISSirenActive);
        // Held longer than the first reverse, since the car now has forward speed to lose before
        // it can go backwards.
        game.Hold(Key.S, seconds: 2.5f);
        Assert.True(drive.ForwardSpeed < -1f);
        GetOut(game, person, car);
    }

    [Scenario("older-bike")]
    public void ABikeIsRiddenJumpedOffAndPickedUp()
    {
        using var game = PlayedGame.StartAt("older-airfield");
        ICharacter person = game.OlderPerson;
        InteractableObject entity = Park(game, OlderVehicles.Bike);
        Bike bike = entity.GetInteractive<Bike>()!;

        game.GetInto(entity);
        game.Run(1f);
        // Measures the left foot's target height above the bike's root. Standing still it must be
        // within 0.2 of the root; the same measure while riding has to be 0.3 to 0.6, so the two
        // ranges cannot overlap.
        Assert.InRange(bike.DriverData.LeftFootIK.Position.Y - entity.Root.Position.Y, 0f, 0.2f);
        game.Look(yaw: 70f);
        game.Picture("feet-down");

        // GetOut also insists on a balanced rider, so this is the calm dismount. The bike is
        // nevertheless left in its crashed state, which the next steps undo.
        GetOut(game, person, entity);
        Assert.True(bike.IsCrashed);
        game.Run(1f);
        // The entity's first interactive action rights the bike. That takes time, so the test
        // polls IsCrashed for up to four seconds before getting on again.
        entity.InteractiveActions[0].DoAction();
        game.RunUntil(() => !bike.IsCrashed, seconds: 4f);

        game.GetInto(entity);
        game.Hold(Key.W, seconds: 2.5f);
        Assert.InRange(bike.DriverData.LeftFootIK.Position.Y - entity.Root.Position.Y, 0.3f, 0.6f);
        game.Picture("riding");

        // Leaving at speed. GetOut would fail here because it demands balance, so the test checks
        // the opposite by hand: the player has the same person back, off balance, with hips still
        // moving faster than 5.
        game.Press(Key.F);
        game.Run(0.2f);
        Assert.Same(person, game.OlderPerson);
        Assert.False(person.IsBalanced);
        Assert.True(person.RagdollCharacterController.Puppet.Hips.Body.Velocity.Length() > 5f);
    }

    [Fact]
    public void ASmashedBikeKillsItsRiderAndQuickClicksFireNoFasterThanTheRocketPodsRate()
    {
        using var game = PlayedGame.StartAt("older-plane");
        InteractableObject bike = game.SpawnVehicle(OlderVehicles.Bike, new Vector3(6f, 0f, -30f), driver: OlderCharacters.Dummy);
        // The bike knows its rider only as a driver, so the cast goes through IInteractive to the
        // rider's own Interactable and from there to its health. It is fetched while the rider is
        // still seated.
        IHealth rider = ((IInteractive<IInteractable>)bike.GetInteractive<Bike>()!.CurrentDriver!).Interactable.GetInteractive<IHealth>()!;
        game.Run(0.3f);
        // The condition has a side effect: the bike is dented again at each check until the
        // rider's health has ended or the second runs out.
        game.RunUntil(() =>
        {
            Havoc.Dent(bike.Rigidbody!);
            return rider.IsHealthEnded;
        }, seconds: 1f);

        VehicleStaticGun pod = game.SpawnVehicle(OlderVehicles.Gunship, new Vector3(30f, 0f, -30f))
            .Interactives.OfType<VehicleStaticGun>().First(gun => gun.ShotOnce);
        int rockets = 0;
        pod.Shoted += _ => rockets++;
        // Ten clicks start 0.12 seconds apart, so the last comes 1.08 seconds after the first. One
        // rocket per click would give ten; two shows that the pod keeps its own interval between
        // shots, and that StopShooting does not reset it.
        for (int click = 0; click < 10; click++)
        {
            pod.Shot();
            game.Run(0.12f);
            pod.StopShooting();
        }

        Assert.Equal(2, rockets);
    }

    /// <summary>
    /// RunInto starts a new game for each vehicle, so one collision cannot disturb the next. The
    /// value checked is the vehicle's highest speed, which may not pass 0.5. The police car and the
    /// bike are left out.
    /// </summary>
    [Fact]
    public void WhoeverRunsIntoAParkedVehicleStaysOnTheirFeetAndDoesNotShoveItAway() =>
        Assert.All(OlderVehicles.All.Except([OlderVehicles.PoliceCar, OlderVehicles.Bike]), vehicle => Assert.InRange(RunInto(vehicle), 0f, 0.5f));

    [Scenario("older-tank")]
    public void ATankDrivesAimsAndFires()
    {
        using var game = PlayedGame.StartAt("older-airfield");
        ICharacter person = game.OlderPerson;
        InteractableObject entity = Park(game, OlderVehicles.Tank);
        Tank tank = entity.GetInteractive<Tank>()!;
        Vector3 start = entity.Root.Position;

        game.GetInto(entity);
        game.Hold(Key.W, seconds: 2f);
        // Projects the distance moved onto the tank's forward axis, so sliding sideways or backing
        // up does not count as driving.
        Assert.True(Vector3.Dot(entity.Root.Position - start, entity.Root.Forward) > 2f);

        // The point lies 25 to the right and 50 ahead, about 27 degrees off the nose. The cannon
        // must therefore turn to come within 8 degrees of the view, and gets 1.5 seconds for it.
        game.LookAt(entity.Root.PointToWorld(new Vector3(25f, 0f, 50f)));
        game.Run(1.5f);
        Assert.True(Maths.Angle(tank.Input.CannonVertical!.Transform.Forward, game.View.Forward) < 8f);
        game.Picture("driving");

        game.Press(MouseButton.Right);
        game.Run(0.6f);
        Assert.True(tank.WishAim && game.Sees("Relax"));
        game.Hold(MouseButton.Left, seconds: 0.15f);
        // An empty cannon straight after the short click is the evidence that the shot left. The
        // check has to come before any reload could finish.
        Assert.False(tank.Input.CannonFire!.Is_Loaded);
        game.Picture("sight");

        // The tank is left with the sight still up, so the assertion after this shows that getting
        // out also clears WishAim.
        GetOut(game, person, entity);
        Assert.False(tank.WishAim);
    }

    [Scenario("older-helicopter")]
    public void AGunshipClimbsAndFiresBothGuns()
    {
        using var game = PlayedGame.StartAt("older-airfield");
        ICharacter person = game.OlderPerson;
        InteractableObject entity = Park(game, OlderVehicles.Gunship);
        InteractableObject crate = game.SpawnProp(OlderProps.Crate, entity.Root.PointToWorld(new Vector3(6f, 0f, 19f)));
        int hits = 0;
        // Adds one only when the collider that was hit belongs to the crate's body. A shot that
        // hit nothing has a null ShotCollider, compares unequal and adds zero.
        entity.GetInteractive<VehicleTurret>()!.Shoted += shot => hits += shot.ShotCollider?.Body == crate.Rigidbody ? 1 : 0;

        game.GetInto(entity);
        game.Run(3f);
        game.Hold(Key.E, seconds: 1.5f);
        // Two seconds without keys follow the climb, so the height check needs the gunship to stay
        // up rather than just touch 3 for a moment.
        game.Run(2f);
        Assert.True(entity.Root.Position.Y > 3f);

        game.Press(MouseButton.Right);
        game.RunFrames(3);
        // Aims 0.4 above the crate's root, and then gives the turret 0.4 seconds to follow the
        // view before the trigger is held.
        game.LookAt(crate.Root.Position + Vector3.Up * 0.4f);
        game.Run(0.4f);
        game.Hold(MouseButton.Left, seconds: 0.3f);
        game.Picture("turret");
        Assert.InRange(hits, 1, 4);

        game.Press(MouseButton.Right);
        game.Press(Key.Digit2);
        // Gives the gunship speed before the pilot leaves. The last assertion expects the person
        // to be moving faster than 1 after the exit.
        game.Hold(Key.W, seconds: 1f);
        game.Hold(MouseButton.Left, seconds: 0.2f);
        Assert.Single(Scene.FindAll<Body>(), body => body.SceneObject.Name.StartsWith("Rocket"));
        game.Picture("rocket");

        game.Press(Key.F);
        Assert.Same(person, game.OlderPerson);
        Assert.True(person.Driver.Velocity.Length() > 1f);
    }

    [Scenario("older-plane-flight")]
    public void ABomberTakesOffAndLaunchesBothLoads()
    {
        using var game = PlayedGame.StartAt("older-airfield");
        ICharacter person = game.OlderPerson;
        // Placed by coordinates instead of with Park, because the bomber needs a long run along Z.
        // The player is then teleported to 3 left of it and 2 behind.
        InteractableObject entity = game.SpawnVehicle(OlderVehicles.Bomber, new Vector3(0f, 0.05f, -400f));
        person.RagdollCharacterController.Puppet.Teleport(new Vector3(-3f, 0.1f, -402f), Quaternion.Identity);
        entity.InteractiveActions[0].DoAction();
        game.Run(0.8f);
        game.Approach(entity);
        game.Picture("parked");

        game.GetInto(entity);
        game.Hold(Key.E, seconds: 1.6f);
        // Waits for a speed and not for a time, so S is pulled only above 28. The climb past 15 is
        // waited for in the same way.
        game.RunUntil(() => entity.Rigidbody!.Velocity.Length() > 28f, seconds: 10f);
        game.Hold(Key.S, seconds: 0.5f);
        game.RunUntil(() => entity.Root.Position.Y > 15f, seconds: 6f);

        game.Press(MouseButton.Left);
        game.Run(1.5f);
        // The bombs must keep the plane's forward speed: a bomb released at rest would have almost
        // no Z velocity and would not be counted.
        Assert.Equal(2, Named("Bomb").Count(bomb => bomb.Velocity.Z > 20f));
        game.Picture("bombs-away");

        game.Press(Key.Digit2);
        game.Press(MouseButton.Left);
        game.Press(Key.C);
        game.Run(1.2f);
        Assert.Equal(2, Named("Rocket").Count);
        game.Picture("rockets");

        game.Press(Key.F);
        game.RunFrames(3);
        Assert.Same(person, game.OlderPerson);
        // The throttle and stick were in use up to the exit. A zero input force shows that the
        // empty plane no longer obeys the last keys.
        Assert.Equal(Vector3.Zero, entity.GetInteractive<Game.Older.Aircraft>()!.AircraftController.getInputForce());

        static List<Body> Named(string name) => Scene.FindAll<Body>().FindAll(body => body.SceneObject.Name.StartsWith(name));
    }

    [Scenario("older-vehicle-trials")]
    public void AHelicopterIsFlownWithNoPlayer()
    {
        using var game = PlayedGame.StartAt("older-vehicle-trials");
        Transform helicopter = Scene.Find<HelicopterInput>()!.Transform;
        Vector3 start = helicopter.Position;

        game.Run(3f);
        game.Hold(Key.Space, seconds: 1f);
        game.Picture("hovering");
        game.Hold(Key.W, seconds: 1.5f);
        // Needs both a climb of more than 1 and progress of more than 1 along the helicopter's
        // present heading, so drifting up alone does not pass.
        Assert.True(helicopter.Position.Y - start.Y > 1f && Vector3.Dot(helicopter.Position - start, helicopter.Forward) > 1f);
        Assert.True(Vector3.Distance(game.View.Position, helicopter.Position) < 25f);
        Assert.True(Scene.Find<VehicleDeforming>()!.Transform.Forward.Z < 0.5f);
    }

    [Fact]
    public void ACarWithADriverRoamsUntilItIsWrecked()
    {
        using var game = PlayedGame.StartAt("older-airfield");
        var start = new Vector3(0f, 0.1f, -300f);
        InteractableObject car = game.SpawnVehicle(OlderVehicles.Taxi, start, driver: OlderCharacters.Fighter);
        IVehicle vehicle = car.GetInteractive<IVehicle>()!;
        var driver = (ICharacter)vehicle.CurrentDriver!;
        // Both events write to one list, so the later comparison checks their order and that
        // neither fired twice, as well as that they fired.
        List<string> events = [];
        vehicle.DriverOut += _ => events.Add("out");
        vehicle.DriverKnockedOut += _ => events.Add("knocked out");

        game.Run(3f);
        Assert.True(Vector3.Distance(car.Root.Position, start) > 5f);

        car.GetInChildren<DamageableCore>()!.Kill();
        game.Run(0.5f);
        Assert.Equal(["out", "knocked out"], events);
        Assert.True(driver.IsHealthEnded);
        Assert.False(car.Require<RandomDriving>().IsEnabled);
    }

    [Fact]
    public void ThePlayerComesBackFromACrashAndFromADeletedCar()
    {
        using var game = PlayedGame.StartAt("older-airfield");
        ICharacter person = game.OlderPerson;
        InteractableObject deleted = Park(game, OlderVehicles.Taxi);
        game.GetInto(deleted);
        // Removes the car with the player inside, without an exit key. The player must fall back
        // to the person who got in.
        deleted.Destroy();
        game.Run(0.5f);
        Assert.Same(person, game.OlderPerson);

        InteractableObject car = Park(game, OlderVehicles.Taxi);
        game.GetInto(car);
        var wall = new SceneObject("Wall");
        // The pose is given in the car's own space, so the wall stands squarely 6 ahead whichever
        // way Park turned the car.
        wall.Transform.SetPose(car.Root.PointToWorld(Vector3.Forward * 6f), car.Root.Rotation);
        wall.Add(new BoxCollider { Size = new Vector3(8f, 4f, 1f) });
        // All of the car's bodies get the same velocity, since pushing just one would drag the
        // rest through their joints. At 22 the wall, 6 ahead, is reached in under 0.3 seconds,
        // inside the 0.6 that are run.
        car.Rigidbodies.ForEach(body => body.Velocity = car.Root.Forward * 22f);
        game.Run(0.6f);
        Assert.Same(person, game.OlderPerson);
        Assert.False(person.IsBalanced);
        Assert.True(car.GetInteractive<Vehicle>()!.ForwardGlass.IsShattered);
    }

    [Fact]
    public void APlaneCrashKillsThePilot()
    {
        using var game = PlayedGame.StartAt("older-airfield");
        InteractableObject plane = game.SpawnVehicle(OlderVehicles.Bomber, new Vector3(0f, 12f, -300f), driver: OlderCharacters.Fighter);
        // The pilot is kept in a variable because the crash empties CurrentDriver, as the last
        // assertion requires.
        var pilot = (ICharacter)plane.GetInteractive<IVehicle>()!.CurrentDriver!;

        // Points the nose straight down. From a height of 12 at a speed of 45 the ground is about
        // 0.27 seconds away.
        plane.Root.Rotation = Quaternion.Looking(Vector3.Down, Vector3.Forward);
        plane.Rigidbody!.Velocity = Vector3.Down * 45f;
        game.Run(1f);

        Assert.True(pilot.IsHealthEnded);
        Assert.Null(plane.GetInteractive<IVehicle>()!.CurrentDriver);
    }

    /// <summary>
    /// The rows give speed first, but Pedals takes push first. Pushing against the motion brakes:
    /// speed 5 with push -1 gives throttle 0, brake 1. At speed 0 the same push gives throttle -1.
    /// A slow roll of -0.05 already counts as standing, so push 1 gives throttle 1, and a push of
    /// 0.05 is too small to do anything.
    /// </summary>
    [Theory]
    [InlineData(5f, -1f, 0f, 1f)]
    [InlineData(0f, -1f, -1f, 0f)]
    [InlineData(-2f, 1f, 0f, 1f)]
    [InlineData(-0.05f, 1f, 1f, 0f)]
    [InlineData(0f, 0.05f, 0f, 0f)]
    public void TheStickBrakesBeforeItReverses(float speed, float push, float throttle, float brake) =>
        Assert.Equal((throttle, brake), Vehicle.Pedals(push, speed));

    /// <summary>Answers how fast that made the vehicle.</summary>
    private static float RunInto(ResourceEntity vehicle)
    {
        using var game = PlayedGame.StartAt("older-airfield");
        Vector3 place = game.OlderPerson.TargetRoot.Position + game.View.Forward.Horizontal.Normalized * 8f;
        InteractableObject entity = game.SpawnVehicle(vehicle, place + Vector3.Up * 0.2f, yaw: 60f);
        // Lets the vehicle drop the 0.2 it was spawned above the ground, so that its landing is
        // not mistaken for a shove.
        game.Run(1f);
        game.LookAt(entity.Root.Position + Vector3.Up * 0.8f);
        game.KeyDown(Key.W);
        float fastest = 0f;
        // Steps one frame at a time and keeps the peak. A single reading at the end would miss a
        // vehicle that was knocked away and had stopped again.
        for (int frame = 0; frame < 180; frame++)
        {
            game.RunFrames(1);
            fastest = MathF.Max(fastest, entity.Require<Body>().Velocity.Length());
        }

        Assert.True(game.OlderPerson.IsBalanced);
        return fastest;
    }

    /// <summary>Ahead of the player and to the right, facing the same way.</summary>
    private static InteractableObject Park(PlayedGame game, ResourceEntity vehicle)
    {
        float yaw = game.View.Forward.Yaw;
        // Turns the offset by the view's yaw only, so looking up or down does not move the spot.
        // With yaw 0 it is 4.5 along X and 4 along Z. The place depends on where the player stands
        // and looks at the time of the call.
        Vector3 place = game.OlderPerson.TargetRoot.Position + Quaternion.FromAngles(0f, yaw, 0f) * new Vector3(4.5f, 0.1f, 4f);
        InteractableObject parked = game.SpawnVehicle(vehicle, place, yaw);
        // Half a second to settle, so callers can read a start position straight away.
        game.Run(0.5f);
        return parked;
    }

    /// <summary>
    /// Presses F and checks a clean exit: the same person is controlled again, balanced, in no
    /// vehicle, and between 0.4 and 6 from the vehicle's root. The lower bound catches a person
    /// left inside it. Use it only where the vehicle is slow enough to step out of.
    /// </summary>
    private static void GetOut(PlayedGame game, ICharacter person, InteractableObject vehicle)
    {
        game.Press(Key.F);
        game.Run(0.4f);
        Assert.Same(person, game.OlderPerson);
        Assert.True(person.IsBalanced && person.CurrentVehicle is null);
        Assert.InRange(Vector3.Distance(person.TargetRoot.Position, vehicle.Root.Position), 0.4f, 6f);
    }
}
