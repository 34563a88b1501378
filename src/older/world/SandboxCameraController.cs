using Tarnwick.Engine.Input;

/// <summary>Moves a camera's target with an on-screen stick while the older game is in its sandbox mode. It is on no template.</summary>
public sealed class SandboxCameraController : Component
{
    [Authored] internal OnScreenStick _movingJoyStick = null!;
    [Authored] internal Transform _movingTarget = null!;
    [Authored] internal float _speed;

    protected override void WhenEnabled() => GameMode.GameStateChanged += PlaceTarget;

    protected override void WhenDisabled() => GameMode.GameStateChanged -= PlaceTarget;

    protected override void EachFrame()
    {
        if (GameMode.CurentState != GameStateType.Sandbox)
            return;

        Vector2 step = _movingJoyStick.Tilt * (_speed * Clock.DeltaTime);
        _movingTarget.Position += Transform.Forward * step.Y + Transform.Right * step.X;
    }

    private void PlaceTarget(GameStateType state)
    {
        if (state == GameStateType.Sandbox)
            _movingTarget.Position = Transform.Position - Transform.Forward;
    }
}
