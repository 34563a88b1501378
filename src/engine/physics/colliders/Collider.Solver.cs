namespace Tarnwick.Engine.Physics;

using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;

/// <content>Keeps the solver's shapes in step with the collider. Changes are noted as they come, and applied together later.</content>
public abstract partial class Collider : ITransformWatcher
{
    private RigidBodyShape[] _shapes = [];
    private RigidBody? _scenerySolid;
    private Vector3 _scale;
    private Vector3 _mountedOffset;
    private bool _isStale;
    private bool _isReshaped;
    private bool _mayHaveNewBody;
    private bool _hasShifted;
    private bool _isMountedAsTrigger;

    /// <summary>The body whose solid holds the shapes.</summary>
    internal Body? Carrier { get; private set; }

    /// <summary>Orders the two colliders of a pair, the same way in every run.</summary>
    internal int Serial { get; private set; }

    internal ReadOnlySpan<RigidBodyShape> Shapes => _shapes;

    /// <summary>The solid that holds the shapes, while the collider is in the solver.</summary>
    internal RigidBody? Solid => _shapes.Length > 0 ? _shapes[0].RigidBody : null;

    /// <summary>What the collider adds to its body's mass, about the body's origin.</summary>
    internal MassShare Mass =>
        IsTrigger || IsFaceted || !HasVolume ? default : Geometry.Mass.Placed(Placement.Position, Placement.Rotation);

    /// <summary>The hooks that a report about this collider would reach.</summary>
    internal ContactHooks Audience => SceneObject.ContactHooks | (Carrier?.SceneObject.ContactHooks ?? ContactHooks.None);

    private protected virtual bool HasVolume => true;

    /// <summary>Whether the solver gets separate triangles instead of one convex volume.</summary>
    private protected virtual bool IsFaceted => false;

    private ConvexGeometry Geometry { get; set; }

    /// <summary>Where the volume is, from the body's origin; for scenery, in the world.</summary>
    private Pose Placement { get; set; }

    void ITransformWatcher.Moved(Transform transform)
    {
        // When the simulation moves a body, its colliders keep their places on it.
        if (!Posing.IsUnderWay)
            MarkStale();
    }

    protected override void WhenReparented() => LookForBody();

    internal void LookForBody()
    {
        _mayHaveNewBody = true;
        MarkStale();
    }

    internal void Refresh()
    {
        _isStale = false;
        if (!IsRunning)
            return;

        if (_mayHaveNewBody)
            Join(Body.Nearest(Transform));

        Vector3 scale = Transform.WorldScale;
        Pose placement = FindPlacement(scale);
        _isReshaped |= !Tolerance.IsSameScale(scale, _scale);
        if (!_isReshaped && Tolerance.IsSame(placement, Placement))
            return;

        ConvexGeometry geometry = Measure(scale);
        if (!(placement.Position + geometry.HalfSize * (1f + geometry.Radius)).AllFinite)
        {
            Log.Error($"[Physics] Refused a place or size that is not finite for the collider of \"{SceneObject.Path}\".");
            return;
        }

        (_scale, Placement, Geometry, _hasShifted) = (scale, placement, geometry, true);
        if (Carrier is null)
            MountAsScenery();
        else
            Carrier.MarkMassStale();
    }

    /// <summary>Puts the shapes on the body's solid, whose origin is at <paramref name="centerOfMass"/>.</summary>
    internal void MountOn(RigidBody solid, Vector3 centerOfMass)
    {
        Vector3 offset = Placement.Position - centerOfMass;
        bool isMoved = _hasShifted || offset != _mountedOffset;
        if (isMoved || _isReshaped || Solid != solid || IsFaceted != _shapes[0] is FacetShape)
            Mount(solid, offset, Placement.Rotation);
    }

    /// <summary>All that the volume would pass through. It needs no shapes, so it also serves a body that detects nothing.</summary>
    internal ReadOnlySpan<RayHit> SweepFrom(Pose body, Vector3 direction, float distance, QueryFilter filter) =>
        IsTrigger || IsFaceted || !HasVolume ? [] : Search.Sweep(Geometry, body * Placement, direction, distance, filter, Search.Wanted.All);

    internal void Unmount()
    {
        if (Solid is { } solid)
        {
            Simulation.WakeTouching(solid);
            solid.RemoveShapes(_shapes, MassInertiaUpdateMode.Preserve);
            Simulation.Unregister(this);
            if (_isMountedAsTrigger)
                TriggerTracker.Remove(this);
        }

        _shapes = [];
    }

    /// <summary>Leaves the body or the scenery, and with it the solver.</summary>
    internal void Leave()
    {
        Unmount();
        Carrier?.Drop(this);
        Carrier = null;
        if (_scenerySolid is not null)
            Simulation.World.Remove(_scenerySolid);

        _scenerySolid = null;
        _isReshaped = true;
    }

    /// <summary>Has the solver look at everything this collider touches afresh.</summary>
    internal void ForgetContacts()
    {
        if (Solid is not { } solid)
            return;

        Simulation.WakeTouching(solid);
        solid.ClearContactCache();
    }

    protected override void WhenEnabled()
    {
        if (Serial == 0)
            Serial = Simulation.NextSerial();

        Transform.Watch(this);
        _isReshaped = true;
        LookForBody();
    }

    protected override void WhenDisabled()
    {
        Transform.Unwatch(this);
        Leave();
    }

    protected override void WhenLayerChanged()
    {
        if (Solid is { } solid)
            Simulation.WakeTouching(solid);
    }

    protected override void WhenDestroyed() => PairRules.Forget(this);

    private protected void Reshape()
    {
        _isReshaped = true;
        MarkStale();
    }

    private protected virtual RigidBodyShape[] CutFacets(Vector3 scale, Vector3 offset, Quaternion rotation) => [];

    private void MarkStale()
    {
        if (_isStale || !IsRunning)
            return;

        _isStale = true;
        Simulation.StaleColliders.Add(this);
    }

    private void Join(Body? body)
    {
        _mayHaveNewBody = false;
        if (body == Carrier)
            return;

        Leave();
        Carrier = body;
        body?.Take(this);
    }

    private Pose FindPlacement(Vector3 scale)
    {
        if (Carrier?.SceneObject == SceneObject)
            return new Pose(LocalCenter * scale, Quaternion.Identity);

        Vector3 center = Transform.PointToWorld(LocalCenter);
        if (Carrier is null)
            return new Pose(center, Transform.Rotation);

        var back = Quaternion.Conjugate(Carrier.Transform.Rotation);
        return new Pose(back * (center - Carrier.Transform.Position), (back * Transform.Rotation).Normalized);
    }

    private void MountAsScenery()
    {
        if (_scenerySolid is null)
        {
            _scenerySolid = Simulation.World.CreateRigidBody();
            _scenerySolid.MotionType = MotionType.Static;
        }

        // Each of these goes over every triangle of a concave mesh.
        if (Placement.Position != (Vector3)_scenerySolid.Position)
            _scenerySolid.Position = Placement.Position;

        if (Placement.Rotation != (Quaternion)_scenerySolid.Orientation)
            _scenerySolid.Orientation = Placement.Rotation;

        if (!_isReshaped)
            return;

        Mount(_scenerySolid, Vector3.Zero, Quaternion.Identity);

        // The solver would go over every triangle of a new location for a second, until it had seen that nothing moves.
        _scenerySolid.SetActivationState(false);
    }

    private void Mount(RigidBody solid, Vector3 offset, Quaternion rotation)
    {
        (_isReshaped, _hasShifted, _mountedOffset) = (false, false, offset);
        if (_shapes is [ConvexShape mounted] && HasVolume && !IsFaceted && _isMountedAsTrigger == IsTrigger)
        {
            mounted.Place(Geometry, offset, rotation);
            Simulation.World.DynamicTree.Update(mounted);
            if (!IsTrigger)
                ForgetContacts();

            return;
        }

        Unmount();
        if (!HasVolume)
            return;

        _isMountedAsTrigger = IsTrigger;
        _shapes = IsFaceted ? CutFacets(_scale, offset, rotation) : [NewConvexShape(offset, rotation)];
        solid.AddShapes(_shapes, MassInertiaUpdateMode.Preserve);
        Simulation.Register(this);
        if (IsTrigger)
            TriggerTracker.Add(this);
    }

    private ConvexShape NewConvexShape(Vector3 offset, Quaternion rotation)
    {
        var shape = new ConvexShape(this);
        shape.Place(Geometry, offset, rotation);
        return shape;
    }
}
