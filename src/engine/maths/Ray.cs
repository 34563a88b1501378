namespace Tarnwick.Engine;

/// <summary>A half line. Its direction has unit length, or is zero.</summary>
public readonly struct Ray(Vector3 origin, Vector3 direction)
{
    public Vector3 Origin { get; } = origin;

    public Vector3 Direction { get; } = direction.Normalized;

    public Vector3 PointAt(float distance) => Origin + Direction * distance;

    /// <summary>Whether the plane lies ahead. The distance is negative for a plane behind and 0 for a parallel one.</summary>
    public bool Meets(Plane plane, out float distance)
    {
        float approach = Vector3.Dot(plane.Normal, Direction);
        distance = MathF.Abs(approach) < 1e-7f ? 0f : -plane.DistanceTo(Origin) / approach;
        return distance > 0f;
    }
}
