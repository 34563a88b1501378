namespace CodeBase.UI;

using Tarnwick.Engine.UI;

/// <summary>Tells of presses on a control that has no such event of its own.</summary>
public sealed class PressListener : Component, IPressTarget
{
    public event Action? Pressed;

    void IPressTarget.PointerPressed(PointerEvent pointer) => Pressed?.Invoke();
}
