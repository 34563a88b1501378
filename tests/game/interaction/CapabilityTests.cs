/*
 * Runs interactable objects, their capabilities and the sensors that look for them inside a live
 * engine, and checks what they report once simulated time has passed. The tests build their scenes
 * from `Place`, `Mark` or bare scene objects, change something, and let the engine step before
 * they assert. `Marked` and `Diary` are capabilities made for the tests: one can be picked as a
 * target, the other writes down the calls it gets. Gravity is off, so a distance given in a test
 * holds until the test itself moves something.
 */
namespace Tarnwick.Gameplay.Tests;

using Game.InteractiveSystem;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Modelling;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Sensors;

public sealed class CapabilityTests : IDisposable
{
    /// <summary>
    /// xUnit creates the class anew for each test case, so no case sees objects left by another.
    /// The initialiser runs before the constructor body, which needs a started engine for its
    /// gravity and content.
    /// </summary>
    private readonly TestEngine _engine = TestEngine.Start();

    public CapabilityTests()
    {
        PhysicsWorld.Gravity = Vector3.Zero;
        EntitiesContent.Register();
    }

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void CapabilitiesLiveFromEnableToDisableAndStopBeforeTheEnd()
    {
        var diary = new Diary();
        InteractableObject root = new SceneObject("Entity").Add(new InteractableObject { Interactives = [diary] });
        // The event writes to the same list as the capability, so the assertion also fixes that
        // the last "dispose" comes before "destroyed".
        root.Destroyed += _ => diary.Entries.Add("destroyed");

        // Switching off and on before a frame has run gives "dispose" and a second "init" without
        // a "stop" between them. "stop" is expected only once the object is destroyed.
        root.IsEnabled = false;
        root.IsEnabled = true;
        // The expected list holds a single "update", so this call may bring only one.
        _engine.RunFrames();
        root.Destroy();

        Assert.Equal(["init", "dispose", "init", "update", "stop", "dispose", "destroyed"], diary.Entries);
    }

    [Fact]
    public void AHandThatTakesASecondThingPutsTheFirstBackInShape()
    {
        Hand hand = new SceneObject("Hand").Add<Hand>();
        Grabbable first = Place(Vector3.Right).GetInteractive<Grabbable>()!;
        Grabbable second = Place(Vector3.Left).GetInteractive<Grabbable>()!;
        hand.Grab(first);
        // Sets by hand the two things the second grab has to undo: the kinematic body and the
        // visual parented to the hand.
        first.GrabbableRigidbody.IsKinematic = true;
        first.VisualRoot.SetParent(hand.Transform);

        hand.Grab(second);

        Assert.Equal((false, true), (first.IsGrabbed, second.IsGrabbed));
        Assert.False(first.GrabbableRigidbody.IsKinematic);
        Assert.Same(first.Interactable.Root, first.VisualRoot.Parent);
    }

    /// <summary>
    /// The nearest thing is lost in two ways: it is destroyed, or it moves to 20, far outside the
    /// sensor's radius of 5.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheClosestOfTheRestTakesOverFromTheNearest(bool destroyed)
    {
        var reach = new SceneObject("Reach");
        InteractableObjectCollector collector =
            reach.Add(new InteractableObjectCollector { _itemSensor = reach.Add(new AreaSensor { Radius = 5f }) });
        // Distances are 3, 1 and 2, so the nearest is index 1 and the next is index 2. Creation
        // order would give a different answer.
        InteractableObject[] things = [Place(Vector3.Right * 3f), Place(Vector3.Right), Place(Vector3.Right * 2f)];
        _engine.Run(0.3f);
        Assert.Equal([things[1]], things.Where(IsOutlined));
        // Listening starts after the first choice has settled, so the list holds only the
        // handover. Its single entry also rules out a null reported in between.
        List<IInteractable?> changes = [];
        collector.NearestObjectChanged += changes.Add;

        if (destroyed)
            things[1].Destroy();
        else
            things[1].Transform.Position = Vector3.Right * 20f;
        _engine.Run(0.3f);

        Assert.Equal([things[2]], changes);
        // `IsAlive` is asked first, so a destroyed thing is not searched for its visual.
        Assert.Equal([things[2]], things.Where(thing => thing.IsAlive() && IsOutlined(thing)));
    }

    [Fact]
    public void AnEntityStaysInReachUntilItsLastBodyLeaves()
    {
        var reach = new SceneObject("Reach");
        InteractableObjectCollector collector =
            reach.Add(new InteractableObjectCollector { _itemSensor = reach.Add(new AreaSensor { Radius = 2f }) });
        InteractableObject car = Place(Vector3.Right);
        // A child with a body of its own gives the car a second body inside the sensor's radius.
        Body door = car.SceneObject.AddChild("Door").Add<Body>();
        door.SceneObject.Add(new SphereCollider { Radius = 0.1f });
        _engine.Run(0.3f);

        // Only the door leaves the radius of 2. The car's own body is still at 1, so the car has
        // to remain the nearest object.
        door.Position = Vector3.Right * 9f;
        _engine.Run(0.3f);
        Assert.Same(car, collector.NearestObject);

        car.Transform.Position = Vector3.Up * 9f;
        _engine.Run(0.3f);
        Assert.Null(collector.NearestObject);
    }

    [Fact]
    public void TargetsAreChosenByTagsAndDroppedWhenTheyHide()
    {
        var eyes = new SceneObject("Eyes");
        TargetCollector collector = eyes.Add(new TargetCollector
        {
            _itemSensor = eyes.Add(new AreaSensor { Radius = 6f }),
            AllowedTags = [TargetTag.Character],
            ExceptedTags = [TargetTag.Player],
        });
        // The two closest targets must be passed over: the first lacks the allowed tag, the second
        // has it but also carries the excepted one. Of the other two the farther is created first,
        // so order cannot pick the right one.
        Mark(1f, TargetTag.Vehicle);
        Mark(2f, TargetTag.Character, TargetTag.Player);
        Marked far = Mark(4f, TargetTag.Character);
        Marked near = Mark(3f, TargetTag.Character, TargetTag.RedTeam);
        _engine.Run(0.3f);
        Assert.Same(near, collector.NearestObject);

        // The target hides without leaving the sensor's radius, so the collector has to drop it
        // for the flag alone. It is given 1.1 seconds for that, not the 0.3 used after a move.
        near.Detectable = false;
        _engine.Run(1.1f);
        Assert.Same(far, collector.NearestObject);

        far.Interactable.Destroy();
        _engine.Run(1.1f);
        Assert.Null(collector.NearestObject);
    }

    [Fact]
    public void ARangeSensorReportsABodyOnceAndMissesItWhenItLeaves()
    {
        RangeSensor sensor = new SceneObject("Sensor").Add<RangeSensor>();
        InteractableObject thing = Place(Vector3.Zero);
        // Puts a further collider on the body. One visit must still give one "came", however many
        // of its colliders are in range.
        thing.SceneObject.Add<SphereCollider>();
        List<string> reports = [];
        sensor.ObjectDetected += _ => reports.Add("came");
        sensor.ObjectLost += _ => reports.Add("went");
        sensor.ObjectDelected += () => reports.Add("destroyed");

        // The positions 0, 9, 0 give "came", "went", "came". Destroying the thing while it is in
        // range then adds "went" before "destroyed".
        foreach (float x in (float[])[0f, 9f, 0f])
        {
            thing.Transform.Position = Vector3.Right * x;
            _engine.Run(0.3f);
        }

        thing.Destroy();
        _engine.Run(0.3f);

        Assert.Equal(["came", "went", "came", "went", "destroyed"], reports);
        Assert.Empty(sensor.DetectedRigidbodies);
    }

    [Fact]
    public void ADefaultPresetWeldsTwoBodiesUntilTheLinkIsDisposed()
    {
        Connectable first = Place(Vector3.Zero).SceneObject.Add<Connectable>();
        Connectable second = Place(Vector3.Forward).SceneObject.Add<Connectable>();
        first.CreatePhysicaConnection(second, new ConfigurableJointParameters());

        // Unlinked, the second body would drift 4 × 0.5 = 2 further away. The weld has to keep the
        // distance at 1, within 0.02.
        second.SelfRigidbody.Velocity = Vector3.Forward * 4f;
        _engine.Run(0.5f);
        Assert.Equal(1f, Vector3.Distance(first.Transform.Position, second.Transform.Position), 0.02f);

        first.Dispose();
        _engine.RunFrames();
        // Once free, the body can cover about 10 × 0.5 = 5 on top of the starting 1, so a limit of
        // 3 leaves a wide margin.
        second.SelfRigidbody.Velocity = Vector3.Forward * 10f;
        _engine.Run(0.5f);
        Assert.True(Vector3.Distance(first.Transform.Position, second.Transform.Position) > 3f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ADriveTurnsItsBodyToTheRotationAskedFor(bool inWorld)
    {
        var start = Quaternion.FromAngles(10f, 70f, 0f);
        var wanted = Quaternion.FromAngles(-25f, 100f, 20f);
        SceneObject door = Place(Vector3.Zero).SceneObject;
        door.Transform.Rotation = start;
        AxisJoint joint = door.Add(new AxisJoint { Axis = Vector3.Up, SecondAxis = Vector3.Forward, AxesAreInWorld = inWorld });
        joint.SetTurns(AxisFreedom.Free);
        joint.RotationDrive = RotationDriveKind.Slerp;
        joint.SlerpDrive = new SerializedJointDrive(500f, 50f, float.PositiveInfinity);

        // Both calls get the same two rotations. The door is placed without a parent, so its local
        // and world rotations agree and one assertion serves both cases.
        if (inWorld)
            joint.SetTargetRotation(wanted, start);
        else
            joint.SetTargetRotationLocal(wanted, start);
        _engine.Run(2f);

        // A quaternion and its negative are the same rotation, so the dot product is compared by
        // its absolute value, which is 1 when the two agree.
        Assert.Equal(1f, MathF.Abs(Quaternion.Dot(wanted, door.Transform.Rotation)), 1e-4f);
    }

    private static InteractableObject Place(Vector3 position) =>
        Template.Build(new EntityTemplate("Thing", Shapes.Box(0.4f, 0.4f, 0.4f)) { IsGrabbable = true }.Build)
            .Instantiate(position, Quaternion.Identity).Require<InteractableObject>();

    /// <summary>
    /// Reads the highlight from the materials of the first mesh visual found under the thing.
    /// </summary>
    private static bool IsOutlined(InteractableObject thing) =>
        thing.GetInChildren<MeshVisual>()!.Materials.Contains(EntitiesContent.Outline);

    private static Marked Mark(float distance, params List<TargetTag> tags)
    {
        InteractableObject root = Place(Vector3.Forward * distance);
        var target = new Marked { TargetTags = tags };
        // The aim points read `Interactable`, so the target is initialised with its root before it
        // joins the root's capabilities.
        target.Init(root);
        root.AddInteractive(target);
        return target;
    }

    private sealed class Marked : Capability, ITarget
    {
        public override string Name => "MARKED";

        public Transform TargetAimRoot => Interactable.Root;

        public Transform TargetRoot => Interactable.Root;

        public bool Detectable { get; set; } = true;

        public List<TargetTag> TargetTags { get; set; } = [];
    }

    /// <summary>
    /// The overrides do not call their base methods; they only log, so the list shows the exact
    /// order in which the hooks were called.
    /// </summary>
    private sealed class Diary : Capability, IUpdateable
    {
        public override string Name => "DIARY";

        public List<string> Entries { get; } = [];

        public override void Init(IInteractable initData) => Entries.Add("init");

        public void Update() => Entries.Add("update");

        public override void StopInteract() => Entries.Add("stop");

        public override void Dispose() => Entries.Add("dispose");
    }
}
