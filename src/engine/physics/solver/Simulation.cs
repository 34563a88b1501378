namespace Tarnwick.Engine.Physics;

using Jitter2;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;

/// <summary>Owns the solver's world, and keeps it in step with the scene.</summary>
internal static partial class Simulation
{
    private static readonly Dictionary<ulong, Collider> CollidersByShape = [];
    private static World? _world;
    private static int _lastSerial;
    private static bool _isFlushing;

    static Simulation()
    {
        FrameLoop.On(FramePhase.BeforeStep, Posing.EndBlend);
        FrameLoop.On(FramePhase.Simulate, Step);
        FrameLoop.On(FramePhase.AfterSteps, () => Posing.ShowBetweenSteps(_isSolving ? Clock.StepFraction : 1f));
        Runtime.OnReset(Reset);
    }

    /// <summary>A body has got its solid.</summary>
    public static event Action<Body>? BodyAdded;

    /// <summary>A body is about to lose its solid, and with it all constraints on that.</summary>
    public static event Action<Body>? BodyRemoving;

    /// <summary>A body's mass, inertia, centre of mass or being kinematic has changed.</summary>
    public static event Action<Body>? MassChanged;

    public static World World => _world ??= CreateWorld();

    /// <summary>What a joint holds on to when it is fixed to the world: a solid at the origin that never moves.</summary>
    public static RigidBody Anchor => World.NullBody;

    public static List<Body> StalePoses { get; } = [];

    public static List<Collider> StaleColliders { get; } = [];

    public static List<Body> StaleMasses { get; } = [];

    /// <summary>The bodies that were given a force or a move for the coming step.</summary>
    public static List<Body> Ordered { get; } = [];

    /// <summary>Applies to the solver whatever has changed in the scene.</summary>
    public static void Flush()
    {
        if (StalePoses.Count + StaleColliders.Count + StaleMasses.Count == 0 || _isFlushing)
            return;

        _isFlushing = true;
        try
        {
            Drain(StalePoses, static body => body.FollowTransform());
            Drain(StaleColliders, static collider => collider.Refresh());
            Drain(StaleMasses, static body => body.RefreshMass());
        }
        finally
        {
            _isFlushing = false;
        }
    }

    public static void IgnoreBodies(Body a, Body b, bool ignore) => PairRules.Ignore(a, b, ignore);

    public static int NextSerial() => ++_lastSerial;

    public static void Register(Collider collider)
    {
        foreach (RigidBodyShape shape in collider.Shapes)
            CollidersByShape[shape.ShapeId] = collider;
    }

    public static void Unregister(Collider collider)
    {
        foreach (RigidBodyShape shape in collider.Shapes)
            CollidersByShape.Remove(shape.ShapeId);
    }

    public static Collider ColliderOf(ulong shapeId) => CollidersByShape[shapeId];

    public static void Teleport(RigidBody solid, Vector3 position, Quaternion rotation)
    {
        Vector3 move = position - (Vector3)solid.Data.Position;
        solid.Data.Position = position;
        if (!solid.IsActive || solid.MotionType != MotionType.Kinematic || solid.Contacts.Count > 0)
        {
            solid.Orientation = rotation;
            solid.SetActivationState(true);
            return;
        }

        // The limbs of a crowd come this way every frame. The setter would take each out of the tree and put it back.
        solid.Data.Orientation = rotation;
        DynamicTree tree = World.DynamicTree;
        foreach (RigidBodyShape shape in solid.Shapes)
        {
            shape.UpdateWorldBoundingBox();
            if (tree.Nodes[((IDynamicTreeProxy)shape).NodePtr].ExpandedBox.Contains(shape.WorldBoundingBox))
                continue;

            if (shape is ConvexShape convex)
                convex.Refile(move);
            else
                tree.Update(shape);
        }
    }

    public static void WakeTouching(RigidBody solid)
    {
        foreach (Arbiter arbiter in solid.Contacts)
        {
            (arbiter.Body1.Tag as Body)?.WakeUp();
            (arbiter.Body2.Tag as Body)?.WakeUp();
        }
    }

    public static void WakeAll() => ForEachBody(static body => body.WakeUp());

    public static void ForEachBody(Action<Body> action)
    {
        if (_world is null)
            return;

        foreach (RigidBody solid in _world.RigidBodies)
        {
            if (solid.Tag is Body body)
                action(body);
        }
    }

    public static void RaiseBodyAdded(Body body) => BodyAdded?.Invoke(body);

    public static void RaiseBodyRemoving(Body body) => BodyRemoving?.Invoke(body);

    public static void RaiseMassChanged(Body body) => MassChanged?.Invoke(body);

    private static void Drain<T>(List<T> stale, Action<T> refresh)
    {
        for (int index = 0; index < stale.Count; index++)
        {
            try
            {
                refresh(stale[index]);
            }
            catch (ArgumentException refusal)
            {
                // The solver turns down sizes that make no sense. One such object must not stop the rest.
                Log.Exception(refusal);
            }
        }

        stale.Clear();
    }

    private static World CreateWorld()
    {
        var world = new World
        {
            Gravity = Vector3.Zero,
            SubstepCount = Substeps,
            SolverIterations = (Iterations, Relaxations),
            ThreadModel = World.ThreadModelType.Persistent,
            BroadPhaseFilter = new PairRules(),
        };
        world.NarrowPhaseFilter = new Landings(world);
        world.DynamicTree.Filter = PairRules.AreTracked;
        world.PreStep += BeginSearch;
        world.PreSubStep += BeginSubstep;
        world.PostSubStep += EndSubstep;
        world.IslandDeactivated += Halt;
        return world;
    }

    /// <summary>The solver leaves a sleeping body the crawl it had when it dozed off.</summary>
    private static void Halt(Island island)
    {
        foreach (RigidBody solid in island.Bodies)
            solid.Data.Velocity = solid.Data.AngularVelocity = default;
    }

    private static void Reset()
    {
        _world?.Dispose();
        _world = null;
        _lastSerial = 0;
        _lastSolvedStep = 0f;
        _isSolving = false;
        CollidersByShape.Clear();
        StalePoses.Clear();
        StaleColliders.Clear();
        StaleMasses.Clear();
        Ordered.Clear();
        Posing.Reset();
        ContactTracker.Reset();
        TriggerTracker.Reset();
    }
}
