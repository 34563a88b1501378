namespace Tarnwick.Engine.Input;

/// <summary>The input phase of a frame: reads the queue, lets the UI answer, and settles the actions.</summary>
public static class Devices
{
    private static bool _hadFocus = true;

    static Devices() => Runtime.OnReset(Reset);

    /// <summary>Raised when this frame's events are known. Meant for static listeners: it outlives a restart of the engine.</summary>
    public static event Action? Updated;

    /// <summary>Whether the player last used a finger, and not keyboard or mouse.</summary>
    public static bool IsTouchInUse { get; internal set; }

    internal static void Update()
    {
        Keyboard.BeginFrame();
        Mouse.BeginFrame();
        Pointers.BeginFrame();
        Touchscreen.BeginFrame();
        KeyGate.DropStaleHolders();
        ActionDispatcher.BeginFrame();

        InputQueue.Drain();
        LetGoWhereNeeded();
        InputAxes.Update();
        Log.Guard(DesktopKeys.Update);
        DesktopMouse.Update();
        VirtualControl.Flush();

        Updated?.Invoke();
        VirtualControl.Flush();
        ActionDispatcher.ExpireTaps();
        ControlTable.CommitDeltas();
    }

    private static void Reset()
    {
        InputQueue.Reset();
        Keyboard.Reset();
        KeyGate.Reset();
        Mouse.Reset();
        Cursor.Reset();
        Pointers.Reset();
        Touchscreen.Reset();
        Accelerometer.Reset();
        Clipboard.Reset();
        InputAxes.Reset();
        DesktopMouse.Reset();
        VirtualControl.Reset();
        ControlTable.Reset();
        ActionDispatcher.Reset();
        IsTouchInUse = false;
        _hadFocus = true;
    }

    private static void LetGoWhereNeeded()
    {
        ActionDispatcher.IsInterrupting = true;
        if (_hadFocus && !Host.HasFocus)
        {
            Keyboard.ReleaseAll();
            Mouse.ReleaseAll();
            Touchscreen.ReleaseAll();
            Pad.ReleaseAll();
        }
        else if (KeyGate.IsShut)
        {
            Keyboard.TakeFromGame();
            Pad.ReleaseAll();
        }

        ActionDispatcher.IsInterrupting = false;
        _hadFocus = Host.HasFocus;
    }
}
