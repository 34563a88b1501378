/*
 * Each Process method hands a control and its events to one of three Report overloads. Keys and
 * mouse buttons raise an event on the frame they go down or up, and nothing while held. The two
 * vectors raise one only when they differ from the value last reported, so a listener has to keep
 * what it was given. Update must run every frame, or presses are missed.
 */
using Tarnwick.Engine.Input;

/// <summary>The adapter for keyboard and mouse.</summary>
public sealed class KeyboardInputHandler : InputHandler
{
    /// <summary>
    /// The values last reported. They start at zero, so controls at rest raise nothing at first.
    /// </summary>
    private Vector2 _move, _look;

    public override event Action? ReloadButtonPressed, ReloadButtonReleased;

    public override event Action? AimButtonPressed, AimButtonReleased;

    public override event Action? CrouchButtonPressed, CrouchButtonReleased;

    public override event Action? WalkButtonPressed, WalkButtonReleased;

    public override event Action? ShotButtonPressed, ShotButtonReleased;

    public override event Action? JumpButtonPressed, JumpButtonReleased;

    public override event Action<Vector2>? MoveInputChanged, LookInputChanged;

    /// <summary>
    /// Passes the delegate the event holds at this moment, which is null without listeners; hence
    /// the null checks in Report.
    /// </summary>
    protected override void ProcessAimButton() => Report(MouseButton.Right, AimButtonPressed, AimButtonReleased);

    protected override void ProcessCrouchButton() => Report(Key.C, CrouchButtonPressed, CrouchButtonReleased);

    protected override void ProcessJumpButton() => Report(Key.Space, JumpButtonPressed, JumpButtonReleased);

    /// <summary>
    /// Reports a change of the delta, not each delta: (2, 0), (2, 0), (0, 0) raises two events, the
    /// second with zero.
    /// </summary>
    protected override void ProcessLookVector() => Report(ref _look, Mouse.Delta, LookInputChanged);

    protected override void ProcessMoveVector() => Report(ref _move, BodyWalking.Keys, MoveInputChanged);

    protected override void ProcessReloadButton() => Report(Key.R, ReloadButtonPressed, ReloadButtonReleased);

    protected override void ProcessShotButton() => Report(MouseButton.Left, ShotButtonPressed, ShotButtonReleased);

    protected override void ProcessWalkButton() => Report(Key.LeftShift, WalkButtonPressed, WalkButtonReleased);

    private static void Report(Key key, Action? pressed, Action? released)
    {
        if (Keyboard.WentDown(key))
            pressed?.Invoke();

        // Not an else: a key that goes down and up within one frame raises both, the press first.
        if (Keyboard.WentUp(key))
            released?.Invoke();
    }

    private static void Report(MouseButton button, Action? pressed, Action? released)
    {
        if (Mouse.WentDown(button))
            pressed?.Invoke();

        if (Mouse.WentUp(button))
            released?.Invoke();
    }

    private static void Report(ref Vector2 known, Vector2 now, Action<Vector2>? changed)
    {
        if (known == now)
            return;

        // Stored before the call, so a listener that throws does not get the same value again next
        // frame.
        known = now;
        changed?.Invoke(now);
    }
}
