/*
 * Buffers what the host reports and replays it once per frame. The public methods only enqueue;
 * Devices.Update calls Drain once the devices have begun their frame, and Apply hands each event
 * to the keyboard, mouse, touchscreen or a pad control. One queue serves them all, so order holds
 * across devices, and a press and release between two frames both arrive. It takes no lock, so
 * reporting must not overlap with draining on another thread.
 */
namespace Tarnwick.Engine.Input;

/// <summary>Where the host, or a test, reports what the player did. The next frame takes the events in order.</summary>
public static class InputQueue
{
    private static readonly Queue<DeviceEvent> Events = new();

    private enum Kind
    {
        Key,
        Text,
        MousePosition,
        MouseDelta,
        MouseButton,
        Wheel,
        Touch,
        PadButton,
        PadStick,
    }

    /// <summary>A second press without a release in between is a key repeat.</summary>
    public static void Key(Key key, bool isDown)
    {
        // Here the bare name Key would mean this method, so the enum is reached through its
        // namespace.
        if (key != Input.Key.None)
            Events.Enqueue(new DeviceEvent(Kind.Key, (int)key, isDown));
    }

    public static void Text(string text)
    {
        // One event per UTF-16 unit: a character outside the basic plane arrives as two, and empty
        // text queues nothing.
        foreach (char character in text)
            Events.Enqueue(new DeviceEvent(Kind.Text, character));
    }

    public static void MouseMoved(Vector2 position) => Events.Enqueue(new DeviceEvent(Kind.MousePosition, Vector: position));

    /// <summary>Movement of a captured mouse, which has no position.</summary>
    public static void MouseMovedBy(Vector2 delta) => Events.Enqueue(new DeviceEvent(Kind.MouseDelta, Vector: delta));

    public static void MouseButton(MouseButton button, bool isDown) =>
        Events.Enqueue(new DeviceEvent(Kind.MouseButton, (int)button, isDown));

    public static void Wheel(Vector2 notches) => Events.Enqueue(new DeviceEvent(Kind.Wheel, Vector: notches));

    public static void Touch(int finger, PointerPhase phase, Vector2 position) =>
        Events.Enqueue(new DeviceEvent(Kind.Touch, finger, Vector: position, Phase: phase));

    public static void PadButton(PadButton button, float value) =>
        Events.Enqueue(new DeviceEvent(Kind.PadButton, (int)button, Vector: new Vector2(value, 0f)));

    public static void PadStick(PadStick stick, Vector2 value) => Events.Enqueue(new DeviceEvent(Kind.PadStick, (int)stick, Vector: value));

    internal static void Drain()
    {
        // Runs until the queue is empty, so an event added while another is applied still belongs
        // to this frame.
        while (Events.TryDequeue(out DeviceEvent next))
        {
            // Set before the event is applied, so code that it triggers sees the new mode. The
            // last deciding event wins: a touch followed by a key ends as false, while mouse
            // movement, wheel, text and pad change nothing.
            Devices.IsTouchInUse = next.Kind switch
            {
                Kind.Touch => true,
                Kind.Key or Kind.MouseButton => false,
                _ => Devices.IsTouchInUse,
            };
            Apply(next);
        }
    }

    internal static void Reset() => Events.Clear();

    private static void Apply(in DeviceEvent next)
    {
        switch (next.Kind)
        {
            case Kind.Key when next.IsDown:
                Keyboard.Press((Key)next.Code);
                break;
            case Kind.Key:
                Keyboard.Release((Key)next.Code);
                break;
            case Kind.Text:
                Keyboard.Type((char)next.Code);
                break;
            case Kind.MousePosition:
                Mouse.MoveTo(next.Vector);
                break;
            case Kind.MouseDelta:
                Mouse.MoveBy(next.Vector);
                break;
            case Kind.MouseButton:
                Mouse.Set((MouseButton)next.Code, next.IsDown);
                break;
            case Kind.Wheel:
                Mouse.Turn(next.Vector);
                break;
            case Kind.Touch:
                Touchscreen.Apply(next.Code, next.Phase, next.Vector);
                break;
            // While the gate is shut, pad events match no case and are dropped, not kept for
            // later. Keys still reach Keyboard; Devices takes them from the game after the drain.
            case Kind.PadButton when !KeyGate.IsShut:
                ControlTable.Of((PadButton)next.Code).SetFromDevice(next.Vector);
                break;
            case Kind.PadStick when !KeyGate.IsShut:
                ControlTable.Of((PadStick)next.Code).SetFromDevice(next.Vector);
                break;
        }
    }

    /// <summary>
    /// Code holds the key, button, stick, finger or character, depending on Kind; a pad button's
    /// value travels in Vector.X.
    /// </summary>
    private readonly record struct DeviceEvent(
        Kind Kind, int Code = 0, bool IsDown = false, Vector2 Vector = default, PointerPhase Phase = default);
}
