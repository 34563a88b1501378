/// <summary>Stays at an offset from another object.</summary>
public sealed class MoveCamera : PhasedTrial
{
    [Authored] internal Transform cameraPosition = null!;
    [Authored] internal Vector3 _offset;

    public MoveCamera() => _updateType = UpdateType.PerPhysicsStep;

    protected override void Act() => Transform.Position = cameraPosition.Position + _offset;
}
