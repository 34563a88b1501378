namespace Tarnwick.Engine.Physics;

/// <summary>
/// A touch between one of the receiver's colliders and another collider, during one step. It is a value, and may be kept.
/// Enumerate it for its points, the hardest pressed first; a contact that has ended has none.
/// </summary>
public readonly struct Contact
{
    private readonly Manifold _manifold;
    private readonly float _side;

    internal Contact(Collider own, Collider other, Body? otherBody, in Manifold manifold, bool isMirrored)
    {
        OwnCollider = own;
        Collider = other;
        Body = otherBody;
        _manifold = manifold;
        _side = isMirrored ? -1f : 1f;
    }

    public Collider OwnCollider { get; }

    /// <summary>The other collider.</summary>
    public Collider Collider { get; }

    /// <summary>The other collider's body, or null for scenery.</summary>
    public Body? Body { get; }

    /// <summary>The object of the other body, or of the other collider when it has no body.</summary>
    public SceneObject SceneObject => Body?.SceneObject ?? Collider.SceneObject;

    public Transform Transform => SceneObject.Transform;

    /// <summary>The other body's velocity minus the receiver's, before the contact changed them.</summary>
    public Vector3 RelativeVelocity => _manifold.RelativeVelocity * _side;

    /// <summary>The total that the receiver took along the normals, in newton seconds.</summary>
    public Vector3 Impulse => _manifold.Impulse * _side;

    /// <summary>
    /// What the receiver would have taken from all that strikes as one, in newton seconds, if nothing had turned. A blow beside the
    /// middle gives less, and so does a limb.
    /// </summary>
    public float HeadOnImpulse
    {
        get
        {
            float mass = OwnCollider.Body!.Mass;
            float share = Body is { IsKinematic: false } other ? 1f - mass / (mass + JointSystem.MassOfAll(other)) : 1f;
            return Vector3.Dot(RelativeVelocity, Normal) * mass * share;
        }
    }

    public int PointCount => _manifold.Count;

    /// <summary>Where the first point is.</summary>
    public Vector3 Point => _manifold.Points[0].Point;

    /// <summary>The first point's normal, which points into the receiver.</summary>
    public Vector3 Normal => _manifold.Points[0].Normal * _side;

    public ContactPoint this[int index]
    {
        get
        {
            ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual(index, PointCount);
            (Vector3 point, Vector3 normal, float impulse) = _manifold.Points[index];
            return new ContactPoint(point, normal * _side, normal * (impulse * _side), OwnCollider, Collider);
        }
    }

    public Enumerator GetEnumerator() => new(this);

    /// <summary>Walks the points of a contact.</summary>
    public struct Enumerator(Contact contact)
    {
        private int _index = -1;

        public readonly ContactPoint Current => contact[_index];

        public bool MoveNext() => ++_index < contact.PointCount;
    }
}
