using Tarnwick.Engine.UI;

/// <summary>A stick graphic that follows the finger within a radius and springs back. It writes no control.</summary>
public sealed class FakeStick : UiComponent, IPressTarget, IDragTarget
{
    [Authored] internal float _movementRange = 35f;
    [Authored] internal bool _lockY;

    private Vector2 delta;
    private Vector2? m_StartPos;
    private Vector2 m_PointerDownPos;

    public float movementRange
    {
        get => _movementRange;
        set => _movementRange = value;
    }

    public void PointerPressed(PointerEvent pointer) => m_PointerDownPos = InParent(pointer);

    public void Dragged(PointerEvent pointer)
    {
        delta = InParent(pointer) - m_PointerDownPos;
        if (_lockY)
            delta.Y = 0f;

        if (delta.Length() > _movementRange)
            delta = delta.Normalized * _movementRange;

        Displace(delta);
    }

    public void PointerReleased(PointerEvent pointer) => Displace(Vector2.Zero);

    protected override void WhenStarted() => m_StartPos = Rect.Offset;

    protected override void WhenDisabled() => Displace(Vector2.Zero);

    private Vector2 InParent(PointerEvent pointer) => (Rect.Parent ?? Rect).ScreenToLocal(pointer.Position);

    private void Displace(Vector2 displacement)
    {
        // A stick that is hidden before it ever started has no place to return to.
        if (m_StartPos is { } start)
            Rect.Offset = start + displacement;
    }
}
