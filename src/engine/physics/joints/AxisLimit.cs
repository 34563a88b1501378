namespace Tarnwick.Engine.Physics;

/// <summary>Where a joint stops, in metres or degrees, and the share of its speed with which it rebounds there.</summary>
public readonly record struct AxisLimit(float Value, float Bounciness = 0f);
