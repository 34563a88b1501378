/*
 * Turns wheel and touch input into changes of the main camera's half height, all of which go
 * through CameraZoom and its limits. WhenStarted builds the input actions: two count the fingers
 * that are down, and each move of the second finger hands its distance from the first to Pinch.
 * Pinch zooms by the change since the last distance, where a stored 0 means that none has been
 * taken yet.
 */
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Rendering;

/// <summary>Zooms the main camera's orthographic view by the wheel and by a pinch.</summary>
public sealed class PinchScrollDetection : Component
{
    private const float MinSize = 1f;
    private const float MaxSize = 15f;

    /// <summary>One speed serves both, so a notch of the wheel counts as a pinch of this many pixels.</summary>
    private const float PixelsPerNotch = 120f;

    [Authored] internal float speed = 0.01f;

    private InputAction[] _actions = [];
    private float prevMagnitude;
    private int touchCount;

    public void CameraZoom(float increment)
    {
        if (Camera.Main is { } camera)
            camera.HalfHeight = Math.Clamp(camera.HalfHeight + increment, MinSize, MaxSize);
    }

    protected override void WhenStarted()
    {
        var scroll = new InputAction("Scroll", ActionKind.Value, "<Mouse>/scroll");
        var firstPosition = new InputAction("First position", ActionKind.Value, "<Touchscreen>/touch0/position");
        var secondPosition = new InputAction("Second position", ActionKind.Value, "<Touchscreen>/touch1/position");
        // At the default speed one notch changes the half height by 1 × 120 × 0.01 = 1.2.
        scroll.Performed += context => CameraZoom(context.Vector.Y / Mouse.ScrollPerNotch * PixelsPerNotch * speed);
        secondPosition.Performed += context => Pinch(Vector2.Distance(firstPosition.Vector, context.Vector));

        InputAction firstTouch = CountTouches("<Touchscreen>/touch0/press");
        InputAction secondTouch = CountTouches("<Touchscreen>/touch1/press");
        _actions = [scroll, firstTouch, secondTouch, firstPosition, secondPosition];
        foreach (InputAction action in _actions)
            action.Enable();
    }

    protected override void WhenDestroyed()
    {
        foreach (InputAction action in _actions)
            action.Disable();
    }

    private InputAction CountTouches(string path)
    {
        var touch = new InputAction("Touch", ActionKind.Button, path);
        touch.Performed += _ => touchCount++;
        // Forgetting the distance when a finger lifts keeps the next pinch from starting with a
        // jump.
        touch.Canceled += _ => (touchCount, prevMagnitude) = (touchCount - 1, 0f);
        return touch;
    }

    private void Pinch(float magnitude)
    {
        if (touchCount < 2)
            return;

        // The first sample only sets the base. Spreading from 200 to 250 pixels then gives -50 ×
        // 0.01 = -0.5, which narrows the view.
        float spread = prevMagnitude == 0f ? 0f : magnitude - prevMagnitude;
        prevMagnitude = magnitude;
        CameraZoom(-spread * speed);
    }
}
