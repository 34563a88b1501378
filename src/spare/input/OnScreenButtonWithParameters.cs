using Tarnwick.Engine.UI;

/// <summary>A button that can push an axis either way: 1 while held, or -1 when inverted.</summary>
public sealed class OnScreenButtonWithParameters : HudControl, IPressTarget
{
    [Authored] internal bool _inverted;

    public void PointerPressed(PointerEvent pointer) => Write(_inverted ? -1f : 1f);

    public void PointerReleased(PointerEvent pointer) => Write(0f);
}
