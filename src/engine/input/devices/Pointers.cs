namespace Tarnwick.Engine.Input;

public enum PointerPhase
{
    Down,
    Move,
    Up,

    /// <summary>The press ended without the player meaning it to, so it is no click.</summary>
    Cancel,
}

/// <summary>Something that a finger, or the mouse with its left button, did.</summary>
public readonly record struct PointerChange(int Id, PointerPhase Phase, Vector2 Position);

/// <summary>Mouse and fingers as the UI sees them: what they did in this frame, in order.</summary>
public static class Pointers
{
    public const int MouseId = -1;

    private static readonly List<PointerChange> EventList = [];
    private static bool _mouseIsPressed;

    public static IReadOnlyList<PointerChange> Events => EventList;

    /// <summary>A captured mouse steers the view and points at nothing.</summary>
    public static bool IsMouseFree => !Cursor.IsCaptured;

    internal static void BeginFrame()
    {
        EventList.Clear();
        if (!IsMouseFree)
            CancelMouse();
    }

    internal static void Report(int id, PointerPhase phase, Vector2 position)
    {
        if (id == MouseId)
        {
            if (!IsMouseFree || (phase == PointerPhase.Up && !_mouseIsPressed))
                return;

            if (phase != PointerPhase.Move)
                _mouseIsPressed = phase == PointerPhase.Down;
        }

        EventList.Add(new PointerChange(id, phase, position));
    }

    internal static void CancelMouse()
    {
        if (_mouseIsPressed)
            EventList.Add(new PointerChange(MouseId, PointerPhase.Cancel, Mouse.Position));

        _mouseIsPressed = false;
    }

    internal static void Reset()
    {
        EventList.Clear();
        _mouseIsPressed = false;
    }
}
