namespace Tarnwick.Engine.UI;

/// <summary>Shows and sets how far a view is scrolled: 0 is the left or the bottom, 1 the right or the top.</summary>
public sealed class Scrollbar() : ValueControl<float>(0f), IDragTarget
{
    private const float ShortestHandle = 0.08f;

    private float _grip;

    public bool IsVertical { get; set; }

    /// <summary>A child that is stretched over the part in view.</summary>
    public UiRect? Handle { get; set; }

    /// <summary>The handle's length, as a share of the bar's.</summary>
    public float HandleShare
    {
        get;
        set
        {
            field = Maths.Clamp(value, ShortestHandle, 1f);
            Show();
        }
    } = 1f;

    bool IDragTarget.DragsAtOnce => true;

    private float HandleStart => Value * (1f - HandleShare);

    void IDragTarget.Dragged(PointerEvent pointer)
    {
        if (IsPressed && HandleShare < 1f)
            Value = (ShareAt(pointer) - _grip) / (1f - HandleShare);
    }

    protected override void WhenPressed(PointerEvent pointer)
    {
        // The handle is held where it was taken; a press beside it brings its middle to the pointer.
        _grip = ShareAt(pointer) - HandleStart;
        if (_grip < 0f || _grip > HandleShare)
            _grip = HandleShare / 2f;

        ((IDragTarget)this).Dragged(pointer);
    }

    protected override float Limit(float value) => Maths.Clamp01(value);

    protected override void Show()
    {
        Handle?.AnchorMin = IsVertical ? new Vector2(0f, HandleStart) : new Vector2(HandleStart, 0f);
        Handle?.AnchorMax = IsVertical ? new Vector2(1f, HandleStart + HandleShare) : new Vector2(HandleStart + HandleShare, 1f);
    }

    private float ShareAt(PointerEvent pointer)
    {
        Vector2 along = (Rect.ScreenToLocal(pointer.Position) - Rect.Area.Min) / Vector2.Max(Rect.Size, Vector2.One);
        return IsVertical ? along.Y : along.X;
    }
}
