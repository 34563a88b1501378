/*
 * Crashes, shoots, blows up and overturns vehicles, and checks their parts, their drivers and who
 * has control afterwards. Launch puts a vehicle back at the start of the track with a given yaw
 * and speed, and the crash tests repeat it against a wall. The gunfire and rocket tests begin on
 * the shooting range instead, with a weapon made ready. Parts and people are often fetched before
 * the damage, since they may leave the vehicle's hierarchy. Each test has its own game, so damage
 * does not carry over.
 */
namespace Tarnwick.Scenarios.Driving;

using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Game.InteractiveSystem;
using Kestrow;
using Tarnwick.Data.Characters;
using Tarnwick.Data.Explosives;
using Tarnwick.Data.Vehicles;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Scenarios;
using Vehicle = CodeBase.Gameplay.Entities._Base.Vehicle;

public sealed class CrashScenarios
{
    [Scenario("cars-crash")]
    public void AWallDentsOneCarAndStripsItBitByBit()
    {
        using var game = PlayedGame.StartIn("Plane");
        // An undamaged car of the same model. It supplies the shape to compare with, and later
        // shows that one car's damage does not reach another.
        Car spare = game.Park<Car>(Cars.Taxi, new Vector3(0f, 0f, 30f));
        Car car = game.Park<Car>(Cars.Taxi);
        // Listed before the first crash, because torn-off parts lose their parent and would be
        // missing from a later search.
        List<DamageableObject> parts = car.GetAllInChildren<DamageableObject>();
        // The spread copies the positions into a new array, so a change to the spare's own mesh
        // would show up in the comparison below.
        Vector3[] whole = [.. Shell(spare).Positions];
        TestTrack.WallAt(6f);

        Crash(yaw: 90f, speed: 25f);
        game.Photograph("first", car, new Vector3(-4.6f, 2f, 4f), at: Vector3.Forward);
        // Vertices are paired by index, and the largest shift must lie between 0.15 and 0.8: a
        // visible dent, but not a torn mesh.
        Assert.InRange(Shell(car).Positions.Zip(whole, Vector3.Distance).Max(), 0.15f, 0.8f);
        Assert.Equal(whole, Shell(spare).Positions);
        Assert.NotSame(CarGlass.Whole, car.Transform.Find("Windscreen")!.Require<MeshVisual>().Material);

        // Launch sends the car along the X axis whatever its yaw, so the yaw decides which side
        // meets the wall: 90 is head-on and 0 is sideways.
        foreach (float yaw in new[] { 60f, 0f, 120f, 60f, 120f, 60f, 60f })
            Crash(yaw, speed: 25f);

        List<ParticleEmitter> effects = car.GetInChildren<CarVFX>()!.GetAllInChildren<ParticleEmitter>();
        Assert.Contains(effects, smoke => smoke is { PerSecond: > 0f, Count: > 3 });
        game.Photograph("last", car, new Vector3(4.6f, 2f, 4.6f));
        Assert.Contains(parts, part => part is PhysicalBumper { Transform.Parent: null });
        Assert.Contains(parts, part => part is PhysicalDoor { Detached: true });
        Assert.Contains(parts, part => part is DamageableGlass { IsShattered: true });

        // The wheels hold longest, and how many crashes they take depends on how the wreck happens to bounce.
        for (int more = 0; !parts.Exists(part => part is Wheel { WheelView.Parent: null }); more++)
        {
            // The check comes before the crash, so up to six more crashes are allowed and the test
            // fails on reaching the seventh.
            Assert.True(more < 6, "No wheel comes off.");
            Crash(yaw: 60f, speed: 25f);
        }

        car.DestroySelf();
        game.Run(0.2f);
        // The list still holds the parts that came off, so this covers loose bumpers and doors as
        // well as those on the car.
        Assert.DoesNotContain(parts, part => part.IsAlive());
        // Wheel visuals are counted across the whole scene, and what remains must be as many as
        // the spare has.
        Assert.Equal(spare.GetAllInChildren<Wheel>().Count, Scene.FindAll<MeshVisual>()
            .Count(view => view.Transform.Parent?.Name == "Wheel"));
        Assert.Single(Scene.FindNamed("Effects Holder")!.Transform.Children);

        void Crash(float yaw, float speed)
        {
            Launch(car, yaw, speed);
            game.Run(1f);
            // A launch without speed sets the car back at the start, away from the wall, and the
            // second after it lets the car settle before anything is measured or photographed.
            Launch(car, yaw, speed: 0f);
            game.Run(1f);
        }

        static Mesh Shell(Car owner) => owner.Transform.Find("Body")!.Require<MeshVisual>().Mesh!;
    }

    [Scenario("cars-mayhem")]
    public void ACarKnocksPeopleOverAndIsRightedWithT()
    {
        using var game = PlayedGame.StartIn("Plane");
        Car car = game.GetInto<Car>(Cars.Hatchback);
        Humanoid walker = game.Spawn<Humanoid>(CharactersContent.Citizen, TestTrack.Start + Vector3.Right * 22f);
        // Without this the walker could wander out of the car's path.
        walker.DeactivateAI();
        game.KeyDown(Key.W);
        game.RunUntil(() => walker.IsRagdollFalling, seconds: 6f);
        game.Run(0.25f);
        game.Picture("hit");
        game.KeyUp(Key.W);
        Assert.InRange(car.Rigidbody!.Velocity.X, 8f, 20f);

        // Several lie across the road: each used to be a ramp for any wheel that met them.
        for (int row = 0; row < 6; row++)
            game.Spawn<Humanoid>(CharactersContent.Citizen, TestTrack.Start + new Vector3(45f + row * 3f, 0f, row - 2.5f)).SetRagdollDead();

        game.KeyDown(Key.W);
        // Checked after every frame, because a wheel riding up on a body tilts the car only
        // briefly and a check at the end would miss it.
        for (float time = 0f; time < 4f; time += game.FrameLength)
        {
            game.RunFrames();
            Assert.InRange(Maths.Angle(car.Transform.Up, Vector3.Up), 0f, 15f);
        }

        game.KeyUp(Key.W);
        foreach (float roll in new[] { 180f, 90f, -90f })
        {
            car.Transform.SetPose(TestTrack.Start + new Vector3(0f, 1.6f, 20f), Quaternion.FromAngles(0f, 90f, roll));
            // A new pose leaves the old velocities in place, so they are cleared on the car and
            // its parts; otherwise the car would carry its speed into the fall.
            car.GetAllInChildren<Body>().ForEach(body => body.Velocity = body.AngularVelocity = Vector3.Zero);
            game.Run(2.2f);
            int presses = 0;
            // Upright means an up axis above 0.95, within about 18 degrees of vertical. No key is
            // pressed if the car already landed that way, and two presses are the most it may
            // need.
            for (; car.Transform.Up.Y <= 0.95f && presses < 2; presses++)
            {
                game.Press(Key.T);
                game.Run(2.5f);
            }

            Assert.True(car.Transform.Up.Y > 0.95f, $"From a roll of {roll}, {presses} presses left it at {car.Transform.Angles}.");
        }
    }

    [Scenario("cars-rocket")]
    public void ARocketBlowsACarUpOnceAndLeavesItBurnt()
    {
        using PlayedGame game = Shooting.StartOnTheRange();
        game.Ready<RangeWeapon>(ExplosivesContent.RocketLauncher);
        Car car = game.Spawn<Car>(Cars.Police, game.Ahead(18f), yaw: 70f);
        int explosions = 0;
        car.Exploded += _ => explosions++;
        game.Run(0.5f);

        game.FireAt(car.Transform.Position + Vector3.Up * 0.6f);
        game.RunUntil(() => car.IsExploded, seconds: 2f);
        game.Run(0.4f);
        game.Picture("blast");
        game.Run(4f);
        game.Picture("burnt");
        // The second call must not raise the event again, which is why the count is compared with
        // 1 afterwards.
        car.Explode();

        Assert.Equal((1, true), (explosions, car.DrivingBlocked));
        // Assert.Same compares references, so the body must carry the shared burnt material itself
        // and not a copy.
        Assert.All(car.Transform.Find("Body")!.Require<MeshVisual>().Materials, paint => Assert.Same(VehicleTemplate.Burnt, paint));
    }

    [Fact]
    public void GunfireShattersAWindowAndInTheEndBlowsTheCarUp()
    {
        using PlayedGame game = Shooting.StartOnTheRange();
        game.Ready<RangeWeapon>(Tarnwick.Data.Weapons.Firearms.Rifle);
        Car car = game.Spawn<Car>(Cars.Van, game.Ahead(10f));
        DamageableGlass windscreen = car.Transform.Find("Windscreen")!.Require<DamageableGlass>();
        game.Run(0.5f);

        // Four shots have to break the glass without blowing up the car, so both limits are tested
        // at once.
        for (int shot = 0; shot < 4; shot++)
        {
            game.FireAt(windscreen.Require<MeshVisual>().WorldBounds.Center);
            game.Run(0.3f);
        }

        Assert.Equal((true, false), (windscreen.IsShattered, car.IsExploded));

        // Stops at the explosion, and gives up after 20 bursts of a second so that a car that
        // never explodes fails the test instead of hanging it.
        for (int burst = 0; burst < 20 && !car.IsExploded; burst++)
        {
            game.FireAt(car.Transform.Position + Vector3.Up * 0.7f);
            game.Hold(MouseButton.Left, seconds: 1f);
        }

        Assert.True(car.IsExploded);
    }

    [Scenario("cars-dead-driver")]
    public void ADriverWhoDiesIsLaidDownBesideTheCar()
    {
        using var game = PlayedGame.StartIn("Plane");
        Car taxi = game.GetInto<Car>(Cars.Taxi);
        // Kept from before the death, since the person must still be found after leaving the seat.
        Humanoid driver = taxi.DriverData!.Humanoid;
        driver.Kill();
        game.Run(2f);
        game.Photograph("dead driver", taxi, new Vector3(-4.6f, 2.6f, 3f));
        // In the car's own axes a negative X is its left side. The range puts the body beside the
        // car, and the small Y puts it near the ground.
        Vector3 place = taxi.Transform.PointToLocal(driver.RagdollAnimator.Anchor.Body.Position);
        Assert.InRange(place.X, -3f, -1.1f);
        Assert.InRange(place.Y, 0f, 0.4f);
    }

    [Scenario("cars-seat")]
    public void TheSeatJumpsTurnsAndThrowsOnlyAnUnbeltedSitter()
    {
        using var game = PlayedGame.StartIn("Plane");
        Seat seat = game.GetInto<Seat>(RocketChair.Entry);
        Humanoid sitter = seat.DriverData!.Humanoid;
        game.Photograph("seated", seat, new Vector3(-2.4f, 1.3f, 2.6f));
        game.Press(Key.Space);
        game.RunUntil(() => seat.Transform.Position.Y > 1.5f, seconds: 1f);
        game.Run(2f);
        game.Hold(Key.D, seconds: 0.7f);
        game.Run(0.5f);
        Assert.InRange(seat.Transform.Angles.Y, 100f, 150f);

        TestTrack.WallAt(20f);
        // V switches the belt. It is fastened for this run into the wall and opened by the second
        // press, so the two runs differ in the belt and a change in their order would swap the
        // results.
        game.Press(Key.V);
        // Used with no speed just to return the seat to the start; W does the driving.
        Launch(seat, yaw: 90f, speed: 0f);
        game.Hold(Key.W, seconds: 1.5f);
        game.Picture("scooting");
        game.Hold(Key.W, seconds: 1.5f);
        Assert.True(seat.HasDriver && seat.Transform.Position.X > TestTrack.Start.X + 15f);

        game.Press(Key.V);
        Launch(seat, yaw: 90f, speed: 0f);
        game.KeyDown(Key.W);
        game.RunUntil(() => sitter.IsRagdollFalling, seconds: 4f);
        Assert.Same(sitter, game.Controlled);
        // W is still held here, so the zero shows that the seat no longer takes input from a
        // player who has been thrown off.
        Assert.Equal(Vector2.Zero, seat.MoveInput);
    }

    [Fact]
    public void AShotBurstsACastorAndAHailOfThemWrecksTheSeat()
    {
        using PlayedGame game = Shooting.StartOnTheRange();
        game.Ready<RangeWeapon>(Tarnwick.Data.Weapons.Firearms.Rifle);
        Seat seat = game.Spawn<Seat>(RocketChair.Entry, game.Ahead(4f));
        game.Run(0.5f);
        WheelCollider castor = seat.GetAllInChildren<WheelCollider>().MinBy(wheel => wheel.Transform.Position.Z)!;
        float radius = castor.Radius;

        // The exact comparison is meant: the radius keeps its value until the castor bursts, and
        // the loop ends at the first change.
        for (int shot = 0; shot < 6 && castor.Radius == radius; shot++)
        {
            game.FireAt(castor.Transform.Position);
            game.Run(0.5f);
        }

        // One burst halves the radius and leaves the seat whole.
        Assert.Equal((radius / 2f, false), (castor.Radius, seat.IsExploded));

        for (int shot = 0; shot < 200 && !seat.IsExploded; shot++)
        {
            game.FireAt(seat.Require<Body>().WorldCenterOfMass);
            game.Run(0.2f);
        }

        // Wrecking the seat has to disable its castors too, including one that had burst before.
        Assert.Equal((true, false), (seat.IsExploded, castor.IsEnabled));
        Assert.Null(seat.Transform.Find("Bottles"));
    }

    [Fact]
    public void TheSeatChangesHandsWithoutLosingAnyone()
    {
        using var game = PlayedGame.StartIn("Plane");
        Car car = game.GetInto<Car>(Cars.Van);
        Humanoid player = car.DriverData!.Humanoid;
        Humanoid other = game.Spawn<Humanoid>(CharactersContent.Citizen, TestTrack.Start + Vector3.Forward * 5f);
        game.Run(0.3f);

        // Other code lets the player out, and seats someone else in the same frame.
        car.OutDriver();
        car.Drive(new Core.Systems.InteractableSystem.DriverData(other));
        game.Run(0.3f);
        // The car has a driver again, but control must follow the person who got out and not the
        // car.
        Assert.Same(player, game.Controlled);
        Assert.Same(other, car.DriverData?.Humanoid);

        // Destroying the car must release the person in it instead of destroying them too.
        car.DestroySelf();
        game.Run(0.3f);
        Assert.True(other.IsAlive() && !other.IsDriving);
    }

    [Fact]
    public void ADriverWhoIsBlownUpFallsOutUnburntAndTakesThePlayerAlong()
    {
        using var game = PlayedGame.StartIn("Plane");
        Car car = game.GetInto<Car>(Cars.Sports);
        Humanoid driver = car.DriverData!.Humanoid;
        game.Hold(Key.W, seconds: 1f);

        car.Explode();
        game.Run(1f);

        Assert.False(car.HasDriver || game.Controlled == car);
        Assert.InRange(Vector3.Distance(PlayedGame.PositionOf(driver), car.Transform.Position), 0f, 30f);
        // The car's own visuals turn to the burnt material in an explosion; the driver's must be
        // left out of that.
        Assert.DoesNotContain(driver.GetAllInChildren<SurfaceVisual>(), skin => skin.Material == VehicleTemplate.Burnt);
    }

    [Fact]
    public void NoVehicleIsThrownByItsOwnExplosion()
    {
        using var game = PlayedGame.StartIn("Plane");
        foreach (ResourceEntity kind in game.Service<StaticDataService>().GetEntitiesByTag(ResourceTag.Vehicle))
        {
            Vehicle vehicle = game.Spawn<Vehicle>(kind, TestTrack.Start);
            game.Run(0.5f);
            vehicle.Explode();
            game.Run(0.2f);
            // A small movement of up to 4 is accepted, such as that from settling.
            Assert.InRange(vehicle.Require<Body>().Velocity.Length(), 0f, 4f);
            vehicle.DestroySelf();
            // Gives the destroyed vehicle time to leave before the next one is spawned in the same
            // place.
            game.RunFrames(2);
        }
    }

    [Fact]
    public void PartsThatAreGoneStayQuiet()
    {
        using var game = PlayedGame.StartIn("Plane");
        Car car = game.Park<Car>(Cars.Police);
        (CarLightbarParticles bar, PhysicalDoor door) = (car.GetInChildren<CarLightbarParticles>()!, car.GetInChildren<PhysicalDoor>()!);
        int tears = 0;
        // Counts detachments by tearing and no other kind.
        door.DetachSignal += (_, type) => tears += type == DetachType.Tear ? 1 : 0;
        bar.Switch();
        game.Run(0.2f);

        car.Explode();
        game.Run(0.2f);
        // These three calls reach parts that the explosion has already taken. They must not
        // restart the lights or the sound, give the bar a second body, or tear the door off again.
        bar.Switch();
        door.Open();
        door.Close();

        Assert.False(bar.IsOn || bar.Require<Engine.Audio.SoundSource>().IsPlaying);
        Assert.Single(bar.GetAll<Body>());
        Assert.Equal(1, tears);
    }

    /// <summary>
    /// Sets the pose first and then gives the vehicle and its parts one common velocity along the X
    /// axis, so that they start without pulling at each other. Kinematic bodies are skipped, as
    /// physics does not move them by velocity. The 0.05 of height keeps the wheels from starting
    /// inside the ground.
    /// </summary>
    private static void Launch(Component vehicle, float yaw, float speed)
    {
        vehicle.Transform.SetPose(TestTrack.Start + Vector3.Up * 0.05f, Quaternion.FromAngles(0f, yaw, 0f));
        foreach (Body body in vehicle.GetAllInChildren<Body>().Where(body => !body.IsKinematic))
            (body.Velocity, body.AngularVelocity) = (Vector3.Right * speed, Vector3.Zero);
    }
}
