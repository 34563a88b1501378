using CodeBase.Infrastructure.Services;

/// <summary>A camera rig that sits on a target, and either orbits it by the look input or turns with it. It is on no template.</summary>
public sealed class PlayerCinemaCamera : Component
{
    [Authored] internal Transform? _target;

    /// <summary>Degrees for each unit of look input.</summary>
    [Authored] internal float rotationSpeed = 5f;
    [Authored] internal float minVerticalAngle = -30f;
    [Authored] internal float maxVerticalAngle = 60f;
    [Authored] internal bool followRotation;
    [Authored] internal float followRotationSpeed = 5f;

    private InputService _inputService = null!;
    private float _yaw;
    private float _pitch;

    public void Construct(InputService inputService) => _inputService = inputService;

    protected override void WhenStarted() => (_pitch, _yaw) = (Maths.DeltaAngle(0f, Transform.Angles.X), Transform.Angles.Y);

    protected override void EachFrame()
    {
        if (_target.IsAlive())
            Transform.Position = _target.Position;
    }

    protected override void AfterUpdates()
    {
        if (!_target.IsAlive())
            return;

        Vector2 look = _inputService.InputData.Camera.Look.Vector * rotationSpeed;
        _yaw += look.X;
        _pitch = Maths.Clamp(_pitch - look.Y, minVerticalAngle, maxVerticalAngle);
        Transform.SetPose(_target.Position, followRotation
            ? Maths.Lerp(Transform.Rotation, _target.Rotation, Clock.DeltaTime * followRotationSpeed)
            : Quaternion.FromAngles(_pitch, _yaw, 0f));
    }
}
