namespace Tarnwick.Engine.UI;

/// <summary>
/// The rectangle of a UI object, y up. The transform sits at its pivot, so moving, scaling or turning the transform does the same to
/// the rectangle; under a canvas, world positions are screen pixels.
/// </summary>
public sealed partial class UiRect : Component
{
    private static readonly Vector2 Middle = new(0.5f);

    [Authored] private Vector2 _anchorMin = Middle;
    [Authored] private Vector2 _anchorMax = Middle;
    [Authored] private Vector2 _pivot = Middle;
    [Authored] private Vector2 _sizeOffset = new(100f);
    [Authored] private Vector2 _offset;

    // Where this component last put the transform. Any difference is somebody else's move, and counts as part of the offset.
    [Authored] private Vector2 _placedAt;

    /// <summary>The corner of the parent, in shares of its size, that the bottom-left of this rectangle follows.</summary>
    public Vector2 AnchorMin
    {
        get => _anchorMin;
        set => Reshape(ref _anchorMin, value);
    }

    /// <summary>The same for the top-right. Where the two anchors differ, the rectangle stretches with its parent.</summary>
    public Vector2 AnchorMax
    {
        get => _anchorMax;
        set => Reshape(ref _anchorMax, value);
    }

    public Vector2 Pivot
    {
        get => _pivot;
        set => Reshape(ref _pivot, value);
    }

    /// <summary>The size beyond the distance between the anchors; with both anchors on one point, simply the size.</summary>
    public Vector2 SizeOffset
    {
        get => _sizeOffset;
        set => Reshape(ref _sizeOffset, value);
    }

    /// <summary>From the anchors to the pivot.</summary>
    public Vector2 Offset
    {
        get => IsAttached ? _offset + (LocalPoint - _placedAt) : _offset;
        set
        {
            _offset = value;
            if (IsAttached)
                MoveTo(AnchorPoint + value);
        }
    }

    /// <summary>The size it really has, in canvas units.</summary>
    public Vector2 Size
    {
        get => _assignedSize ?? AnchorSpan + _sizeOffset;
        set => SizeOffset = value - AnchorSpan;
    }

    public float Width => Size.X;

    public float Height => Size.Y;

    /// <summary>The rectangle in its own space, where the pivot is the origin.</summary>
    public Rect Area => new(-_pivot * Size, Size);

    /// <summary>The nearest rectangle above this one in the hierarchy.</summary>
    public UiRect? Parent => IsAttached ? Above(Transform.Parent) : null;

    public Vector2 ScreenCenter => Vector2.Transform(Area.Center, ToScreen);

    /// <summary>The upright box around the rectangle, in pixels.</summary>
    public Rect ScreenBounds => UiGeometry.BoundsOf(Area, ToScreen);

    internal Matrix3x2 ToScreen
    {
        get
        {
            Matrix4x4 world = Transform.WorldMatrix;
            return new Matrix3x2(world.M11, world.M12, world.M21, world.M22, world.M41, world.M42);
        }
    }

    private bool IsAttached => Transform is not null;

    private Vector2 LocalPoint => new(Transform.LocalPosition.X, Transform.LocalPosition.Y);

    private Vector2 AnchorSpan => _anchorMin != _anchorMax && Parent is { } parent ? parent.Size * (_anchorMax - _anchorMin) : default;

    private Vector2 AnchorPoint =>
        Parent is { } parent ? parent.Size * (_anchorMin + (_anchorMax - _anchorMin) * _pivot - parent._pivot) : default;

    public Vector2 ScreenToLocal(Vector2 screenPoint) =>
        Matrix3x2.Invert(ToScreen, out Matrix3x2 toLocal) ? Vector2.Transform(screenPoint, toLocal) : default;

    public bool Contains(Vector2 screenPoint) =>
        Matrix3x2.Invert(ToScreen, out Matrix3x2 toLocal) && Area.Contains(Vector2.Transform(screenPoint, toLocal));

    /// <summary>Covers the parent, less a margin.</summary>
    public void Fill(Edges margin = default) => Span(Vector2.Zero, Vector2.One, margin);

    /// <summary>Stretches between two anchors, less a margin.</summary>
    public void Span(Vector2 anchorMin, Vector2 anchorMax, Edges margin = default)
    {
        (AnchorMin, AnchorMax, SizeOffset) = (anchorMin, anchorMax, -margin.Total);
        Offset = new Vector2(margin.Left, margin.Bottom) - margin.Total * _pivot;
    }

    /// <summary>Puts both anchors and the pivot on one point: (1, 1) holds the top-right corner to the parent's.</summary>
    public void Pin(Vector2 point, Vector2 offset = default) => (AnchorMin, AnchorMax, Pivot, Offset) = (point, point, point, offset);

    private static UiRect? Above(Transform? transform)
    {
        for (; transform is not null; transform = transform.Parent)
        {
            if (transform.Get<UiRect>() is { } rect)
                return rect;
        }

        return null;
    }

    private void Reshape(ref Vector2 stored, Vector2 value)
    {
        if (stored == value)
            return;

        stored = value;
        if (IsRunning)
            Invalidate();
    }

    private void MoveTo(Vector2 point)
    {
        _placedAt = point;
        if (LocalPoint != point)
            Transform.LocalPosition = new Vector3(point, 0f);
    }
}
