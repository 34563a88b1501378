/*
 * Puts its own procedure in place of the window's, turns button and wheel messages into edges on
 * the queue of the base class, and hands each message to the earlier procedure. The constructor
 * installs it and Dispose puts the earlier one back. That one is kept in a static field, so only
 * one tap can be in place at a time.
 */
namespace Tarnwick.Desktop.Input;

using System.Runtime.InteropServices;
using Raylib_cs;
using MouseButton = Tarnwick.Engine.Input.MouseButton;

/// <summary>Stands in front of the window's procedure, and passes every message on to it.</summary>
internal sealed unsafe partial class WindowsButtonTap : ButtonTap
{
    private const int ProcedureIndex = -4;
    private const float StepsInANotch = 120f;

    /// <summary>
    /// What the window had before. It is static because Windows calls Receive without an instance.
    /// </summary>
    private static nint _procedure;

    private readonly nint _window = (nint)Raylib.GetWindowHandle();

    public WindowsButtonTap() =>
        _procedure = SetWindowValue(_window, ProcedureIndex, (nint)(delegate* unmanaged<nint, Message, nint, nint, nint>)&Receive);

    private enum Message : uint
    {
        LeftDown = 0x201,
        LeftUp = 0x202,
        RightDown = 0x204,
        RightUp = 0x205,
        MiddleDown = 0x207,
        MiddleUp = 0x208,
        Wheel = 0x20A,
        SideWheel = 0x20E,
    }

    public override void Dispose() => SetWindowValue(_window, ProcedureIndex, _procedure);

    [UnmanagedCallersOnly]
    private static nint Receive(nint window, Message message, nint detail, nint place)
    {
        // Each parameter holds two signed 16-bit numbers. A wheel's place is on the screen, not in the window.
        var position = new Vector2((short)place, (short)(place >> 16));
        // The upper half, read with its sign: 120 gives one notch, -60 half a notch the other way.
        float notches = (short)(detail >> 16) / StepsInANotch;
        // Windows counts a turn of the side wheel to the right as positive. The minus makes left
        // positive, as it is in the X11 tap.
        ButtonEdge? edge = message switch
        {
            Message.LeftDown or Message.LeftUp => new(MouseButton.Left, default, message == Message.LeftDown, position),
            Message.RightDown or Message.RightUp => new(MouseButton.Right, default, message == Message.RightDown, position),
            Message.MiddleDown or Message.MiddleUp => new(MouseButton.Middle, default, message == Message.MiddleDown, position),
            Message.Wheel => new(null, Vector2.UnitY * notches, IsDown: true, Position: null),
            Message.SideWheel => new(null, Vector2.UnitX * -notches, IsDown: true, Position: null),
            _ => null,
        };
        if (edge is not null)
            Report(edge.Value);

        // Reported messages go on too, since Raylib still needs them for its own state of the
        // mouse, and the window needs all the others to work at all.
        return CallProcedure(_procedure, window, message, detail, place);
    }

    [LibraryImport("user32.dll", EntryPoint = "SetWindowLongPtrW")]
    private static partial nint SetWindowValue(nint window, int index, nint value);

    [LibraryImport("user32.dll", EntryPoint = "CallWindowProcW")]
    private static partial nint CallProcedure(nint procedure, nint window, Message message, nint detail, nint place);
}
