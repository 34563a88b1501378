namespace Kestrow;

using Tarnwick.Engine.Physics;

/// <summary>A hinge that a loose piece may be left hanging on. Anchor and axis are in the piece's space; angles in degrees.</summary>
public sealed record PartJoint
{
    public Vector3 hingeAnchor;
    public Vector3 hingeAxis;

    public bool useLimits;
    public float minLimit;
    public float maxLimit;
    public float bounciness;

    public bool useSpring;
    public float springTargetPosition;
    public float springForce;
    public float springDamper;

    /// <summary>Whether the wind lifts the piece, and tears it off above <see cref="maxDetachSpeed"/>.</summary>
    public bool UseDetachSpeed;

    public float springTargetPositionMaxSpeed;
    public float springForceMaxSpeed;
    public float maxDetachSpeed;

    /// <summary>The way the vehicle must go for the wind to catch the piece: 1 forwards, -1 backwards.</summary>
    public int carDirection;

    public float DetachTime;

    internal Hinge MakeHinge() => new()
    {
        Anchor = hingeAnchor,
        Axis = hingeAxis,
        FindsConnectedAnchor = false,
        Limits = useLimits ? new HingeLimits(minLimit, maxLimit, bounciness) : null,
        Spring = useSpring ? new HingeSpring(springForce, springDamper, springTargetPosition) : null,
    };
}
