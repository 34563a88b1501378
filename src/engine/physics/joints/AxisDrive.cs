namespace Tarnwick.Engine.Physics;

/// <summary>
/// A spring towards a joint's target and a damper towards its target velocity. Angular drives count in radians.
/// It is stable at any stiffness.
/// </summary>
public readonly record struct AxisDrive(float Spring, float Damper, float MaxForce = float.PositiveInfinity)
{
    /// <summary>Spring and damper accelerate the bodies instead of pushing them, so that heavy ones move as light ones do.</summary>
    public bool UsesAcceleration { get; init; }

    /// <summary>
    /// Further than this from its target, in metres or radians, the spring pulls no harder. A stiff drive that gives way like this
    /// carries its load without trembling, which one with a <see cref="MaxForce"/> does not.
    /// </summary>
    public float MaxStretch { get; init; } = float.PositiveInfinity;

    internal bool IsActive => (Spring > 0f || Damper > 0f) && MaxForce > 0f;

    internal bool IsSound => !float.IsNaN(Spring + Damper);
}
