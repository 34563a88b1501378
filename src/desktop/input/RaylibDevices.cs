namespace Tarnwick.Desktop.Input;

using Raylib_cs;
using Tarnwick.Engine.Input;

/// <summary>Feeds the engine's input queue from the window. Create it once the window is open, and poll it before each frame.</summary>
public sealed class RaylibDevices : IDisposable
{
    private readonly RaylibKeyboard _keyboard = new();
    private readonly RaylibMouse _mouse = new();
    private readonly RaylibPad _pad = new();

    public RaylibDevices()
    {
        Clipboard.Connect(Raylib.GetClipboardText_, Raylib.SetClipboardText);
        KeyNames.Use(PrintedKeys.Read());
    }

    public void Poll()
    {
        _keyboard.Poll();
        _mouse.Poll();
        _pad.Poll();
    }

    public void Dispose()
    {
        Clipboard.Disconnect();
        _mouse.Dispose();
    }
}
