using Tarnwick.Engine.Physics;

/// <summary>Goes to where a ball cast along a pointer lands, or to the origin when it meets nothing.</summary>
public sealed class TestMove : Component
{
    private const float Radius = 0.1f, Range = 100f;

    [Authored] internal Transform _position = null!;
    [Authored] internal Transform _direction = null!;

    protected override void AfterUpdates()
    {
        Cast.Sphere(_position.Position, Radius, _direction.Forward, out RayHit hit, Range, LayerMask.All, Triggers.Ignore);
        Transform.Position = hit.Point;
    }
}
