/*
 * Hooks the two Xlib decoders that turn button presses and releases from the wire into events.
 * Each hook runs the decoder that was there before, then reads the finished event and reports it
 * as an edge on the queue of the base class. The earlier decoders are kept in static fields, as
 * Xlib calls the hooks without an instance, and Dispose puts them back.
 */
namespace Tarnwick.Desktop.Input;

using System.Runtime.InteropServices;
using Tarnwick.Engine.Input;

/// <summary>Stands in for the routine of Xlib that decodes events as they arrive.</summary>
internal sealed unsafe partial class X11ButtonTap : ButtonTap
{
    private const int ButtonPress = 4;
    private const int ButtonRelease = 5;

    private static delegate* unmanaged<nint, ButtonEvent*, nint, int> _decodePress;
    private static delegate* unmanaged<nint, ButtonEvent*, nint, int> _decodeRelease;

    private readonly nint _display;

    private X11ButtonTap(nint display)
    {
        _display = display;
        // XESetWireToEvent returns the decoder that it replaces, which the hook calls and Dispose
        // restores.
        _decodePress = SetDecoder(display, ButtonPress, &DecodePress);
        _decodeRelease = SetDecoder(display, ButtonRelease, &DecodeRelease);
    }

    /// <returns>Null where the window is not an X window.</returns>
    public static X11ButtonTap? TryOnThisDisplay() => X11Display.Find() is var display and not 0 ? new X11ButtonTap(display) : null;

    /// <summary>
    /// The display must still be open here, as Xlib keeps the decoders in it.
    /// </summary>
    public override void Dispose()
    {
        SetDecoder(_display, ButtonPress, _decodePress);
        SetDecoder(_display, ButtonRelease, _decodeRelease);
    }

    /// <summary>
    /// The earlier decoder has to run first, because it fills in the event that Note reads.
    /// </summary>
    [UnmanagedCallersOnly]
    private static int DecodePress(nint display, ButtonEvent* decoded, nint wire) => Note(_decodePress(display, decoded, wire), decoded);

    [UnmanagedCallersOnly]
    private static int DecodeRelease(nint display, ButtonEvent* decoded, nint wire) =>
        Note(_decodeRelease(display, decoded, wire), decoded);

    /// <summary>
    /// X reports wheel turns as buttons 4 to 7, each with a press and a release. Both are reported,
    /// and RaylibMouse counts only the press, so a notch is not doubled. The decoder's answer is
    /// returned unchanged, as it tells Xlib whether to queue the event.
    /// </summary>
    private static int Note(int wasDecoded, ButtonEvent* decoded)
    {
        (MouseButton? Button, Vector2 Notches) meaning = decoded->Button switch
        {
            1 => (MouseButton.Left, default),
            2 => (MouseButton.Middle, default),
            3 => (MouseButton.Right, default),
            4 => (null, Vector2.UnitY),
            5 => (null, -Vector2.UnitY),
            6 => (null, Vector2.UnitX),
            7 => (null, -Vector2.UnitX),
            _ => default,
        };
        var position = new Vector2(decoded->X, decoded->Y);
        if (wasDecoded != 0)
            Report(new ButtonEdge(meaning.Button, meaning.Notches, decoded->Type == ButtonPress, position));

        return wasDecoded;
    }

    [LibraryImport("libX11.so.6", EntryPoint = "XESetWireToEvent")]
    private static partial delegate* unmanaged<nint, ButtonEvent*, nint, int> SetDecoder(
        nint display, int eventType, delegate* unmanaged<nint, ButtonEvent*, nint, int> decoder);

    /// <summary>The fields of XButtonEvent that we read, at their places on a 64-bit system.</summary>
    [StructLayout(LayoutKind.Explicit)]
    private struct ButtonEvent
    {
        [FieldOffset(0)] public int Type;
        /// <summary>
        /// On 64 bits, the type with its padding and seven fields of 8 bytes come before this: 8 +
        /// 56 = 64. After Y come two root coordinates and the state, 12 bytes, which puts Button at
        /// 84.
        /// </summary>
        [FieldOffset(64)] public int X;
        [FieldOffset(68)] public int Y;
        [FieldOffset(84)] public uint Button;
    }
}
