namespace Tarnwick.Engine.Input;

public enum MouseButton
{
    Left,
    Right,
    Middle,
}

/// <summary>The mouse in this frame, in pixels from the bottom-left corner of the screen.</summary>
public static class Mouse
{
    /// <summary>What one notch of the wheel reads as in an action: ten notches cross a zoom range of 0 to 1.</summary>
    public const float ScrollPerNotch = 0.1f;

    private const int ButtonCount = 3;

    private static readonly ButtonStates Buttons = new(ButtonCount);

    public static Vector2 Position { get; private set; }

    public static Vector2 Delta { get; private set; }

    /// <summary>Notches turned in this frame; y is positive away from the player.</summary>
    public static Vector2 Wheel { get; private set; }

    public static bool IsHeld(MouseButton button) => Buttons.IsHeld((int)button);

    public static bool WentDown(MouseButton button) => Buttons.WentDown((int)button);

    public static bool WentUp(MouseButton button) => Buttons.WentUp((int)button);

    internal static void BeginFrame()
    {
        Buttons.ClearEdges();
        Delta = Wheel = Vector2.Zero;
    }

    internal static void MoveTo(Vector2 position)
    {
        if (position == Position)
            return;

        MoveBy(position - Position);
        Position = position;
        ControlTable.MousePosition.SetFromDevice(position);
        Pointers.Report(Pointers.MouseId, PointerPhase.Move, position);
    }

    internal static void MoveBy(Vector2 delta)
    {
        Delta += delta;
        ControlTable.MouseDelta.Accumulate(delta);
    }

    internal static void Turn(Vector2 notches)
    {
        Wheel += notches;
        if (!KeyGate.IsShut)
            ControlTable.MouseScroll.Accumulate(notches * ScrollPerNotch);
    }

    internal static void Set(MouseButton button, bool isDown)
    {
        if (!Buttons.Set((int)button, isDown))
            return;

        if (button == MouseButton.Left)
            Pointers.Report(Pointers.MouseId, isDown ? PointerPhase.Down : PointerPhase.Up, Position);

        ControlTable.Of(button).SetFromDevice(isDown && !KeyGate.IsShut);
    }

    internal static void ReleaseAll()
    {
        Pointers.CancelMouse();
        for (int button = 0; button < ButtonCount; button++)
            Set((MouseButton)button, false);
    }

    internal static void Reset()
    {
        Buttons.Clear();
        Position = Delta = Wheel = Vector2.Zero;
    }
}
