namespace Tarnwick.Engine.Physics;

/// <summary>Makes a limit yield and pull back like a spring. With no spring the limit is a hard stop.</summary>
public readonly record struct LimitSpring(float Spring, float Damper)
{
    internal bool IsSoft => Spring > 0f;
}
