namespace Tarnwick.Desktop.Input;

using System.Collections.Concurrent;
using Tarnwick.Engine.Input;

/// <summary>A mouse button going down or up, or (with no button) a turn of the wheel, at a place in the window if that is known.</summary>
internal readonly record struct ButtonEdge(MouseButton? Button, Vector2 Notches, bool IsDown, Vector2? Position);

/// <summary>
/// Sees every button event that reaches the window. Raylib keeps only the latest state of a button, so it loses a click that begins and
/// ends within one frame, as a tap on a laptop's touchpad does. It does not export the callbacks of the library beneath it, so each
/// window system is tapped in its own way.
/// </summary>
internal abstract class ButtonTap : IDisposable
{
    private static readonly ConcurrentQueue<ButtonEdge> Edges = new();

    /// <returns>Null on a window system that has no tap.</returns>
    public static ButtonTap? TryInstall() => OperatingSystem.IsWindows() ? new WindowsButtonTap() : X11ButtonTap.TryOnThisDisplay();

    public bool TryTake(out ButtonEdge edge) => Edges.TryDequeue(out edge);

    public abstract void Dispose();

    protected static void Report(ButtonEdge edge) => Edges.Enqueue(edge);
}
