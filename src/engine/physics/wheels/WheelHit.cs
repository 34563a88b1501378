namespace Tarnwick.Engine.Physics;

/// <summary>How a wheel stood on the ground in the last step.</summary>
public readonly record struct WheelHit
{
    public Collider Collider { get; init; }

    public Vector3 Point { get; init; }

    public Vector3 Normal { get; init; }

    /// <summary>The way the wheel rolls, along the ground.</summary>
    public Vector3 Forward { get; init; }

    /// <summary>To the wheel's right, along the ground.</summary>
    public Vector3 Sideways { get; init; }

    /// <summary>What the wheel carries, in newtons.</summary>
    public float Load { get; init; }

    /// <summary>Positive when the tread runs forwards faster than the wheel travels, as under power; negative under braking.</summary>
    public float ForwardSlip { get; init; }

    /// <summary>Positive when the wheel slides to its right.</summary>
    public float SidewaysSlip { get; init; }
}
