namespace Tarnwick.Toolkit.Cameras;

/// <summary>Keeps a point of the follow target in the middle of the view, at a distance.</summary>
public sealed class FramingStage : CameraStage
{
    private Lag _lag;

    public override CameraStep Step => CameraStep.Place;

    /// <summary>Metres from the target, along the world's axes, so that it stays above one that lies down or rolls over.</summary>
    public Vector3 TrackedOffset { get; set; }

    public float Distance { get; set; } = 4f;

    /// <summary>How many seconds the camera trails behind; 0 is rigid.</summary>
    public float Damping { get; set; } = 0.06f;

    public bool KeepsOutOfWalls { get; set; } = true;

    public override void Apply(VirtualCamera camera, ref CameraState state, float deltaTime)
    {
        if (!camera.Follow.IsAlive())
            return;

        Vector3 tracked = camera.Follow.Position + TrackedOffset;
        state.Position = _lag.Follow(tracked, Damping, deltaTime) - state.Rotation * Vector3.UnitZ * Distance;
        state.Anchor = KeepsOutOfWalls ? tracked : null;
    }

    public override void Restart(VirtualCamera camera) => _lag.Restart();
}
