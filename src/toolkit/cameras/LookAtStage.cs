namespace Tarnwick.Toolkit.Cameras;

/// <summary>Points the camera at its look-at target.</summary>
public sealed class LookAtStage : CameraStage
{
    public override CameraStep Step => CameraStep.Look;

    /// <summary>Metres from the target, along its own axes.</summary>
    public Vector3 TrackedOffset { get; set; }

    public override void Apply(VirtualCamera camera, ref CameraState state, float deltaTime)
    {
        if (camera.LookAt.IsAlive())
            state.Rotation = Quaternion.Looking(camera.LookAt.Position + camera.LookAt.Rotation * TrackedOffset - state.Position);
    }
}
