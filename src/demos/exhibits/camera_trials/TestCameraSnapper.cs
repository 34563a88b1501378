/*
 * Holds its object on a target and turns it by the look input or after the target. Construct must
 * supply the input service before the first AfterUpdates, which reads it in both modes.
 */
using CodeBase.Infrastructure.Services;

/// <summary>Sits on a target, and turns either by the look action or after the target.</summary>
public sealed class TestCameraSnapper : Component
{
    [Authored] internal Transform _target = null!;
    [Authored] internal float rotationSpeed = 5f;
    [Authored] internal float minVerticalAngle = -30f, maxVerticalAngle = 60f;
    [Authored] internal bool followRotation;
    [Authored] internal float followRotationSpeed = 5f;

    private IInputService _inputService = null!;
    private float _yaw, _pitch;

    public void Construct(IInputService inputService) => _inputService = inputService;

    /// <summary>
    /// DeltaAngle makes the pitch signed, so 350 becomes -10. Unsigned, it would be clamped to the
    /// upper limit of 60.
    /// </summary>
    protected override void WhenStarted() => (_yaw, _pitch) = (Transform.Angles.Y, Maths.DeltaAngle(0f, Transform.Angles.X));

    protected override void EachFrame() => Transform.Position = _target.Position;

    protected override void AfterUpdates()
    {
        Vector2 look = _inputService.InputData.Camera.Look.Vector * rotationSpeed;
        _yaw += look.X;
        _pitch = Maths.Clamp(_pitch - look.Y, minVerticalAngle, maxVerticalAngle);
        // Places the object again, since the target may have moved after EachFrame.
        Transform.SetPose(_target.Position, followRotation
            ? Maths.Lerp(Transform.Rotation, _target.Rotation, Clock.DeltaTime * followRotationSpeed)
            : Quaternion.FromAngles(_pitch, _yaw, 0f));
    }
}
