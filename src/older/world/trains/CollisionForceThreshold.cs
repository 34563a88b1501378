using Tarnwick.Engine.Physics;

/// <summary>What a collision is measured by.</summary>
public enum CollisionForceSource { Impulse, RelativeVelocity }

/// <summary>How hard a collision must be. One that is exactly at the threshold is not greater than it.</summary>
public readonly record struct CollisionForceThreshold(CollisionForceSource Source, float ImpulseMagnitude, float RelativeVelocityMagnitude)
{
    public static bool operator >(Contact collision, CollisionForceThreshold threshold) => threshold.CompareTo(collision) > 0;

    public static bool operator <(Contact collision, CollisionForceThreshold threshold) => threshold.CompareTo(collision) < 1;

    /// <summary>1 for a collision above the threshold, -1 for one below it.</summary>
    public int CompareTo(Contact collision) => Source switch
    {
        CollisionForceSource.Impulse => ImpulseCompareTo(collision.Impulse),
        CollisionForceSource.RelativeVelocity => RelativeVelocityCompareTo(collision.RelativeVelocity),
        _ => throw new NotImplementedException($"A collision cannot be measured by {Source}."),
    };

    public int ImpulseCompareTo(Vector3 impulse) => impulse.Length().CompareTo(ImpulseMagnitude);

    public int RelativeVelocityCompareTo(Vector3 velocity) => velocity.Length().CompareTo(RelativeVelocityMagnitude);
}
