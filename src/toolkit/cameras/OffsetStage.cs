namespace Tarnwick.Toolkit.Cameras;

/// <summary>Shifts the placed camera along its own axes, to put the target off centre.</summary>
public sealed class OffsetStage : CameraStage
{
    public override CameraStep Step => CameraStep.Offset;

    public Vector3 Offset { get; set; }

    public override void Apply(VirtualCamera camera, ref CameraState state, float deltaTime) => state.Position += state.Rotation * Offset;
}
