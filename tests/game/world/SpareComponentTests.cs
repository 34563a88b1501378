/*
 * Builds small scenes in code, lets the simulated clock run, and compares positions, velocities,
 * texts and events with values worked out by hand. The test runner makes a new instance for each
 * case, so each one has an engine of its own, started by the field and stopped by Dispose.
 * Components act only while frames run, so the order in each test is to build, run, check, and
 * then change something and run again. Most physical objects come from Floating.
 */
namespace Tarnwick.Gameplay.Tests;

using CodeBase.Gameplay.Entities.Creatures;
using Game.DamageSystem;
using Game.InteractiveSystem;
using Tarnwick.Data.Explosives;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.Graphs;
using Tarnwick.Toolkit.Sensors;
using static Tarnwick.Toolkit.Graphs.Nodes;
using Capabilities = Game.InteractiveSystem;

/// <summary>Components and graph tasks that no content uses, each on a few bare objects.</summary>
public sealed class SpareComponentTests : IDisposable
{
    private readonly TestEngine _engine = TestEngine.Start();

    /// <summary>
    /// Stopping the engine is also a check: it fails the test if an unexpected error was logged.
    /// </summary>
    public void Dispose() => _engine.Dispose();

    [Theory]
    [InlineData(1f)]
    [InlineData(0.25f)]
    public void ACaseIsThrownOutAsFastInSlowMotionAndShowsOneOfItsLooks(float timeScale)
    {
        (Clock.Scale, Clock.Step) = (timeScale, Clock.Step * timeScale);
        // The template is placed with a quarter turn about the vertical axis, so that the case's
        // own forward is the world's right.
        SceneObject shell = Template.Build(() =>
        {
            var root = new SceneObject("Case");
            root.Add(new Body { Mass = 10f, IsKinematic = true, UsesGravity = false });
            root.Add<AddForceOnEnable>();
            root.Add(new ActiveRandomGameObjectOnEnable { _objects = [Hidden(root), Hidden(root)] });
            root.Add(new ChooseRandomDecalOnEnable { _decals = [Hidden(root), Hidden(root)] });
            return root;
        }).Instantiate(Vector3.Zero, Quaternion.FromAngles(0f, 90f, 0f));
        // Clock.Step was scaled together with Clock.Scale, so two steps take about as many frames
        // at 0.25 as at 1.
        _engine.RunSteps(2);
        // The speed must be 5 at both time scales, which fails if the throw is weakened by slow
        // motion.
        Near(Vector3.Right * 5f, shell.Require<Body>().Velocity, within: 0.1f);

        // Switching the case off and on stands for its reuse from a pool. Of the four looks, one
        // of each pair should show; a look left on from an earlier round would raise the count
        // above 2.
        for (int reuse = 0; reuse < 5; reuse++)
        {
            shell.SetActive(false);
            shell.SetActive(true);
            Assert.Equal(2, shell.GetAllInChildren<MeshVisual>().Count);
        }

        // Looks start inactive, so that only those a component has switched on are counted.
        static SceneObject Hidden(SceneObject root)
        {
            SceneObject look = root.AddChild("Look").Add<MeshVisual>().SceneObject;
            look.SetActive(false);
            return look;
        }
    }

    [Fact]
    public void AGunModelIsShovedAloudUntilItIsToldToStopAndItsSpringBringsItBack()
    {
        Transform grip = new SceneObject("Grip").Transform;
        Body gun = Floating(Vector3.Zero);
        // Both force limits are negative, so each push goes against the grip's forward, towards
        // negative Z. Equal ends of the period fix it at 0.3 s, which makes the number of shots
        // predictable.
        PhysicalAnimator kick = gun.SceneObject.Add(new PhysicalAnimator
        {
            _rigidbody = gun,
            _direction = grip,
            _forceMode = ForceKind.VelocityChange,
            _linearForceMin = -2f,
            _linearForceMax = -1f,
            _pushPeriod = new Vector2(0.3f),
        });
        SoundSource report = gun.SceneObject.Add<SoundSource>();
        gun.SceneObject.Add(new FirearmAudio { _physicalAnimator = kick, _audioSource = report, _audioClip = BlastSounds.Hiss });
        gun.SceneObject.Add(new HoldPosition { targetPoint = grip, targetRotation = grip, holdForce = 20f, dampingFactor = 8f });
        int shots = 0;
        kick.Pushed.Invoked += () => shots++;

        kick.StartAutoPush();
        // The second start must not add a second series of pushes, which would double the count
        // below.
        kick.StartAutoPush();
        _engine.Run(1.1f);
        Assert.True(report.IsPlaying && gun.Position.Z < -0.05f);

        kick.StopAutoPush();
        grip.Angles = Vector3.Up * 60f;
        _engine.Run(3f);
        // Within 1.1 s pushes fall at about 0.3, 0.6 and 0.9 s, which makes three. Counting only
        // after three more seconds also proves that the stop took effect.
        Assert.Equal(3, shots);
        // The grip is at the origin, so this one point is right only if the gun has both returned
        // to its place and followed the turn of 60 degrees.
        Near(grip.Forward, gun.Transform.PointToWorld(Vector3.Forward), within: 0.02f);
    }

    [Fact]
    public void AGraphFliesARocketAloudUntilItIsShotDown()
    {
        Body rocket = Floating(Vector3.Zero);
        SceneObject root = rocket.SceneObject;
        (SoundSource motor, DamageSender hull) = (root.Add<SoundSource>(), root.Add<DamageSender>());
        root.Add(new HealthContainer { _healthParameters = new HealthParameters { _maxHealth = 10 }, _curentHealth = 10 });
        root.Add(new DamageSystem { _damageSenders = [hull] });
        // This is a different type from the InteractableObject of Game.InteractiveSystem that the
        // detector test uses, hence the full name.
        root.Add<Core.Systems.InteractableSystem.InteractableObject>();
        // The race ends when damage has been taken and health is below 5. Only then does the sound
        // stop and the delay of 1 s before destruction begin.
        GraphNode flight = InOrder(
            new PlayAudioClip { clip = BlastSounds.Hiss, loop = true },
            Race(new AddConstantForce { force = Vector3.Forward * 0.1f }, Until(new DamageTaked() & new HealthLessThan { value = 5f })),
            new StopAudioClip(),
            new Core.Systems.InteractableSystem.DestroyInteractableObjectByTime { DestroyDelay = 1f });
        root.Add(new GraphOwner { Graph = new Graph(_ => flight) { Repeats = false }, PlaysWhenEnabled = true });

        // This leaves 10 - 5 = 5 health, which is not less than 5, so the flight goes on.
        hull.TakeDamage(new Damage(5f));
        _engine.Run(1f);
        Assert.True(motor.IsPlaying);
        // The force of 0.1 on a mass of 1 is added in full about 60 times in the second, giving 6.
        Assert.Equal(6f, rocket.Velocity.Z, tolerance: 0.4f);

        // Now 4 health is left, and the race ends.
        hull.TakeDamage(new Damage(1f));
        _engine.Run(0.9f);
        Assert.False(motor.IsPlaying);
        // The speed has stayed near 6. Had the push gone on for these 0.9 s, it would be above 11.
        Assert.Equal(6f, rocket.Velocity.Z, tolerance: 0.6f);
        // Together with the 0.9 s before, this passes the delay of 1 s.
        _engine.Run(0.2f);
        Assert.False(root.IsAlive());
    }

    [Fact]
    public void ADetectorTellsOfEachNewNearestThingWhileACollectorKeepsToItsFirst()
    {
        var probe = new SceneObject("Probe");
        AreaSensor sensor = probe.Add(new AreaSensor { Radius = 5f });
        ObjectCollector<InteractableObject> collector =
            probe.Add(new ObjectCollector<Capabilities.InteractableObject> { _itemSensor = sensor });
        Body carrier = probe.Add(new Body { IsKinematic = true });
        PlayerInteractableDetector detector = probe.Add(new PlayerInteractableDetector { _sensor = sensor, _sensorRigidbody = carrier });
        List<Capabilities.IInteractable?> told = [];
        detector.NearestObjectChanged += told.Add;
        detector.Activate();

        // The things arrive one by one, at distances 3, 1.5 and 4, all within the radius of 5. The
        // array is filled from left to right, so its order is the order of arrival.
        Capabilities.InteractableObject[] things = [Arrive(3f), Arrive(1.5f), Arrive(-4f)];
        Assert.Equal(things, collector.CatchedObjects);
        Assert.Same(things[0], collector.NearestObject);

        detector.PlaceDetector(Vector3.Up * 50f, Quaternion.Identity);
        _engine.Run(0.3f);
        // The third thing is farther away than the second, so it is not reported. Moving the probe
        // 50 up leaves everything out of reach, which is reported as null.
        Assert.Equal([things[0], things[1], null], told);
        Assert.Null(collector.NearestObject);

        Capabilities.InteractableObject Arrive(float x)
        {
            InteractableObject thing = Floating(Vector3.Right * x).SceneObject.Add<Capabilities.InteractableObject>();
            // Gives the sensor time to notice this thing before the next one is made.
            _engine.Run(0.3f);
            return thing;
        }
    }

    [Fact]
    public void AMuzzleIsAimedAtATargetAndAHintFloatsOverIt()
    {
        Transform target = new SceneObject("Scene").AddChild("Target", new Vector3(5f, 2f, -3f)).Transform;
        var gun = new SceneObject("Gun");
        // The muzzle has an offset and angles of its own, so pointing the gun itself at the target
        // would not do.
        Transform muzzle = gun.AddChild("Muzzle", new Vector3(0.1f, 0.1f, 0.4f)).Transform;
        muzzle.Angles = new Vector3(10f, 30f, 0f);
        gun.Add(new TestWeaponLook { targetPoint = target, childTransform = muzzle });
        var hint = new SceneObject("Hint");
        LineVisual line = hint.Add<LineVisual>();
        hint.Add(new GrabHint
        {
            _hintRoot = hint.Transform,
            _hintStartLinePoint = hint.Transform,
            _hintDot = hint.AddChild("Dot").Transform,
            _hintLine = line,
            Target = target,
        });
        _engine.RunFrames(10);

        Near((target.Position - muzzle.Position).Normalized, muzzle.Forward);
        // The line starts at the hint, so its first point also tells that the hint floats 0.5
        // above the target.
        Near(target.Position + Vector3.Up * 0.5f, line.Points[0]);
        Near(target.Position, line.Points[1]);
    }

    [Fact]
    public void AnItemSwellsAnewInEachRoundAndIsLeftAtRestWhileATimerRunsDown()
    {
        var item = new SceneObject("Item");
        UIItemBlick blink = item.Add(new UIItemBlick { _startPos = Vector3.Left, _endPos = Vector3.Right, _delay = 1f });
        Slider slider = new SceneObject("Timer").Add<Slider>();
        Label share = new SceneObject("Share").Add<Label>();
        slider.SceneObject.Add(new UISliderValueDrawer { _slider = slider, _text = share });
        slider.SceneObject.Add(new CodeBase.UI.UIAdvertisementsTimer { _slider = slider, _initialTimerValue = 4 });

        _engine.Run(1.5f);
        // At 1.5 s the item rests at its end position between two rounds; at 2.3 s it is under way
        // again.
        Near(Vector3.Right, item.Transform.LocalPosition);
        Near(Vector3.One, item.Transform.LocalScale);
        _engine.Run(0.8f);
        Assert.InRange(item.Transform.LocalPosition.X, -0.9f, 0.9f);
        Assert.InRange(item.Transform.LocalScale.X, 1.2f, 2.5f);
        // After 2.3 s the timer has counted down two whole seconds, and 2 of 4 is 0.5.
        Assert.Equal("0.5", share.Text);

        // Switched off in mid-flight, the item must go back to its start position and normal size.
        // The timer, long past its 4 s, must stop at 0.
        blink.IsEnabled = false;
        _engine.Run(4f);
        Assert.Equal((Vector3.Left, Vector3.One, "0"), (item.Transform.LocalPosition, item.Transform.LocalScale, share.Text));
    }

    /// <summary>
    /// Without gravity the body moves only when a test pushes it, and with a mass of 1 an impulse
    /// changes its speed by the same number. The collider lets sensors find it.
    /// </summary>
    private static Body Floating(Vector3 place)
    {
        var thing = new SceneObject("Thing");
        thing.Transform.Position = place;
        thing.Add(new SphereCollider { Radius = 0.3f });
        return thing.Add(new Body { Mass = 1f, UsesGravity = false });
    }
}
