namespace Tarnwick.Engine.UI;

// Layout is incremental: a change marks its rectangle and those above it, and a pass skips every branch that is unmarked and kept its size.
public sealed partial class UiRect
{
    private readonly List<UiRect> _children = [];
    private Vector2? _assignedSize;
    private Vector2 _arrangedSize;
    private bool _isDirty = true;
    private bool _knowsChildren;
    private float? _wantedWidth;
    private (float ForWidth, float Height)? _wantedHeight;

    /// <summary>The width that the content asks for.</summary>
    public float WantedWidth => _wantedWidth ??= MeasureWidth();

    /// <summary>The active rectangles directly below this one, back to front.</summary>
    internal List<UiRect> Children
    {
        get
        {
            if (!_knowsChildren)
            {
                _children.Clear();
                CollectChildren(Transform);
                _knowsChildren = true;
            }

            return _children;
        }
    }

    /// <summary>The height that the content asks for, given a width to wrap in.</summary>
    public float WantedHeight(float width)
    {
        if (_wantedHeight?.ForWidth != width)
            _wantedHeight = (width, MeasureHeight(width));

        return _wantedHeight!.Value.Height;
    }

    /// <summary>Brings all sizes and positions up to date now, for code that must read them before the frame ends.</summary>
    public static void LayOutNow() => Canvases.LayOut();

    internal void Invalidate()
    {
        for (UiRect? rect = this; rect is not null; rect = rect.Parent)
            (rect._isDirty, rect._knowsChildren, rect._wantedWidth, rect._wantedHeight) = (true, false, null, null);
    }

    /// <summary>The first running component of a kind on this object.</summary>
    internal T? Running<T>()
        where T : class
    {
        foreach (Component component in SceneObject.Components)
        {
            if (component.IsRunning && component is T found)
                return found;
        }

        return null;
    }

    /// <summary>Takes the size that a canvas gives it, whatever the anchors say.</summary>
    internal void Assign(Vector2 size) => _assignedSize = size;

    /// <summary>Takes the place that the parent's layout gives it, in the parent's space.</summary>
    internal void Assign(Rect slot)
    {
        _assignedSize = slot.Size;
        Vector2 point = slot.Min + slot.Size * _pivot;
        _offset = point - AnchorPoint;
        MoveTo(point);
    }

    internal void Arrange()
    {
        if (!_isDirty && _arrangedSize == Size)
            return;

        (_isDirty, _arrangedSize) = (false, Size);
        Layout? layout = Running<Layout>();
        layout?.PlaceChildren();

        foreach (UiRect child in Children)
        {
            if (layout is null || !Layout.Controls(child))
                child.FollowAnchors();

            child.Arrange();
        }
    }

    protected override void WhenEnabled() => Invalidate();

    protected override void WhenDisabled() => Invalidate();

    protected override void WhenReparented() => Invalidate();

    protected override void WhenChildrenChanged() => Invalidate();

    private void FollowAnchors()
    {
        _assignedSize = null;
        if (Running<FitToContent>() is { } fit)
        {
            if (fit.FitsWidth)
                _sizeOffset.X = WantedWidth - AnchorSpan.X;
            if (fit.FitsHeight)
                _sizeOffset.Y = WantedHeight(Width) - AnchorSpan.Y;
        }

        _offset = Offset;
        MoveTo(AnchorPoint + _offset);
    }

    private float MeasureWidth()
    {
        LayoutSize? rule = Running<LayoutSize>();
        float width = rule?.Width ?? Running<IMeasured>()?.MeasureWidth() ?? (_anchorMin.X == _anchorMax.X ? _sizeOffset.X : 0f);
        return rule is null ? width : MathF.Max(rule.Minimum.X, MathF.Min(width, rule.Maximum.X));
    }

    private float MeasureHeight(float width)
    {
        LayoutSize? rule = Running<LayoutSize>();
        float height = rule?.Height
            ?? width / rule?.Aspect
            ?? Running<IMeasured>()?.MeasureHeight(width)
            ?? (_anchorMin.Y == _anchorMax.Y ? _sizeOffset.Y : 0f);
        return rule is null ? height : MathF.Max(rule.Minimum.Y, MathF.Min(height, rule.Maximum.Y));
    }

    private void CollectChildren(Transform parent)
    {
        foreach (Transform child in parent.ChildSpan)
        {
            if (!child.SceneObject.IsActiveInScene)
                continue;

            if (child.Get<UiRect>() is { } rect)
                _children.Add(rect);
            else
                CollectChildren(child);
        }
    }
}
