/// <summary>Polls each of a shooter's controls in a fixed order. A device's adapter does the polling and raises the events.</summary>
public abstract class InputHandler : IInputHandler
{
    /// <summary>
    /// The events are abstract because C# lets only the declaring class raise an event: an adapter
    /// has to override them to raise them itself.
    /// </summary>
    public abstract event Action? ReloadButtonPressed, ReloadButtonReleased;

    public abstract event Action? AimButtonPressed, AimButtonReleased;

    public abstract event Action? CrouchButtonPressed, CrouchButtonReleased;

    public abstract event Action? WalkButtonPressed, WalkButtonReleased;

    public abstract event Action? ShotButtonPressed, ShotButtonReleased;

    public abstract event Action? JumpButtonPressed, JumpButtonReleased;

    public abstract event Action<Vector2>? MoveInputChanged, LookInputChanged;

    /// <summary>
    /// The order is fixed here and an adapter fills in the steps. When it raises events inside a
    /// step, listeners hear of aiming before a shot of the same frame.
    /// </summary>
    public void Update()
    {
        ProcessAimButton();
        ProcessCrouchButton();
        ProcessJumpButton();
        // Looking comes before moving, so a listener that steers by its heading can turn before it
        // gets the new move.
        ProcessLookVector();
        ProcessMoveVector();
        ProcessReloadButton();
        ProcessShotButton();
        ProcessWalkButton();
    }

    protected abstract void ProcessAimButton();

    protected abstract void ProcessCrouchButton();

    protected abstract void ProcessJumpButton();

    protected abstract void ProcessLookVector();

    protected abstract void ProcessMoveVector();

    protected abstract void ProcessReloadButton();

    protected abstract void ProcessShotButton();

    protected abstract void ProcessWalkButton();
}
