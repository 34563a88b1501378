/// <summary>Takes its place from one object and its rotation from another.</summary>
public sealed class TestCamera : Component
{
    [Authored] internal Transform _targetPosition = null!;
    [Authored] internal Transform _targetRotation = null!;

    protected override void AfterUpdates() => Transform.SetPose(_targetPosition.Position, _targetRotation.Rotation);
}
