using Tarnwick.Engine.Physics;

/// <summary>Draws a camera from its parent towards the pivot of its rig for as long as a wall or the ground stands between them.</summary>
[RunOrder(CameraRigPart.AfterBodies + 2)]
public sealed class CameraClearance : Component
{
    /// <summary>Less than the height of a pivot in somebody who lies on the ground.</summary>
    private const float Radius = 0.08f;

    /// <summary>The share of the way back that is regained each second, once the view is free.</summary>
    private const float ReturnRate = 3f;

    [Authored] internal Transform _pivot = null!;
    [Authored] internal LayerMask _obstacles;

    private float _share = 1f;

    protected override void AfterUpdates()
    {
        Vector3 arm = Transform.Parent!.Position - _pivot.Position;
        float length = arm.Length();
        float free = length > Radius
            && Cast.Sphere(_pivot.Position, Radius, arm / length, out RayHit hit, length, _obstacles, Triggers.Ignore)
                ? hit.Distance / length
                : 1f;

        _share = Math.Min(free, _share + ReturnRate * Clock.RealDeltaTime);
        Transform.Position = _pivot.Position + arm * _share;
    }
}
