namespace Tarnwick.Engine.Input;

using Tarnwick.Engine.UI;

/// <summary>Holds a button control down for as long as the pointer is pressed on it.</summary>
public sealed class OnScreenButton : OnScreenControl, IPressTarget
{
    public event Action? Pressed;

    public override string ControlPath { get; set; } = "";

    public void PointerPressed(PointerEvent pointer)
    {
        Write(1f);
        Pressed?.Invoke();
    }

    public void PointerReleased(PointerEvent pointer) => Write(0f);
}
