namespace Tarnwick.Engine.Physics;

using Jitter2.Dynamics;

/// <summary>
/// Hands its object to the simulation. The colliders on the object and below it, down to the next body, move as one rigid piece.
/// </summary>
[RunOrder(RunOrderAttribute.Engine)]
public sealed partial class Body : Component
{
    private const float SleepSpin = 0.1f;

    private static int _made;

    private readonly List<Collider> _colliders = [];

    [Authored] private bool _isKinematic;
    [Authored] private bool _usesGravity = true;
    [Authored] private bool _detectsCollisions = true;
    [Authored] private bool _interpolates;

    /// <summary>A kinematic body goes only where it is told to, and pushes everything else out of its way.</summary>
    public bool IsKinematic
    {
        get => _isKinematic;
        set
        {
            if (_isKinematic == value)
                return;

            FollowTransform();
            _isKinematic = value;
            _target = null;
            if (value)
                Halt();

            ApplyMotionType();
        }
    }

    public bool UsesGravity
    {
        get => _usesGravity;
        set
        {
            if (_usesGravity != value)
                WakeUp();

            _usesGravity = value;
        }
    }

    /// <summary>While this is off the body's colliders touch nothing, and no query finds them.</summary>
    public bool DetectsCollisions
    {
        get => _detectsCollisions;
        set => ChangeMass(ref _detectsCollisions, value);
    }

    /// <summary>Shows the body between its last two steps, so that it moves smoothly at any frame rate.</summary>
    public bool Interpolates
    {
        get => _interpolates;
        set
        {
            _interpolates = value;
            if (value && Solid is not null)
                Posing.Interpolate(this);
        }
    }

    /// <summary>No body passes through scenery however fast it is. With this set it does not pass through other bodies either.</summary>
    public bool IsContinuous { get; set; }

    /// <summary>The fastest the body is moved out of something it overlaps, in metres a second.</summary>
    public float MaxDepenetrationSpeed { get; set; } = 10f;

    /// <summary>A hint only: the solver treats all bodies alike.</summary>
    public int SolverIterations { get; set; } = 6;

    /// <summary>A hint only: the solver treats all bodies alike.</summary>
    public int SolverVelocityIterations { get; set; } = 1;

    /// <summary>Lets the body fall asleep at so many times the usual speed and spin.</summary>
    public float SleepTolerance
    {
        get;
        set
        {
            field = value;
            ApplySleepLimits();
        }
    } = 1f;

    public bool IsSleeping => Solid is not { IsActive: true };

    /// <summary>The solver's body, while this one is running. Its origin is the centre of mass; its axes are the object's.</summary>
    internal RigidBody? Solid { get; private set; }

    /// <summary>The nearest body above this one.</summary>
    internal Body? Parent { get; private set; }

    internal List<Collider> Colliders => _colliders;

    /// <summary>The bodies that this one passes through, each with the number of times that was asked for.</summary>
    internal Dictionary<Body, int>? Ignored { get; set; }

    /// <summary>One bit of 64, and the same of all that have ever been ignored: most pairs are told apart without a look-up.</summary>
    internal ulong Mark { get; } = 1UL << _made++;

    internal ulong IgnoredMarks { get; set; }

    /// <summary>The body is awake in the next step, even if it was just about to doze off.</summary>
    public void WakeUp()
    {
        if (Solid is not { } solid)
            return;

        // The solver picks its sleepers a step ahead, and takes that back only for a body which it believes to be asleep.
        bool wasActive = solid.Data.IsActive;
        solid.Data.IsActive = false;
        solid.SetActivationState(true);
        solid.Data.IsActive = wasActive;
    }

    /// <summary>Stops the body until something disturbs it.</summary>
    public void Sleep()
    {
        Halt();
        Solid?.SetActivationState(false);
    }

    /// <summary>Finds the first thing that the body would bump into if it were moved along a direction.</summary>
    public bool Sweep(Vector3 direction, out RayHit hit, float distance = float.PositiveInfinity, Triggers triggers = Triggers.Include)
    {
        Simulation.Flush();
        hit = default;
        foreach (Collider collider in _colliders)
        {
            if (collider.IsTrigger || collider.Shapes is not [ConvexShape shape])
                continue;

            QueryFilter filter = QueryFilter.ObstaclesOf(collider) with { Triggers = triggers };
            if (Cast.First(Search.Sweep(shape, SolidPose, direction, distance, filter, Search.Wanted.Nearest), out RayHit found))
                (hit, distance) = (found, found.Distance);
        }

        return hit.IsHit;
    }

    /// <summary>Finds everything of some layers, but itself, that the body's shape would pass through. Gives the number found.</summary>
    public int SweepAll(Vector3 direction, Span<RayHit> buffer, float distance, LayerMask mask, Triggers triggers = Triggers.Include)
    {
        Simulation.Flush();
        int count = 0;
        foreach (Collider collider in _colliders)
        {
            foreach (RayHit hit in collider.SweepFrom(new Pose(Position, Rotation), direction, distance, QueryFilter.Of(mask, triggers)))
            {
                if (count < buffer.Length && hit.Body != this)
                    buffer[count++] = hit;
            }
        }

        return count;
    }

    /// <summary>The point of the body's solid colliders nearest to a point in the world.</summary>
    public Vector3 ClosestPoint(Vector3 point)
    {
        Vector3 best = WorldCenterOfMass;
        float bestGap = float.PositiveInfinity;
        foreach (Collider collider in _colliders)
        {
            if (collider.IsTrigger)
                continue;

            Vector3 nearest = collider.ClosestPoint(point);
            float gap = Vector3.DistanceSquared(nearest, point);
            if (gap < bestGap)
                (best, bestGap) = (nearest, gap);
        }

        return best;
    }

    /// <summary>The body on an object or the nearest one above it, leaving out those that are switched off.</summary>
    internal static Body? Nearest(Transform? place)
    {
        for (; place is not null; place = place.Parent)
        {
            if (place.Get<Body>() is { IsEnabled: true } body)
                return body;
        }

        return null;
    }

    internal void Take(Collider collider)
    {
        _colliders.Add(collider);
        MarkMassStale();
    }

    internal void Drop(Collider collider)
    {
        _colliders.Remove(collider);
        MarkMassStale();
    }

    internal void ApplySleepLimits() =>
        Solid?.DeactivationThreshold = (SleepSpin * SleepTolerance, PhysicsWorld.SleepSpeed * SleepTolerance);

    protected override void WhenEnabled()
    {
        Solid = Simulation.World.CreateRigidBody();
        Solid.Tag = this;
        Solid.Damping = (0f, 0f);
        Solid.AffectedByGravity = false;
        ApplySleepLimits();
        ApplyMotionType();
        StartMotion();
        Interpolates = _interpolates;
        Transform.Watch(this);
        AnnounceBelow(Transform);
        Simulation.RaiseBodyAdded(this);
    }

    protected override void WhenDisabled()
    {
        if (Solid is null)
            return;

        Simulation.RaiseBodyRemoving(this);
        Transform.Unwatch(this);
        while (_colliders.Count > 0)
            _colliders[^1].Leave();

        Simulation.WakeTouching(Solid);
        Simulation.World.Remove(Solid);
        Solid = null;
        Halt();
        ForgetOrders();
        if (SceneObject.IsActiveInScene)
            AnnounceBelow(Transform);
    }

    protected override void WhenDestroyed() => PairRules.Forget(this);

    /// <summary>Tells the colliders and bodies that this body's coming or going affects to look upwards again.</summary>
    private void AnnounceBelow(Transform place)
    {
        if (place != Transform && place.Get<Body>() is { Solid: not null } nested)
        {
            nested.LookForParent();
            return;
        }

        foreach (Component component in place.SceneObject.Components)
            (component as Collider)?.LookForBody();

        foreach (Transform child in place.ChildSpan)
            AnnounceBelow(child);
    }

    private void ApplyMotionType()
    {
        if (Solid is null)
            return;

        Simulation.WakeTouching(Solid);
        Solid.MotionType = _isKinematic ? MotionType.Kinematic : MotionType.Dynamic;
        WakeUp();
        MarkMassStale();
    }

    private bool Accepts(bool isFinite, string what)
    {
        if (!isFinite)
            Log.Error($"[Physics] Refused a {what} that is not finite for \"{SceneObject?.Path}\".");

        return isFinite;
    }
}
