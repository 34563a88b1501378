namespace Tarnwick.Engine.UI;

/// <summary>Slides content that is larger than its window, by wheel, by dragging or by a bar.</summary>
public sealed class ScrollView : UiComponent, IMeasured, IDragTarget, IWheelTarget
{
    private const float UnitsPerNotch = 90f;
    private const float GlideRate = 18f;
    private const float FlingDecayRate = 4f;
    private const float StretchResistance = 0.35f;
    private const float RestSpeed = 4f;
    private const float RestDistance = 0.25f;

    private Vector2 _velocity;
    private Vector2 _lastPosition;
    private Vector2 _dragStart;
    private Vector2? _wheelGoal;
    private Vector2 _announced = new(0f, 1f);
    private bool _isMovingBars;

    /// <summary>Raised with the <see cref="Share"/> whenever that changes.</summary>
    public event Action<Vector2>? Scrolled;

    /// <summary>What slides. Its pivot and anchors belong at the top-left of its parent, which is the window onto it.</summary>
    public UiRect Content { get; set; } = null!;

    public bool ScrollsVertically { get; set; } = true;

    public bool ScrollsHorizontally { get; set; }

    /// <summary>Whether the content can be pulled beyond its ends, to spring back when let go.</summary>
    public bool IsElastic { get; set; } = true;

    /// <summary>Hidden while everything fits.</summary>
    public Scrollbar? Bar { get; set; }

    public bool IsDragging { get; private set; }

    /// <summary>How far the content is scrolled to the right and down, in canvas units.</summary>
    public Vector2 Position
    {
        get => Content.Offset with { X = -Content.Offset.X };
        set
        {
            (_velocity, _wheelGoal) = (Vector2.Zero, null);
            SlideTo(value);
        }
    }

    /// <summary>The position as shares of the way: x is 0 at the left, and y is 1 at the top and 0 at the bottom.</summary>
    public Vector2 Share
    {
        get
        {
            Vector2 share = Position / Vector2.Max(Range, Vector2.One);
            return share with { Y = 1f - share.Y };
        }
        set
        {
            UiRect.LayOutNow();
            Position = value with { Y = 1f - value.Y } * Range;
        }
    }

    /// <summary>The furthest <see cref="Position"/>.</summary>
    public Vector2 Range => Vector2.Max(Content.Size - Window.Size, Vector2.Zero) * Axes;

    private UiRect Window => Content.Parent ?? Rect;

    private Vector2 Axes => new(ScrollsHorizontally ? 1f : 0f, ScrollsVertically ? 1f : 0f);

    public void ScrollToStart() => Position = Vector2.Zero;

    /// <summary>Scrolls as little as it takes to bring a rectangle of the content into view.</summary>
    public void Reveal(UiRect rect)
    {
        UiRect.LayOutNow();
        Rect bounds = rect.ScreenBounds;
        var beyondMin = Vector2.Min(Window.ScreenToLocal(bounds.Min) - Window.Area.Min, Vector2.Zero);
        var beyondMax = Vector2.Max(Window.ScreenToLocal(bounds.Max) - Window.Area.Max, Vector2.Zero);
        Position = Limited(Position + (beyondMin + beyondMax) * new Vector2(1f, -1f));
    }

    float IMeasured.MeasureWidth() => Content.WantedWidth;

    float IMeasured.MeasureHeight(float width) => Content.WantedHeight(ScrollsHorizontally ? Content.WantedWidth : width);

    bool IWheelTarget.WheelTurned(Vector2 notches)
    {
        if (Range == Vector2.Zero)
            return false;

        // Most mice have one wheel, so it also drives a view that only scrolls sideways.
        Vector2 step = ScrollsVertically ? -notches : new Vector2(-notches.X - notches.Y, 0f);
        (_velocity, _wheelGoal) = (Vector2.Zero, Limited((_wheelGoal ?? Position) + step * UnitsPerNotch));
        return true;
    }

    void IDragTarget.DragBegan(PointerEvent pointer) => (IsDragging, _dragStart, _velocity, _wheelGoal) = (true, Position, default, null);

    void IDragTarget.Dragged(PointerEvent pointer)
    {
        Vector2 pull = Window.ScreenToLocal(pointer.Position) - Window.ScreenToLocal(pointer.PressPosition);
        Vector2 wanted = _dragStart + pull with { X = -pull.X } * Axes;
        Vector2 limited = Limited(wanted);
        SlideTo(IsElastic ? limited + (wanted - limited) * StretchResistance : limited);
    }

    void IDragTarget.DragEnded(PointerEvent pointer) => IsDragging = false;

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        Bar?.ValueChanged += FollowBar;
    }

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        Bar?.ValueChanged -= FollowBar;
        (IsDragging, _velocity, _wheelGoal) = (false, Vector2.Zero, null);
    }

    protected override void AfterUpdates()
    {
        UiRect.LayOutNow();
        float seconds = MathF.Max(Clock.RealDeltaTime, 1e-4f);
        if (IsDragging)
            _velocity = Maths.Lerp(_velocity, (Position - _lastPosition) / seconds, 0.5f);
        else
            Glide(seconds);

        _lastPosition = Position;
        MoveBar();
        if (_announced != Share)
        {
            _announced = Share;
            Scrolled?.Invoke(_announced);
        }
    }

    private Vector2 Limited(Vector2 position) => Vector2.Clamp(position, Vector2.Zero, Range);

    private void SlideTo(Vector2 position) => Content.Offset = position with { X = -position.X };

    private void Glide(float seconds)
    {
        Vector2 position = Position + _velocity * seconds;
        Vector2 goal = Limited(_wheelGoal ?? position);
        _velocity *= MathF.Exp(-seconds * (goal == position ? FlingDecayRate : GlideRate));
        if (_velocity.Length() < RestSpeed)
            _velocity = Vector2.Zero;

        position = Maths.Lerp(IsElastic ? position : Limited(position), goal, Maths.EasedShare(GlideRate, seconds));
        if (Vector2.Distance(position, goal) < RestDistance)
            (position, _wheelGoal) = (goal, null);

        SlideTo(position);
    }

    private void MoveBar()
    {
        if (Bar is null)
            return;

        Vector2 inView = Window.Size / Vector2.Max(Content.Size, Vector2.One);
        _isMovingBars = true;
        Bar.SceneObject.SetActive((Bar.IsVertical ? Range.Y : Range.X) >= 1f);
        Bar.HandleShare = Bar.IsVertical ? inView.Y : inView.X;
        Bar.Value = Bar.IsVertical ? Share.Y : Share.X;
        _isMovingBars = false;
    }

    private void FollowBar(float share)
    {
        if (!_isMovingBars)
            Share = Bar!.IsVertical ? Share with { Y = share } : Share with { X = share };
    }
}
