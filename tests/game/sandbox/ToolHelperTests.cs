/*
 * Checks the sandbox tools' ghosts, connections and following bodies in a bare test engine,
 * without a game around them. Entity and Sphere build simple bodies from templates made in code,
 * and tests that connect them first call Connections.Register. The engine then advances by frames,
 * physics steps or seconds, and the results are read from bounds and body positions. Gravity is
 * switched off where a distance must depend on the connection alone.
 */
namespace Tarnwick.Gameplay.Tests;

using CodeBase.Gameplay.Helpers;
using CodeBase.Gameplay.Sandbox;
using Core.Systems.InteractableSystem;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Sandbox;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

public sealed class ToolHelperTests : IDisposable
{
    private readonly TestEngine _engine = TestEngine.Start();

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void AGhostShowsItsModelAtTheModelsSizeAndItsOwnPose()
    {
        // The model stands far away and is turned by 20 degrees, so any trace of its own pose
        // would show in the ghost's bounds. Its scale of 2, by contrast, has to carry over.
        InteractableObject model = Entity(Shapes.Box(2f, 2f, 2f, bevel: 0f).At(0f, 1f, 0f), Solids.Box, new Vector3(50f, 0f, 0f));
        model.Transform.LocalScale = new Vector3(2f);
        model.Transform.Angles = new Vector3(0f, 20f, 0f);
        InteractableObjectGhost ghost = SandboxTemplate.AddGhost(new SceneObject("Tool"));
        ghost.Transform.Angles = new Vector3(0f, 45f, 0f);

        ghost.InjectInteractable(model);
        ghost.ApplyMaterial(ToolLooks.Valid);
        _engine.RunFrames();

        Assert.Same(ToolLooks.Valid, Assert.Single(ghost.GetAllInChildren<MeshVisual>()).Material);
        // Without colliders the ghost cannot push or block anything while it is shown.
        Assert.Null(ghost.GetInChildren<Collider>());
        Assert.True(ghost.TryGetTotalBounds(out Bounds world));
        AssertNear(new Vector3(0f, 2f, 0f), world.Center);
        // The scaled box has half sides of 2. Turned by 45 degrees, it reaches 2 * (0.707 + 0.707)
        // = 2.828 along X and Z, while Y stays 2. If the model's 20 degrees were added, the total
        // of 65 would give about 2.66.
        AssertNear(new Vector3(2.828f, 2f, 2.828f), world.Extents);
        Assert.True(ghost.TryGetTotalBoundsInSpace(ghost.Transform, out Bounds own));
        // In the ghost's own space the box is not turned, so its half sides come back as plain 2.
        AssertNear(new Vector3(2f), own.Extents);

        ghost.DestroyGhost();
        // Refreshing after the ghost is destroyed must not bring the picture back.
        ghost.Refresh();
        _engine.RunFrames();
        Assert.False(ghost.TryGetTotalBounds(out _));
        // The injected model is gone by the end as well, so callers must not hand over an entity
        // they still need.
        Assert.False(model.IsAlive());
    }

    [Fact]
    public void TheClosestPointsFaceEachOtherUnlessTheyAreOutOfReach()
    {
        InteractableObject first = Sphere(0f);
        ClosestPoint near = InteractableObjectPhysicalConnector.FindClosestPoint(first, Sphere(3f));

        // Spheres of radius 1 centred at 0 and 3 face each other at 1 and 2, which leaves a gap of
        // 1.
        Assert.Equal(1f, near.Distance, 0.02f);
        AssertNear(Vector3.Right, near.FirstColliderPoint);
        AssertNear(Vector3.Right * 2f, near.SecondColliderPoint);
        // Out of reach still gives a result, but one without colliders, so callers have to check
        // FirstCollider before using the points.
        Assert.Null(InteractableObjectPhysicalConnector.FindClosestPoint(first, Sphere(200f)).FirstCollider);
    }

    [Fact]
    public void JelledEntitiesMoveAsOne()
    {
        Connections.Register();
        (InteractableObject first, InteractableObject second) = (Sphere(0f), Sphere(2.1f));
        InteractableObjectPhysicalConnector.ConnectJel(first, second);
        // Only the first body gets a speed, so the second can travel left only by being dragged
        // along.
        first.Rigidbody!.Velocity = Vector3.Left * 10f;
        _engine.Run(1f);

        Assert.Equal((15f, 15f), (first.Rigidbody.Mass, second.Rigidbody!.Mass));
        Assert.Equal(2.1f, Vector3.Distance(first.Root.Position, second.Root.Position), 0.1f);
        // Two equal masses share the speed of 10 and move at about 5, which takes the second from
        // 2.1 to about -2.9 in one second.
        Assert.InRange(second.Root.Position.X, -5f, -1f);
    }

    /// <summary>
    /// The beam keeps its ends 6 apart both ways. The rope goes slack when pushed, until the two
    /// spheres of radius 1 touch at 2, but stops them at 6 when pulled.
    /// </summary>
    [Theory]
    [InlineData(Connections.BeamPath, 6f, 6f)]
    [InlineData(Connections.RopePath, 2f, 6f)]
    public void AConnectionHoldsItsEndsUntilOneOfThemGoes(string preset, float whenPushed, float whenPulled)
    {
        Connections.Register();
        PhysicsWorld.Gravity = Vector3.Zero;
        (InteractableObject first, InteractableObject second) = (Sphere(0f), Sphere(6f));
        new SceneObject("Test").Add(new TestCreateConnetion
        {
            _firstInteractableObject = first,
            _secondInteractableObject = second,
            _physicalConnectionParameters = Assets.ByPath.Load<PhysicalConnectionParameters>(preset)!,
        }).CreateConnection();

        // The order matters: the push to the right closes a rope's gap first, and the pull to the
        // left then has to draw it out again to its full length.
        foreach ((Vector3 push, float distance) in new[] { (Vector3.Right, whenPushed), (Vector3.Left, whenPulled) })
        {
            for (int step = 0; step < 150; step++)
            {
                // Added again before each step, so that it acts as a steady force through all 150
                // steps.
                first.Rigidbody!.AddForce(push * 100f);
                _engine.RunSteps();
            }

            Assert.Equal(distance, Vector3.Distance(first.Root.Position, second.Root.Position), 0.15f);
        }

        second.DestroySelf();
        _engine.RunFrames(2);
        // Losing one end must remove the connection object and also the joint on the body that
        // remains.
        Assert.Null(Scene.Find<PhysicalConnection>());
        Assert.Null(first.Get<AxisJoint>());
    }

    [Fact]
    public void ASpringPullsItsMarkedEndsTogetherOnlyWhileItIsStrained()
    {
        Connections.Register();
        PhysicsWorld.Gravity = Vector3.Zero;
        (InteractableObject first, InteractableObject second) = (Sphere(0f), Sphere(6f));
        // The cast holds only if the preset makes CreateRope build a Spring, so it checks the kind
        // of connection too.
        var spring = (Spring)new SceneObject("Test").Add(new TestCreateRope
        {
            _firstInteractable = first,
            _secondInteractable = second,
            _firstPoint = first.SceneObject.AddChild("Eye", Vector3.Right).Transform,
            _secondPoint = second.SceneObject.AddChild("Eye", Vector3.Left).Transform,
            _parameters = Assets.ByPath.Load<PhysicalConnectionParameters>(Connections.SpringPath)!,
        }).CreateRope();
        _engine.Run(3f);
        // Three seconds without a toggle must leave the distance as it was, which shows that the
        // spring starts slack.
        Assert.Equal(6f, Apart(), 0.05f);

        spring.Toggle();
        _engine.RunUntil(() => Apart() < 2.5f, seconds: 3f);

        // The second toggle lets go. The bodies part at 2 + 2 = 4 units a second, so they cover
        // the gap to 5.8 in about a second unless the spring still pulls.
        spring.Toggle();
        (first.Rigidbody!.Velocity, second.Rigidbody!.Velocity) = (Vector3.Left * 2f, Vector3.Right * 2f);
        _engine.RunUntil(() => Apart() > 5.8f, seconds: 3f);

        float Apart() => Vector3.Distance(first.Root.Position, second.Root.Position);
    }

    [Fact]
    public void AFollowingBodyReachesItsTargetsPose()
    {
        Transform target = new SceneObject("Target").Transform;
        target.SetPose(new Vector3(3f, 1f, 0f), Quaternion.FromAngles(0f, 60f, 0f));
        Body body = Sphere(0f).Rigidbody!;
        (body.Mass, body.UsesGravity) = (1f, false);
        // The body is light and free of gravity here, so only the follower can bring it to the
        // target's position and yaw.
        body.SceneObject.Add(new PhysicalFolow { _target = target, _rigidbody = body });
        _engine.Run(2f);

        AssertNear(target.Position, body.Position);
        Assert.Equal(60f, body.Transform.Forward.Yaw, 1f);
    }

    /// <summary>
    /// Centres lie on the X axis, so the distance between two spheres is the difference of their x,
    /// and the gap is 2 less.
    /// </summary>
    private static InteractableObject Sphere(float x) => Entity(Shapes.Sphere(1f), Solids.Ball, Vector3.Right * x);

    private static InteractableObject Entity(Shape shape, Solids solids, Vector3 position) => Template
        .Build(() => new EntityTemplate("Thing", shape) { Solids = solids }.Build())
        .Instantiate(position, Quaternion.Identity)
        .Require<InteractableObject>();

    private static void AssertNear(Vector3 expected, Vector3 actual) => VectorAssert.Near(expected, actual, within: 0.03f);
}
