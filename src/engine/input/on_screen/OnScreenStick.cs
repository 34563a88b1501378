namespace Tarnwick.Engine.Input;

using Tarnwick.Engine.UI;

/// <summary>A knob that follows the finger within a circle and tilts a stick control as far.</summary>
public sealed class OnScreenStick : OnScreenControl, IPressTarget, IDragTarget
{
    private Vector2 _displacement;

    public override string ControlPath { get; set; } = "";

    /// <summary>How far the knob travels for a full tilt, in its parent's units.</summary>
    public float Range { get; set; } = 50f;

    /// <summary>Where the knob is, as a share of its range.</summary>
    public Vector2 Tilt => _displacement / Range;

    public bool DragsAtOnce => true;

    public void PointerPressed(PointerEvent pointer) => Displace(Vector2.Zero);

    public void PointerReleased(PointerEvent pointer) => Displace(Vector2.Zero);

    public void Dragged(PointerEvent pointer)
    {
        UiRect frame = Rect.Parent ?? Rect;
        Vector2 pulled = frame.ScreenToLocal(pointer.Position) - frame.ScreenToLocal(pointer.PressPosition);
        Displace(pulled.Normalized * MathF.Min(pulled.Length(), Range));
    }

    protected override void WhenDisabled()
    {
        Displace(Vector2.Zero);
        base.WhenDisabled();
    }

    private void Displace(Vector2 displacement)
    {
        Rect.Offset += displacement - _displacement;
        _displacement = displacement;
        Write(Tilt);
    }
}
