/*
 * Stores the finger's position as pointer events arrive, and once a frame reports the distance
 * covered since the last frame, both to the input control and to listeners. Lifting the finger or
 * disabling the pad reports zero, so that no movement lingers.
 */
using Tarnwick.Engine.UI;

/// <summary>Turns the movement of a finger in each frame into a 2D value, for looking around or turning things.</summary>
public sealed class OnScreenTouchpad : HudControl, IPressTarget, IDragTarget
{
    private const float ValuePerPixel = 0.05f;

    private Vector2 _pointerOld;
    private Vector2 _pointerPosition;
    private Vector2 _distanceBetweenTouch;
    private bool isPressed;

    public event Action<Vector2>? TouchDeltaChanged;

    public void PointerPressed(PointerEvent pointer)
    {
        isPressed = true;
        // Both start at the touch, so the first frame does not report a jump from an earlier
        // position.
        _pointerOld = _pointerPosition = pointer.Position;
    }

    public void Dragged(PointerEvent pointer) => _pointerPosition = pointer.Position;

    public void DragEnded(PointerEvent pointer) => Report(Vector2.Zero);

    public void PointerReleased(PointerEvent pointer) => Lift();

    protected override void EachFrame()
    {
        if (!isPressed)
            return;

        _distanceBetweenTouch = _pointerPosition - _pointerOld;
        _pointerOld = _pointerPosition;
        // A movement of 20 pixels gives 1; a resting finger gives zero.
        Report(_distanceBetweenTouch * ValuePerPixel);
    }

    protected override void WhenDisabled()
    {
        // A pad disabled under a finger would otherwise still count as pressed when enabled again.
        Lift();
        base.WhenDisabled();
    }

    private void Lift()
    {
        isPressed = false;
        Report(Vector2.Zero);
        _pointerOld = Vector2.Zero;
    }

    private void Report(Vector2 value)
    {
        Write(value);
        TouchDeltaChanged?.Invoke(value);
    }
}
