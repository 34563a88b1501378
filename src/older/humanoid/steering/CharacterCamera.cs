using Tarnwick.Toolkit.Puppets;

/// <summary>A view from a point of a character, which the mouse turns up to a right angle away from the body's facing.</summary>
[RunOrder(Puppet.Order + 1)]
public sealed class CharacterCamera : Component
{
    [Authored] internal Transform _body = null!;
    [Authored] internal Transform _targetPosition = null!;
    [Authored] internal float sensitivity;

    private Vector2 _playerInput;

    protected override void EachFrame() => _playerInput = MouseLook.Turned(_playerInput, MouseLook.Delta(sensitivity));

    protected override void AfterUpdates() =>
        Transform.SetPose(_targetPosition.Position, _body.Rotation * MouseLook.Rotation(_playerInput));
}
