/*
 * Plays short stretches of a simulated game and checks how vehicles, their riders and a player on
 * foot behave. Each scenario starts its own PlayedGame and uses TestTrack to park a vehicle at
 * TestTrack.Start, seat the player in it or build an obstacle. Keys are then pressed, the game
 * runs for some seconds or until a condition holds, and the outcome is compared with a range,
 * often in the vehicle's own space. A key put down with KeyDown stays down through later steps
 * until KeyUp, so the order of steps matters. Parked vehicles face +X, which makes world Z their
 * sideways axis.
 */
namespace Tarnwick.Scenarios.Driving;

using CodeBase.Gameplay.Entities._Base;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Kestrow;
using Tarnwick.Data.Characters;
using Tarnwick.Data.Locations;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Props;
using Tarnwick.Data.Vehicles;
using Tarnwick.Data.Vehicles.Armour;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

public sealed class DrivingScenarios
{
    /// <summary>
    /// Yields two rows for each car, one per time step. The row carries the name rather than the
    /// entity, and the test finds the car again with Single, so two cars may not share a name.
    /// </summary>
    public static IEnumerable<object[]> EveryCarAtBothSteps =>
        Cars.All.SelectMany(car => new object[][] { [car.Name, 0.02f], [car.Name, 1f / 30f] });

    [Scenario("cars-showroom")]
    public void EveryVehicleStandsStillAndWhole()
    {
        using var game = PlayedGame.StartIn("Plane");
        foreach (VehicleEntity kind in Cars.All.Append(RocketChair.Entry))
        {
            Vehicle vehicle = game.Park<CodeBase.Gameplay.Entities._Base.Vehicle>(kind);
            game.Run(1f);
            // Park has already let the vehicle settle for half a second, so this allows 6 cm of
            // drift over a second and a half in all.
            Assert.InRange(Vector3.Distance(vehicle.Transform.Position, TestTrack.Start), 0f, 0.06f);
            Assert.All(vehicle.GetAllInChildren<DamageableObject>(), part => Assert.Equal(1f, part.HealthPercent));
            game.Photograph($"{kind.Name} front", vehicle, new Vector3(-4.6f, 2f, 5.2f));
            game.Photograph($"{kind.Name} rear", vehicle, new Vector3(4.6f, 2.4f, -5.2f));
            // The next vehicle is parked on the same spot, so this one has to be gone first; the
            // two frames let the removal take effect.
            vehicle.DestroySelf();
            game.RunFrames(2);
        }
    }

    [Fact]
    public void ThePickupTakesItsLoadAlong()
    {
        using var game = PlayedGame.StartIn("Plane");
        Car car = game.GetInto<Car>(Cars.Pickup);
        InteractableObject tyre = game.Spawn(Clutter.Tyre, car.Transform.PointToWorld(new Vector3(0f, 1.2f, -0.9f)));
        Vector3 bed = car.Transform.PointToWorld(new Vector3(0f, 1.2f, -1.8f));
        // The pickup stands at yaw 90, so a yaw of -90 turns the passenger to face the tailgate.
        // That is why a plain forward move later walks him towards the rear.
        Humanoid passenger = game.Spawn<Humanoid>(CharactersContent.Citizen, bed, yaw: -90f);
        game.Run(0.7f);
        game.Hold(Key.W, seconds: 2f);
        passenger.Movement.Jump();
        game.Run(1.2f);

        // Back against the tailgate.
        passenger.Movement.Move(Vector2.UnitY);
        game.Run(0.7f);

        Assert.False(passenger.IsRagdollFalling);
        // Proves that the car really drove off; without it the two checks on the load would also
        // pass for a car that never moved.
        Assert.InRange(Vector3.Distance(car.Transform.Position, TestTrack.Start), 10f, 100f);
        // Measured in the car's own space, where negative Z is behind its origin: the tyre began
        // at -0.9 and may slide, but not beyond -2.4.
        Assert.InRange(car.Transform.PointToLocal(tyre.Transform.Position).Z, -2.4f, 0f);
        Assert.InRange(car.Transform.PointToLocal(PlayedGame.PositionOf(passenger)).Z, -2.4f, 0f);
    }

    [Fact]
    public void WhoeverDiesOnAMovingTaxiLiesOnItsRoof()
    {
        using var game = PlayedGame.StartIn("Plane");
        Car car = game.GetInto<Car>(Cars.Taxi);
        Vector3 roof = car.Transform.PointToWorld(new Vector3(0.4f, 2f, 0.8f));
        Humanoid rider = game.Spawn<Humanoid>(CharactersContent.Builder, roof, yaw: 180f);
        game.Run(0.7f);
        // W is never released here, so the car is still accelerating when the rider dies and his
        // ragdoll has to keep up with it.
        game.KeyDown(Key.W);
        game.Run(2f);
        rider.Kill();
        game.Run(0.5f);
        // Height in the car's space tells the roof from the road: a body that had slid off would
        // lie near 0, well under 1.5.
        Assert.InRange(car.Transform.PointToLocal(rider.RagdollAnimator.Anchor.Body.Position).Y, 1.5f, 2.5f);
    }

    [Scenario("cars-driver")]
    public void ThePlayerGetsInDrivesDriftsAndGetsOut()
    {
        using var game = PlayedGame.StartIn("Plane");
        Car car = game.GetInto<Car>(Cars.Police);
        (Humanoid driver, CarController kit) = (car.DriverData!.Humanoid, car.Require<CarController>());
        // Hand and foot must be within 4 cm of the targets that the car's driver setup provides
        // for them.
        Assert.InRange(Gap(HumanBone.LeftHand, car.DriverSetup.LeftHandIKRoot!), 0f, 0.04f);
        Assert.InRange(Gap(HumanBone.RightFoot, car.DriverSetup.RightLegIKRoot!), 0f, 0.04f);
        Assert.Equal((true, false), (game.Sees("Siren"), game.Sees("Nitro")));
        car.OpenAllDoors();
        game.Run(1f);
        game.Photograph("seated", car, new Vector3(-3.6f, 1.4f, -0.9f), at: new Vector3(0f, 0.2f, 0.2f));
        Assert.InRange(car.Transform.Find("Left door")!.LocalAngles.Y, 50f, 65f);
        car.CloseAllDoors();
        game.RunUntil(() => car.GetAllInChildren<Game.InteractiveSystem.PhysicalDoor>().TrueForAll(door => !door.IsOpen), seconds: 3f);

        // C switches to the view from the driver's head and, pressed again below, back to the
        // outside view needed for the later pictures.
        game.Press(Key.C);
        game.Run(0.6f);
        Assert.InRange(Vector3.Distance(game.View.Position, driver.Animator.Bone(HumanBone.Head)!.Position), 0f, 0.35f);
        game.Picture("cockpit");
        game.Press(Key.C);
        game.Press(Key.O);

        Engine.Audio.SoundSource engine = car.GetInChildren<CarSFX>()!.EngineSources[1];
        // Read before W is held, as the later check wants the pitch to have more than doubled from
        // this value.
        float idle = engine.Pitch;
        game.Hold(Key.W, seconds: 3.5f);
        Assert.True(engine.Pitch > 2f * idle && kit.Lightbar!.IsOn);
        game.Picture("chase");

        game.KeyDown(Key.D);
        game.KeyDown(Key.Space);
        // Turning right with the handbrake on drives the angle negative, hence a threshold below
        // -25. The further 0.3 seconds give trails and smoke time to build up.
        game.RunUntil(() => kit.VelocityAngle < -25f, seconds: 1.5f);
        game.Run(0.3f);
        game.Picture("drift");
        Assert.NotEmpty(car.GetInChildren<CarVFX>()!.ActiveTrails);
        Assert.Contains(GroundDetection.Instance!.GetAllInChildren<ParticleEmitter>(), smoke => smoke.Count > 5);
        Assert.Contains(car.GetAllInChildren<Engine.Audio.SoundSource>(), tyres => tyres.Clip == CarSounds.Squeal && tyres.Volume > 0.4f);
        game.KeyUp(Key.D);
        // Only D has been released. Space is still down, so the handbrake brings the car to a
        // stop.
        game.RunUntil(() => kit.CurrentSpeed < 0.1f, seconds: 8f);
        game.Photograph("marks", car, new Vector3(-9f, 9f, -12f));

        game.Hold(Key.F, seconds: 0.2f);
        game.Run(0.5f);
        Assert.Same(driver, game.Controlled);
        // Space is still held at this point, so the handbrake must come off through the driver
        // leaving and not through a key being released.
        Assert.False(car.HandBrake || car.HasDriver || driver.IsRagdollFalling);
        // Negative X is the car's left, the side of the driver's door.
        Assert.InRange(car.Transform.PointToLocal(driver.Transform.Position).X, -2.2f, -1.1f);

        // Reads both positions at the moment of the call, so it gives the distance for the current
        // pose.
        float Gap(HumanBone bone, Transform target) => Vector3.Distance(driver.Animator.Bone(bone)!.Position, target.Position);
    }

    [Fact]
    public void ACarBrakesStraightInABendAndRollsToRestEvenOnASlope()
    {
        using var game = PlayedGame.StartIn("Plane");
        CarController kit = game.GetInto<Car>(Cars.Hatchback).Require<CarController>();
        game.KeyDown(Key.W);
        // 108 km/h is 30 m/s, while CurrentSpeed below is compared in m/s.
        game.RunUntil(() => kit.SpeedInHour > 108f, seconds: 15f);
        game.KeyUp(Key.W);
        game.KeyDown(Key.S);
        game.KeyDown(Key.D);
        // Stops early on a slide as well as on a low speed, so that a car that spins is caught at
        // its large angle by the next check instead of after it has straightened out.
        game.RunUntil(() => kit.CurrentSpeed < 5f || MathF.Abs(kit.VelocityAngle) > 30f, seconds: 4f);
        Assert.InRange(kit.VelocityAngle, -30f, 30f);
        game.KeyUp(Key.S);
        game.KeyUp(Key.D);

        // The player leaves while the car may still be rolling, and the empty car must then come
        // to rest by itself.
        game.Hold(Key.F, seconds: 0.2f);
        game.RunUntil(() => kit.CurrentSpeed < 0.01f, seconds: 10f);

        // Kept as an offset because Park adds TestTrack.Start itself, whereas Build takes a place
        // in the world and needs it added. Sixty metres along Z keeps the slope clear of the car
        // driven before.
        var hill = new Vector3(0f, 3f, 60f);
        TestTrack.Build(Shapes.Box(30f, 1f, 30f).Rotate(0f, 0f, 3f).Floor().At(TestTrack.Start + hill));
        Car parked = game.Park<Car>(Cars.Van, hill + Vector3.Up * 0.6f);
        game.Run(5f);
        // A sleeping body is one the physics has stopped moving, which is stricter than a low
        // speed: a van creeping down the 3 degree slope would stay awake.
        Assert.True(parked.Require<Body>().IsSleeping);
    }

    [Fact]
    public void ADriverWithAWallAtTheDoorGetsOutOnTheOtherSideAndWithTwoWallsBetweenThem()
    {
        using var game = PlayedGame.StartIn("Plane");
        Car car = game.GetInto<Car>(Cars.Taxi);
        // At yaw 90 the car's left points along world +Z, so a wall at +1.3 blocks the driver's
        // door and the exit is expected at positive local X.
        TestTrack.Build(Shapes.Box(10f, 3f, 0.3f).Wall().At(TestTrack.Start + new Vector3(0f, 1.5f, 1.3f)));
        game.Press(Key.F);
        game.Run(1f);
        Assert.InRange(car.Transform.PointToLocal(game.PlayerPosition).X, 1.2f, 2.2f);

        game.Press(Key.G);
        game.RunUntil(() => game.Controlled == car);
        game.Run(0.5f);
        // The first wall still stands, so both sides are now shut. The driver has to come out in
        // the lane between the walls, within 1 m of the car's centre line.
        TestTrack.Build(Shapes.Box(10f, 3f, 0.3f).Wall().At(TestTrack.Start + new Vector3(0f, 1.5f, -1.3f)));
        game.Press(Key.F);
        game.Run(1f);
        Assert.InRange(car.Transform.PointToLocal(game.PlayerPosition).X, -1f, 1f);
        // Ground level rules out an exit onto the roof, which the check on X alone would let
        // through.
        Assert.Equal(0f, game.PlayerPosition.Y, 0.1f);
    }

    [Fact]
    public void ADriverGetsOutBesideAVanThatLiesOnItsSideNotWithinIt()
    {
        using var game = PlayedGame.StartIn("Plane");
        Car van = game.GetInto<Car>(Cars.Van);
        van.Transform.SetPose(TestTrack.Start + Vector3.Up * 1.6f, Quaternion.FromAngles(0f, 90f, 90f));
        game.Run(2f);
        game.Press(Key.F);
        game.Run(1f);
        // Rolled by 90 degrees, the van has its own Y axis lying level. A negative Y is therefore
        // open ground beyond its underside, while a positive one could be inside the body.
        Assert.InRange(van.Transform.PointToLocal(game.PlayerPosition).Y, -2.5f, -0.5f);
    }

    [Fact]
    public void ARunnerNeitherClimbsShovesNorBreaksAParkedVehicleNorSticksToIt()
    {
        using var game = PlayedGame.StartIn("Plane");
        game.WaitForPlayer();

        // At a slant he slides along the helicopter to its tail rotor.
        (VehicleEntity, float)[] sides =
            [(Cars.Van, 90f), (FlyingContent.Helicopter, 90f), (FlyingContent.Helicopter, 135f), (ArmourContent.BattleTank, 90f)];
        foreach ((VehicleEntity kind, float yaw) in sides)
        {
            // Worked out afresh from where the player stands and looks, since the previous round
            // has moved him.
            Vector3 place = game.Ahead(7f);
            InteractableObject vehicle = game.Spawn(kind, place, game.View.Angles.Y + yaw);
            game.Run(3f);
            game.Hold([Key.W, Key.LeftShift], seconds: 4f);
            Vector3 halt = game.PlayerPosition;
            // Compared with the place of spawning, so the 25 cm cover both settling and any push
            // from the runner.
            Assert.InRange(Vector3.Distance(vehicle.Transform.Position, place), 0f, 0.25f);
            Assert.InRange(halt.Y, -0.1f, 0.2f);
            // The pattern matches just a helicopter with its tail rotor off, so for the van and
            // the tank this check passes without effect.
            Assert.False(vehicle is Helicopter { SubRotorController.Detached: true });

            game.Hold(Key.S, seconds: 1f);
            // Moving back at least 2 m in a second shows that the runner was not caught on the
            // hull.
            Assert.InRange(Vector3.Distance(game.PlayerPosition, halt), 2f, 5f);
            vehicle.DestroySelf();
        }
    }

    [Theory]
    [InlineData(0.02f)]
    [InlineData(1f / 30f)]
    public void AKerbDoesNotThrowACar(float step)
    {
        using var game = PlayedGame.StartIn("Town");
        // Physics step and frame length are set alike, so the loop below can add one step of time
        // for each frame it runs.
        Clock.Step = game.FrameLength = step;
        Car car = game.Spawn<Car>(Cars.Taxi, new Vector3(112f, 0f, 145f));
        foreach (float speed in new[] { 9f, 14f, 20f, 25f })
        {
            // Each speed begins from the same pose short of the kerb, whatever the run before did
            // to the car.
            car.Transform.SetPose(new Vector3(112f, 0.05f, 139f), Quaternion.FromAngles(0f, 180f, 0f));
            // Giving just the main body its speed would leave the other moving parts to drag on
            // it, so every non-kinematic body gets the same.
            foreach (Body part in car.GetAllInChildren<Body>().Where(part => !part.IsKinematic))
                (part.Velocity, part.AngularVelocity) = (Vector3.Back * speed, Vector3.Zero);

            // Lasts for 9 m of travel at any speed: one second at 9 m/s, 0.36 seconds or about 18
            // frames of 0.02 at 25 m/s. The tilt is checked on each frame, so a brief hop counts
            // too.
            for (float time = 0f; time < 9f / speed; time += step)
            {
                game.RunFrames();
                Assert.InRange(Maths.Angle(car.Transform.Up, Vector3.Up), 0f, 8f);
            }
        }
    }

    [Theory]
    [MemberData(nameof(EveryCarAtBothSteps))]
    public void EveryCarPassesItsDrivingTest(string name, float step)
    {
        using var game = PlayedGame.StartIn("Plane");
        Car car = game.GetInto<Car>(Cars.All.Single(kind => kind.Name == name));
        CarController kit = car.Require<CarController>();
        // Set after the player is seated, so getting in runs at the default rate and only the
        // driving uses the tested step.
        Clock.Step = game.FrameLength = step;

        float sprint = Seconds(Key.W, () => kit.SpeedInHour >= 100f);
        Assert.InRange(sprint, 2f, name == Cars.Sports.Name ? 5f : 15f);
        Assert.InRange(kit.CurrentGear, 2, 4);
        Assert.InRange(MathF.Abs(car.Transform.Position.Z - TestTrack.Start.Z), 0f, 2f);
        float stop = Seconds(Key.S, () => kit.CurrentSpeed < 1f);
        Assert.InRange(stop, 1f, 4f);
        if (kit.Engine.EnableBoost)
        {
            Place(TestTrack.Start, pitch: 0f, speed: 0f);
            game.KeyDown(Key.LeftAlt);
            // The boost must save at least 0.4 seconds over the plain sprint: a car that took 4.5
            // needs 4.1 or less. Both runs start from rest.
            Assert.InRange(Seconds(Key.W, () => kit.SpeedInHour >= 100f), 2f, sprint - 0.4f);
            game.KeyUp(Key.LeftAlt);
        }

        // The times of these two calls are not used. They take the car through reverse and leave
        // it going forward at 50 km/h for the bend.
        Seconds(Key.S, () => kit.VehicleDirection == -1 && kit.CurrentSpeed > 5f);
        Seconds(Key.W, () => kit.VehicleDirection == 1 && kit.SpeedInHour >= 50f);

        // A dent hands the centre of mass to the colliders, and the car must corner all the same.
        kit.RB.ResetCenterOfMass();
        (float lean, float turned) = (0f, 0f);
        game.KeyDown(Key.W);
        game.KeyDown(Key.A);
        for (float time = 0f; time < 3f; time += step)
        {
            game.RunFrames();
            (lean, turned) = (MathF.Max(lean, Maths.Angle(car.Transform.Up, Vector3.Up)), turned - kit.RB.AngularVelocity.Y * step);
        }

        game.KeyUp(Key.A);
        Assert.InRange(lean, 0.3f, 10f);
        // The yaw rate is summed over three seconds in radians, with its sign turned so that left
        // counts as positive: 1.2 to 4.5 is roughly 69 to 258 degrees.
        Assert.InRange(turned, 1.2f, 4.5f);

        TestTrack.Build(Structures.Ramp(8f, 2.2f, 9f, Palette.Yellow).Yaw(90f).At(TestTrack.Start + Vector3.Right * 12f));
        // W is still down from the bend, so the car keeps its power on over the ramp.
        Place(TestTrack.Start, pitch: 0f, speed: 18f);
        game.RunUntil(() => car.Transform.Position.Y > 2.4f && !kit.VehicleIsGrounded, seconds: 3f);
        game.Run(3f);
        game.KeyUp(Key.W);
        Assert.True(car.Transform.Up.Y > 0.95f && kit.CurrentSpeed > 10f && kit.Wheels.All(wheel => !wheel.IsDead));

        game.KeyDown(Key.Space);
        // A rise of 2.2 over a length of 9 is a slope of about 13.7 degrees, so this pitch sets
        // the car flat on the ramp, nose up. The handbrake is already on to keep it from rolling.
        Place(TestTrack.Start + new Vector3(16.5f, 1.2f, 0f), pitch: -13.7f, speed: 0f);
        game.Run(2f);
        Vector3 held = car.Transform.Position;
        game.KeyUp(Key.Space);
        game.Run(2f);
        Assert.InRange(held.Y, 0.7f, 1.5f);
        // With Space released and no other key down, the car must hold itself on the slope to
        // within 3 cm.
        Assert.InRange(Vector3.Distance(held, car.Transform.Position), 0f, 0.03f);
        Assert.InRange(Seconds(Key.W, () => car.Transform.Position.X > held.X + 4f), 0f, 2f);

        // Holds a key until the condition is met, for 16 seconds at most, and returns the game
        // time taken. The key is released afterwards, so the next stage starts without it.
        float Seconds(Key key, Func<bool> done)
        {
            float start = Clock.Time;
            game.KeyDown(key);
            game.RunUntil(done, seconds: 16f);
            game.KeyUp(key);
            return Clock.Time - start;
        }

        // Puts the car down facing +X and overwrites the speed and spin of each non-kinematic
        // body, as SetPose alone would leave motion from the previous stage. The speed is level
        // even when the pitch is not.
        void Place(Vector3 position, float pitch, float speed)
        {
            car.Transform.SetPose(position, Quaternion.FromAngles(pitch, 90f, 0f));
            foreach (Engine.Physics.Body part in car.GetAllInChildren<Engine.Physics.Body>().Where(part => !part.IsKinematic))
                (part.Velocity, part.AngularVelocity) = (Vector3.Right * speed, Vector3.Zero);
        }
    }
}
