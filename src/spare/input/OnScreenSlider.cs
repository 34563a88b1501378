using Tarnwick.Engine.UI;

/// <summary>Writes the value of a slider into a control while the slider is being worked. It is on no template.</summary>
public sealed class OnScreenSlider : HudControl, IPressTarget, IDragTarget
{
    [Authored] internal Slider _slider = null!;

    private bool isPressed;

    public void PointerPressed(PointerEvent pointer) => isPressed = true;

    public void PointerReleased(PointerEvent pointer) => isPressed = false;

    public void Dragged(PointerEvent pointer) => isPressed = true;

    public void DragEnded(PointerEvent pointer) => Write(_slider.Value);

    protected override void EachFrame()
    {
        if (isPressed)
            Write(_slider.Value);
    }

    protected override void WhenDisabled()
    {
        isPressed = false;
        base.WhenDisabled();
    }
}
