namespace Tarnwick.Toolkit.Cameras;

using Tarnwick.Engine.Input;

/// <summary>Turns the camera by the player's look input, which it reads itself. With a placing stage, that orbits the target.</summary>
public sealed class OrbitAim : CameraStage
{
    static OrbitAim() => Runtime.OnReset(static () => LookInput = null);

    /// <summary>The action that turns every orbit aim.</summary>
    public static InputAction? LookInput { get; set; }

    public override CameraStep Step => CameraStep.Turn;

    public OrbitAxis Yaw { get; set; } = new();

    /// <summary>Positive looks down.</summary>
    public OrbitAxis Pitch { get; set; } = new() { Min = -70f, Max = 80f };

    /// <summary>Measures the angles from the follow target and not from the world, as for a view from a driver's seat.</summary>
    public bool TurnsWithTarget { get; set; }

    public override void Apply(VirtualCamera camera, ref CameraState state, float deltaTime)
    {
        Vector2 look = LookInput?.Vector ?? Vector2.Zero;
        float heading = !TurnsWithTarget && camera.Follow.IsAlive() ? YawOf(camera.Follow.Forward) : 0f;
        Yaw.Advance(look.X, look == Vector2.Zero, heading, deltaTime);
        Pitch.Advance(-look.Y, look == Vector2.Zero, 0f, deltaTime);
        state.Rotation = FrameOf(camera) * Quaternion.FromAngles(Pitch.Value, Yaw.Value, 0f);
    }

    public override void Restart(VirtualCamera camera)
    {
        Quaternion rotation = Quaternion.Inverse(FrameOf(camera)) * camera.Transform.Rotation;
        (Vector3 forward, Vector3 up) = (rotation * Vector3.UnitZ, rotation * Vector3.UnitY);

        // Looking straight up or down, only the top of the view still tells the heading.
        Yaw.Set(YawOf(MathF.Abs(forward.Y) > 0.999f ? up * -forward.Y : forward));
        Pitch.Set(-float.RadiansToDegrees(MathF.Asin(Math.Clamp(forward.Y, -1f, 1f))));
        Yaw.CancelRecentering();
        Pitch.CancelRecentering();
    }

    private static float YawOf(Vector3 direction) => float.RadiansToDegrees(MathF.Atan2(direction.X, direction.Z));

    private Quaternion FrameOf(VirtualCamera camera) =>
        TurnsWithTarget && camera.Follow.IsAlive() ? camera.Follow.Rotation : Quaternion.Identity;
}
