namespace Tarnwick.Engine.Physics;

using Jitter2.Collision;

/// <summary>
/// A volume that things bump into, or, as a trigger, only pass through. It is part of the nearest <see cref="Physics.Body"/> on its
/// object or above; without one it is scenery.
/// </summary>
[RunOrder(RunOrderAttribute.Engine)]
public abstract partial class Collider : Component
{
    [Authored] private bool _isTrigger;
    [Authored] private PhysicsMaterial? _material;

    private protected Collider()
    {
    }

    public bool IsTrigger
    {
        get => _isTrigger;
        set => Change(ref _isTrigger, value);
    }

    public PhysicsMaterial? Material
    {
        get => _material;
        set
        {
            _material = value;
            ForgetContacts();
        }
    }

    /// <summary>The body that this collider is part of, or null for scenery.</summary>
    public Body? Body => IsRunning && !_mayHaveNewBody ? Carrier : Body.Nearest(Transform);

    /// <summary>The box around the collider, along the world's axes.</summary>
    public Bounds Bounds
    {
        get
        {
            (ConvexGeometry geometry, Pose pose) = InWorld();
            (Vector3 min, Vector3 max) = geometry.BoundsAt(pose.Position, pose.Rotation);
            return new Bounds((min + max) / 2f, max - min);
        }
    }

    internal PhysicsMaterial Surface => _material ?? PhysicsMaterial.Default;

    /// <summary>The colliders that this one passes through.</summary>
    internal HashSet<Collider>? Ignored { get; set; }

    /// <summary>The middle of the volume in the object's own space.</summary>
    private protected abstract Vector3 LocalCenter { get; }

    /// <summary>The point of the collider nearest to a point in the world; that point itself when it is inside.</summary>
    public virtual Vector3 ClosestPoint(Vector3 point)
    {
        (ConvexGeometry geometry, Pose pose) = InWorld();
        Vector3 local = Quaternion.Conjugate(pose.Rotation) * (point - pose.Position);
        Vector3 nearest = geometry.ClosestPoint(local);
        return nearest == local ? point : pose.Position + pose.Rotation * nearest;
    }

    /// <summary>The volume where it is now, or as it would be at another scale.</summary>
    internal Volume InWorld(float scale = 1f) =>
        new(Measure(Transform.WorldScale * scale), new Pose(Transform.PointToWorld(LocalCenter), Transform.Rotation));

    internal static Collider Of(IDynamicTreeProxy shape) => shape is ConvexShape convex ? convex.Owner : ((FacetShape)shape).Owner;

    /// <summary>The volume in metres, for an object of the given scale.</summary>
    private protected abstract ConvexGeometry Measure(Vector3 scale);

    private protected void Change<T>(ref T setting, T value)
    {
        if (EqualityComparer<T>.Default.Equals(setting, value))
            return;

        setting = value;
        Reshape();
    }

}
