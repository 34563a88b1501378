/*
 * Runs cars, a trailer, a bike and their damage, sound and lights on a KitBench, in simulated
 * time. A test usually adds a vehicle with _bench.Add, using the dress callback to hang extra
 * parts on its root, then sets _bench.Pedals and runs the engine before checking state. Two tests
 * skip the vehicle and build bare scene objects instead. The bench is created per test and
 * disposed after it, so pedal settings carry over between steps of one test but not between tests.
 */
namespace Tarnwick.Tests.Vehicles;

using Kestrow;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Vehicles;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

public sealed class CarKitTests : IDisposable
{
    private readonly KitBench _bench = new();

    private TestEngine Engine => _bench.Engine;

    public void Dispose() => _bench.Dispose();

    [Fact]
    public void TheEngineStartsOnlyAboveHalfThrottleAndBoostRunsOut()
    {
        CarController car = _bench.Add(KitBench.Tuned(new CarController { Engine = { EnableBoost = true } }));
        // Exactly half throttle is the boundary and must leave the engine off; 0.6 is enough to
        // start it.
        _bench.Pedals.Acceleration = 0.5f;
        Engine.Run(1f);
        Assert.False(car.EngineIsOn);

        _bench.Pedals.Acceleration = 0.6f;
        Engine.Run(1f);
        Assert.Equal((true, 1, 1f), (car.EngineIsOn, car.CurrentGear, car.CurrentMotorTorque));

        // Boost doubles the torque from 1 to 2. After 2.1 seconds in total the supply is spent, so
        // boost ends although the pedal is still held.
        _bench.Pedals.Boost = true;
        Engine.Run(1f);
        Assert.Equal(2f, car.CurrentMotorTorque);
        Engine.Run(1.1f);
        Assert.Equal((false, 0f), (car.InBoost, car.BoostAmount));
    }

    [Fact]
    public void ATrailerIsPulledInTowedAndLeftBraked()
    {
        // The car looks for trailers on the NoRay layer alone, which is why the trailer's eye is
        // put on that layer below. The hitch is 1.3 behind the car.
        CarController car = _bench.Add(
            KitBench.Tuned(new CarController { StartEngineInAwake = true, TrailerConnectorMask = LayerMask.Of(Layers.NoRay) }),
            dress: root => root.Require<CarController>().TrailerConnectorPosition = root.AddChild("Hitch", Vector3.Back * 1.3f).Transform);
        TrailerController trailer =
            _bench.Add(new TrailerController { ConnectedSupportPosition = Vector3.Up * 0.3f }, z: -3f, dress: root =>
        {
            // The eye sits 1.7 ahead of a trailer at z -3, so at -1.3, level with the hitch. Once
            // coupled, the centres must stay 1.3 + 1.7 = 3 apart, as checked after the tow.
            SceneObject eye = root.AddChild("Eye", Vector3.Forward * 1.7f);
            eye.Layer = Layers.NoRay;
            eye.Add(new SphereCollider { IsTrigger = true, Radius = 0.6f });
            root.Require<TrailerController>().TrailerConnectorPosition = eye.Transform;
            root.Require<TrailerController>().TrailerSupportObject = root.AddChild("Leg");
        });

        car.TryConnectDisconnectTrailer();
        Engine.Run(1f);
        _bench.Pedals.Acceleration = 1f;
        Engine.Run(3f);
        Assert.True(trailer.CurrentSpeed > 4f);
        Assert.Equal(3f, car.Transform.Position.Z - trailer.Transform.Position.Z, 0.1f);
        // While coupled, the support leg is moved to ConnectedSupportPosition.
        Assert.Equal(0.3f, trailer.TrailerSupportObject!.Transform.LocalPosition.Y);

        // A break force of zero snaps the joint under any load. The throttle is still down, so the
        // car drives on, and the trailer has to come to rest by its own brakes.
        trailer.ConfigurableJoint!.BreakForce = 0f;
        Engine.Run(3f);
        Assert.Null(car.ConnectedTrailer);
        Assert.InRange(trailer.CurrentSpeed, 0f, 0.1f);
    }

    [Fact]
    public void ABikeBalancesBacksUpWithoutARiderAndCrashesOnAJolt()
    {
        var tuning = new BikeConfig { RollAngualrLimit = Curve.Linear((0f, 0f), (30f, 4f)) };
        BikeController bike =
            _bench.Add(KitBench.Tuned(new BikeController { StartEngineInAwake = true, Bike = tuning }), track: 0f, dress: root =>
        {
            BikeController frame = root.Require<BikeController>();
            // One object stands in for the handlebar, fork and both balance points, as this test
            // looks at the body's motion and not at those parts.
            frame.Handlebar = frame.FrontFork = frame.FrontComPosition = frame.RearComPosition = root.AddChild("Fork").Transform;
            frame.RearFork = root.AddChild("Swing arm").Transform;
        });
        // Starts leaning 15 degrees; it must right itself while backing up at about 3. An up.Y
        // above 0.999 allows a lean of roughly 2.5 degrees.
        bike.Transform.Rotation = Quaternion.FromAngles(0f, 0f, 15f);
        _bench.Pedals.BrakeReverse = 1f;
        Engine.Run(2f);
        Assert.Equal(-3f, bike.RB.Velocity.Z, 0.2f);
        Assert.True(bike.Transform.Up.Y > 0.999f);

        // Without a controller the bike must slow down by itself, and the low speed also sets up
        // the jolt that follows.
        bike.CarControl = null;
        Engine.Run(1.5f);
        Assert.InRange(bike.CurrentSpeed, 0f, 1f);

        // Jumping from near standstill to 12 within a step is a change of speed violent enough to
        // count as a crash. Control stays blocked until ResetVehicle.
        bike.RB.Velocity = Vector3.Forward * 12f;
        Engine.RunSteps(2);
        Assert.True(bike.InCrash && bike.BlockControl);
        bike.ResetVehicle();
        Assert.False(bike.InCrash || bike.BlockControl);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void DamageTouchesNoSharedMeshAndIsUndoneByARepair(bool isSmooth)
    {
        var shared = Shapes.Box(1f, 0.5f, 2f).ToMesh();
        // Copied before any damage, so it can serve as the reference for both the shared mesh and
        // the repaired one.
        Vector3[] whole = [.. shared.Positions];
        VehicleController vehicle = _bench.Add(new VehicleController(), dress: root =>
        {
            root.Add(new VehicleDamageController { SmoothMeshRestore = isSmooth });
            root.AddChild("Skin").Add(new SkinnedVisual { Mesh = shared });
            root.AddChild("Lid", Vector3.Forward)
                .Add(new DetachableObject { Mass = 10f, BreakForce = 1e6f, Joints = [new PartJoint { hingeAxis = Vector3.Right }] });
        });
        (DetachableObject lid, SkinnedVisual skin) = (vehicle.GetInChildren<DetachableObject>()!, vehicle.GetInChildren<SkinnedVisual>()!);

        // The blow lands at the lid's own position, one unit ahead, so it both dents the skin and
        // loosens the lid.
        vehicle.Require<VehicleDamageController>().AddDamageToQueue(
            new DamageData(vehicle.Transform.PointToWorld(Vector3.Forward), Vector3.Back * 20f, Vector3.Back, 1f, 1f));
        Engine.RunSteps();
        // The loosened lid takes its 10 off the vehicle's 600. The next two checks show that the
        // skin was dented in a mesh of its own.
        Assert.Equal((true, 590f), (lid.IsLoose, vehicle.RB.Mass));
        Assert.NotEqual(whole, skin.Mesh!.Positions);
        Assert.Equal(whole, shared.Positions);
        // The repair must also undo a killed wheel and a lid that has come right off, so both are
        // arranged before it.
        vehicle.Wheels[0].Kill();
        lid.Hinge!.BreakForce = 0f;
        Engine.Run(0.2f);
        Assert.True(lid.IsDetached);

        vehicle.RestoreVehicle();
        // Three seconds leaves time for a restore that is spread over several frames, as well as
        // for the wheels to settle on the ground.
        Engine.Run(3f);
        Assert.Equal(whole, skin.Mesh.Positions);
        Assert.Equal((vehicle.Transform, 600f, false), (lid.Transform.Parent, vehicle.RB.Mass, vehicle.RB.IsKinematic));
        Assert.All(vehicle.Wheels, wheel => Assert.True(wheel.IsGrounded && wheel.WheelView.Get<Body>() is null));
    }

    [Fact]
    public void OfABatchOfBlowsAPartTakesOnlyTheHardestAndOfAGlancingOneNothing()
    {
        var root = new SceneObject("No meshes");
        root.Add(new Body { UsesGravity = false });
        DamageableObject part = root.AddChild("Part", Vector3.Forward).Add<DamageableObject>();
        VehicleDeformer deformer = root.Add<VehicleDeformer>();
        root.Add(new DeformationAudio { _vehicleDeformer = deformer, _crashSource = root.Add<SoundSource>() });
        Engine.RunFrames(2);

        // The first step deals with the first three blows: the hardest counts as 50 and costs 50 ×
        // 0.6 = 30, and the one whose normal is at right angles to its force costs nothing. The
        // fourth waits for the next step and costs 20 × 0.6 = 12, leaving 58.
        foreach ((float strength, Vector3 normal) in
                 new[] { (10f, Vector3.Back), (100f, Vector3.Back), (50f, Vector3.Up), (20f, Vector3.Back) })
            deformer.AddDamageToQueue(new global::DamageData(Vector3.Forward, Vector3.Back * strength, normal, 1f, 1f));

        Engine.RunSteps();
        Assert.Equal(100f - 50f * 0.6f, part.Health, 0.01f);
        Engine.RunSteps();
        Assert.Equal(70f - 20f * 0.6f, part.Health, 0.01f);
    }

    /// <summary>
    /// The case value is the number of GroundSounds entries: none, or one that is not for sand. It
    /// is also the number of sources expected to be playing at the end.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void UnlistedGroundAndMissingClipsAddNoSources(int entries)
    {
        CarController car =
            _bench.Add(KitBench.Tuned(new CarController { StartEngineInAwake = true }), dress: root => root.Add(new VehicleSFX
            {
                WheelsEffectSourceRef = root.Add(new SoundSource { Clip = CarSounds.RollOnRoad, Loops = true }),
                FrictionEffectSourceRef = root.Add<SoundSource>(),
                GroundSounds = [.. Enumerable.Repeat(new GroundSound { IdleGroundClip = CarSounds.RollOnRoad }, entries)],
            }));
        // The slab is 40 long and centred at z 23, so it begins at 3 and the car has to drive onto
        // it. It rises just 0.01, too little to act as a step.
        new SceneObject("Sand") { Transform = { Position = Vector3.Forward * 23f } }
            .Add(new BoxCollider { Size = new Vector3(10f, 0.02f, 40f) })
                .SceneObject.Add(new ObjectGroundEntity { GroundType = GroundType.Sand });

        _bench.Pedals.Acceleration = 1f;
        Engine.RunUntil(() => car.Wheels.All(wheel => wheel.CurrentGroundConfig!.GroundType == GroundType.Sand));
        Engine.Run(0.2f);

        Assert.Equal(0.6f, car.Wheels[0].WheelCollider.ForwardFriction.Stiffness);
        // The two sources added above are still the full set; driving on sand must not create
        // another.
        Assert.Equal(2, car.GetAll<SoundSource>().Count);
        Assert.Equal(entries, car.GetAll<SoundSource>().Count(source => source.IsPlaying));
    }

    [Fact]
    public void SignalsBlinkUntilPressedAgainAndABrokenLampStaysDark()
    {
        CarController car = _bench.Add(KitBench.Tuned(new CarController()), dress: root =>
        {
            root.Add<CarLighting>();
            root.AddChild("Left").Add(new LightObject { CarLightType = CarLightType.TurnLeft });
            root.AddChild("Right").Add(new LightObject { CarLightType = CarLightType.TurnRight });
        });
        CarLighting lighting = car.Require<CarLighting>();
        List<LightObject> lamps = car.GetAllInChildren<LightObject>();

        Assert.Equal([true, false], Press(TurnsStates.Left));
        // Alarm takes over from the left signal and lights both sides at once. After 0.6 seconds
        // the blink is in its dark half.
        Assert.Equal([true, true], Press(TurnsStates.Alarm));
        Engine.Run(0.6f);
        Assert.DoesNotContain(lamps, lamp => lamp.LightIsOn);
        // Pressing while the lamps are dark still counts as switching off, so the toggle follows
        // the chosen state and not what is lit.
        Assert.Equal([false, false], Press(TurnsStates.Alarm));
        lamps[0].Kill();
        Assert.Equal([false, true], Press(TurnsStates.Alarm));

        // Reads the lamps straight after the switch, left before right, without letting time pass.
        List<bool> Press(TurnsStates state)
        {
            lighting.TurnsEnable(state);
            return lamps.ConvertAll(lamp => lamp.LightIsOn);
        }
    }

    [Fact]
    public void AWheelWithoutAVehicleSaysSoAndRemovesItself()
    {
        // The error is announced before the wheel is added, since it may be logged as soon as that
        // happens.
        Engine.ExpectError("[Wheel] Parents without CarController");
        Wheel wheel = new SceneObject("Stray").Add<Wheel>();
        Engine.Run(0.1f);
        Assert.False(wheel.IsAlive());
    }
}
