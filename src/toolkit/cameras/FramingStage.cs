namespace Tarnwick.Toolkit.Cameras;

/// <summary>Keeps a point of the follow target in the middle of the view, at a distance.</summary>
public sealed class FramingStage : CameraStage
{
    private Lag _lag;

    public override CameraStep Step => CameraStep.Place;

    /// <summary>Metres from the target, along its own axes.</summary>
    public Vector3 TrackedOffset { get; set; }

    public float Distance { get; set; } = 4f;

    /// <summary>How many seconds the camera trails behind; 0 is rigid.</summary>
    public float Damping { get; set; } = 0.06f;

    public bool KeepsOutOfWalls { get; set; } = true;

    public override void Apply(VirtualCamera camera, ref CameraState state, float deltaTime)
    {
        if (!camera.Follow.IsAlive())
            return;

        Vector3 tracked = camera.Follow.Position + camera.Follow.Rotation * TrackedOffset;
        state.Position = _lag.Follow(tracked, Damping, deltaTime) - state.Rotation * Vector3.UnitZ * Distance;

        // The tracked point of a target that lies on its back may be under the ground.
        float lowest = camera.Follow.Position.Y + MathF.Abs(TrackedOffset.Y) / 2f;
        state.Anchor = KeepsOutOfWalls ? tracked with { Y = MathF.Max(tracked.Y, lowest) } : null;
    }

    public override void Restart(VirtualCamera camera) => _lag.Restart();
}
