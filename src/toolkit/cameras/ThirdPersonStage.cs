namespace Tarnwick.Toolkit.Cameras;

/// <summary>Looks over the follow target's shoulder, whichever way the camera is turned. At distance 0 it is a first-person view.</summary>
public sealed class ThirdPersonStage : CameraStage
{
    private Lag _lag;

    public override CameraStep Step => CameraStep.Place;

    /// <summary>Metres from the target: y is straight up, x and z are along the view.</summary>
    public Vector3 ShoulderOffset { get; set; }

    public float Distance { get; set; } = 2f;

    /// <summary>How many seconds the camera trails behind; 0 is rigid.</summary>
    public float Damping { get; set; }

    public bool KeepsOutOfWalls { get; set; } = true;

    public override void Apply(VirtualCamera camera, ref CameraState state, float deltaTime)
    {
        if (!camera.Follow.IsAlive())
            return;

        Vector3 pivot = camera.Follow.Position + Vector3.UnitY * ShoulderOffset.Y;
        var arm = new Vector3(ShoulderOffset.X, 0f, ShoulderOffset.Z - Distance);
        state.Position = _lag.Follow(pivot, Damping, deltaTime) + state.Rotation * arm;
        state.Anchor = KeepsOutOfWalls ? pivot : null;
    }

    public override void Restart(VirtualCamera camera) => _lag.Restart();
}
