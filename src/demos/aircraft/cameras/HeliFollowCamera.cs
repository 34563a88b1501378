namespace HelicopterPhysics.Cameras;

/// <summary>Trails behind and above the helicopter.</summary>
public sealed class HeliFollowCamera : BaseHeliCamera
{
    public float Height = 2f;
    public float Distance = 2f;

    /// <summary>The seconds by which it lags.</summary>
    public float CameraSpeed = 2f;

    private Vector3 _currentVelocity;

    public override void HandleCamera()
    {
        TargetPos = Rb.Position - Rb.Transform.Forward.Horizontal.Normalized * Distance + Vector3.Up * Height;
        WatchFrom(Maths.SmoothDamp(Transform.Position, TargetPos, ref _currentVelocity, CameraSpeed, deltaTime: Clock.Step));
    }
}
