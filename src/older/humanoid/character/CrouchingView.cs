using Tarnwick.Toolkit.Posing;
using Tarnwick.Toolkit.Puppets;

/// <summary>Lowers a character's steady points, such as its eyes and its camera's pivot, while it crouches.</summary>
public sealed class CrouchingView : Component
{
    [Authored] internal MotorControls _controls = null!;
    [Authored] internal Transform[] _points = [];
    [Authored] internal float _drop = 0.45f;

    private readonly EasedWeight _crouch = new();

    protected override void EachFrame()
    {
        float before = _crouch.Shown;
        _crouch.Weight = _controls.Crouch ? 1f : 0f;
        _crouch.Advance(Clock.DeltaTime);
        if (_crouch.Shown == before)
            return;

        foreach (Transform point in _points)
            point.LocalPosition += Vector3.Down * (_drop * (_crouch.Shown - before));
    }
}
