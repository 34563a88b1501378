/// <summary>Turns some device's state into a shooter's events.</summary>
public interface IInputHandler
{
    event Action? ReloadButtonPressed, ReloadButtonReleased;

    event Action? AimButtonPressed, AimButtonReleased;

    event Action? CrouchButtonPressed, CrouchButtonReleased;

    event Action? WalkButtonPressed, WalkButtonReleased;

    event Action? ShotButtonPressed, ShotButtonReleased;

    event Action? JumpButtonPressed, JumpButtonReleased;

    event Action<Vector2>? MoveInputChanged, LookInputChanged;

    /// <summary>To be called once a frame.</summary>
    void Update();
}
