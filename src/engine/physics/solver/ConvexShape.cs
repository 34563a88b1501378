namespace Tarnwick.Engine.Physics;

using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

/// <summary>The solver's view of a convex collider: its geometry, placed in the frame of the solid that carries it.</summary>
internal sealed class ConvexShape(Collider owner) : RigidBodyShape, IDynamicTreeProxy
{
    private const float FramesOfLead = 6f;
    private const float MaxLead = 1f;
    private const float Slack = 0.05f;
    private const float MaxFiledLimbSpeed = 1.5f;

    private ConvexGeometry _geometry;
    private Vector3 _offset;
    private Quaternion _rotation = Quaternion.Identity;
    private bool _isRotated;
    private (Vector3 Below, Vector3 Above) _room;

    public Collider Owner { get; } = owner;

    /// <summary>A collider that changes its body, or starts or stops being a trigger, gets a new shape.</summary>
    public Body? Carrier { get; } = owner.Carrier;

    public bool IsTrigger { get; } = owner.IsTrigger;

    /// <summary>Half the size across the thinnest side.</summary>
    public float Thickness => _geometry.Thickness;

    /// <summary>
    /// The tree files a shape with room for where this takes it, and never shrinks that. Limbs that fell fast into a heap would each
    /// keep a box as tall as the heap, and be paired with all the others.
    /// </summary>
    JVector IDynamicTreeProxy.Velocity =>
        PairRules.IsLimb(Owner.SceneObject.Layer) ? ((Vector3)Velocity).ClampedTo(MaxFiledLimbSpeed) : Velocity;

    public void Place(in ConvexGeometry geometry, Vector3 offset, Quaternion rotation)
    {
        _geometry = geometry;
        _offset = offset;
        _rotation = rotation;
        _isRotated = !rotation.IsIdentity;
    }

    /// <summary>Files the shape anew in the solver's tree. That is slow, so it gets room to go on like this for a few frames.</summary>
    public void Refile(Vector3 move)
    {
        Vector3 lead = (move * FramesOfLead).ClampedTo(MaxLead);
        _room = (Vector3.Min(lead, Vector3.Zero) - new Vector3(Slack), Vector3.Max(lead, Vector3.Zero) + new Vector3(Slack));
        RigidBody!.World.DynamicTree.Update(this);
        _room = default;
        UpdateWorldBoundingBox();
    }

    public override void SupportMap(in JVector direction, out JVector result)
    {
        result = _offset + (_isRotated ? _rotation * _geometry.Furthest(Unrotate(direction)) : _geometry.Furthest(direction));
    }

    public override void GetCenter(out JVector point) => point = _offset + _rotation * _geometry.Middle;

    public override void CalculateBoundingBox(in JQuaternion orientation, in JVector position, out JBoundingBox box)
    {
        Quaternion turn = orientation;
        (Vector3 Min, Vector3 Max) bounds = _geometry.BoundsAt((Vector3)position + turn * _offset, _isRotated ? turn * _rotation : turn);
        box = new JBoundingBox(bounds.Min + _room.Below, bounds.Max + _room.Above);
    }

    public override bool LocalRayCast(in JVector origin, in JVector direction, out JVector normal, out float lambda)
    {
        bool isHit = _geometry.CastRay(Unrotate((Vector3)origin - _offset), Unrotate(direction), out Vector3 outward, out lambda);
        normal = _rotation * outward;
        return isHit;
    }

    private Vector3 Unrotate(Vector3 vector) => Quaternion.Conjugate(_rotation) * vector;
}
