namespace Tarnwick.Engine.UI;

/// <summary>A handle that is dragged along a track to choose a number.</summary>
public sealed class Slider() : ValueControl<float>(0f), IDragTarget
{
    public float Min { get; set => ChangeRange(ref field, value); }

    public float Max { get; set => ChangeRange(ref field, value); } = 1f;

    public bool WholeNumbers { get; set => ChangeRange(ref field, value); }

    public bool IsVertical { get; set; }

    /// <summary>The stretch that the middle of the handle travels; the slider's own rectangle if there is none.</summary>
    public UiRect? Track { get; set; }

    /// <summary>A child of the track that is stretched from its start to the value.</summary>
    public UiRect? Filled { get; set; }

    /// <summary>A child of the track that is anchored at the value.</summary>
    public UiRect? Handle { get; set; }

    /// <summary>The value as a share of the range.</summary>
    public float Share
    {
        get => Maths.InverseLerp(Min, Max, Value);
        set => Value = Maths.Lerp(Min, Max, value);
    }

    bool IDragTarget.DragsAtOnce => true;

    void IDragTarget.Dragged(PointerEvent pointer)
    {
        if (IsPressed)
            WhenPressed(pointer);
    }

    protected override void WhenPressed(PointerEvent pointer)
    {
        UiRect track = Track ?? Rect;
        Vector2 along = (track.ScreenToLocal(pointer.Position) - track.Area.Min) / Vector2.Max(track.Size, Vector2.One);
        Share = IsVertical ? along.Y : along.X;
    }

    protected override float Limit(float value) =>
        float.IsNaN(value) ? Min : Maths.Clamp(WholeNumbers ? MathF.Round(value) : value, Min, Max);

    protected override void Show()
    {
        Vector2 end = IsVertical ? new Vector2(1f, Share) : new Vector2(Share, 1f);
        Vector2 middle = IsVertical ? end with { X = 0.5f } : end with { Y = 0.5f };
        Filled?.AnchorMax = end;
        Handle?.AnchorMin = middle;
        Handle?.AnchorMax = middle;
    }

    private void ChangeRange<T>(ref T stored, T value)
    {
        stored = value;
        Set(Value, announce: true);
        Show();
    }
}
