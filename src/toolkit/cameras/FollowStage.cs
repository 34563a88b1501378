namespace Tarnwick.Toolkit.Cameras;

/// <summary>The axes along which a follow offset is measured.</summary>
public enum OffsetAxes
{
    World,
    Target,

    /// <summary>Those of the view, so that with an <see cref="OrbitAim"/> the camera circles the target.</summary>
    View,
}

/// <summary>Holds the camera at an offset from the follow target, walls or not.</summary>
public sealed class FollowStage : CameraStage
{
    private Lag _lag;

    public override CameraStep Step => CameraStep.Place;

    public Vector3 FollowOffset { get; set; }

    public OffsetAxes Axes { get; set; }

    /// <summary>How many seconds the camera trails behind; 0 is rigid.</summary>
    public float Damping { get; set; }

    public override void Apply(VirtualCamera camera, ref CameraState state, float deltaTime)
    {
        if (!camera.Follow.IsAlive())
            return;

        Quaternion axes = Axes switch
        {
            OffsetAxes.Target => camera.Follow.Rotation,
            OffsetAxes.View => state.Rotation,
            _ => Quaternion.Identity,
        };
        state.Position = _lag.Follow(camera.Follow.Position, Damping, deltaTime) + axes * FollowOffset;
    }

    public override void Restart(VirtualCamera camera) => _lag.Restart();
}
