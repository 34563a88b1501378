using Tarnwick.Engine.Physics;

/// <summary>Draws a camera in over the pivot of its rig for as long as a wall or the ground stands between them.</summary>
[RunOrder(CameraRigPart.AfterBodies + 2)]
public sealed class CameraClearance : Component
{
    private const float Radius = 0.15f;

    /// <summary>Left before a surface, as a cast passes through what it starts in touch with.</summary>
    private const float Gap = 0.01f;

    /// <summary>From a neck to above the head, or from the ground to above somebody who lies there.</summary>
    private const float Lift = 0.35f;

    /// <summary>The share of the way back that is regained each second, once the view is free.</summary>
    private const float ReturnRate = 3f;

    [Authored] internal Transform _pivot = null!;
    [Authored] internal LayerMask _obstacles;

    private float _share = 1f;

    protected override void AfterUpdates()
    {
        Vector3 start = _pivot.Position, goal = Transform.Parent!.Position;
        Vector3 rise = Vector3.Up * MathF.Min(Lift, Vector3.Distance(start, goal));
        start += rise * FreeShare(start, rise);
        Vector3 arm = goal - start;

        _share = Math.Min(FreeShare(start, arm), _share + ReturnRate * Clock.RealDeltaTime);
        Transform.Position = start + arm * _share;
    }

    private float FreeShare(Vector3 from, Vector3 way) =>
        way.Length() is > Gap and var length && Cast.Sphere(from, Radius, way, out RayHit hit, length, _obstacles, Triggers.Ignore)
            ? (hit.Distance - Gap) / length
            : 1f;
}
