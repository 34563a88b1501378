/*
 * Works out each frame whether the player is turning the camera. The ViewDelta action writes the
 * amount as input arrives, and TrackCameraRotation, called from EachFrame, then judges it by
 * fingers, by the held mouse button or by its size. With touch in use, a single finger is followed
 * by its id, and its movement replaces ViewDelta.
 */
namespace Kestrow;

using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;

/// <content>Telling when, and by how much, the player turns the camera.</content>
public sealed partial class CarControllerInput
{
    /// <summary>
    /// Compared with a squared length, so the least movement that counts is about 0.22.
    /// </summary>
    private const float LeastViewDeltaSquared = 0.05f;

    public bool RotateCameraWithMousePressed;

    private readonly List<TouchPoint> _touchesInProgress = [];
    private int? _rotateTouch;

    /// <summary>In degrees, for this frame.</summary>
    public Vector2 ViewDelta { get; private set; }

    public bool ViewDeltaFromGamepad { get; private set; }

    public bool ManualCameraRotation { get; private set; }

    public static bool IsPointerOverUIObject(TouchPoint touch) => UiPointer.HitTest(touch.Position) is not null;

    public void SetViewDelta(Vector2 value) => ViewDelta = value;

    private void ReadViewDelta(ActionContext context)
    {
        ViewDelta = context.Vector;
        // Without an active binding the answer for the last known device stands.
        if (context.Action.ActiveBinding is { } binding)
            ViewDeltaFromGamepad = binding.Path.StartsWith(GamepadDevice, StringComparison.Ordinal);
    }

    private void TrackCameraRotation()
    {
        if (Devices.IsTouchInUse)
            TrackFingers();
        else if (RotateCameraWithMousePressed && !ViewDeltaFromGamepad)
            ManualCameraRotation = Mouse.IsHeld(MouseButton.Left) && !UiPointer.IsOverUi;
        else
            ManualCameraRotation = ViewDelta.LengthSquared() > LeastViewDeltaSquared;
    }

    private void TrackFingers()
    {
        _touchesInProgress.Clear();
        for (int i = 0; i < Touchscreen.Touches.Count; i++)
        {
            if (Touchscreen.Touches[i] is { HasEnded: false } touch)
                _touchesInProgress.Add(touch);
        }

        // A new finger is taken only if it has just touched down off the UI. Once the followed
        // finger lifts, any other finger off the UI may take over, even one that was already down.
        // While it stays down it is kept, even if it slides over the UI.
        if (_rotateTouch is null)
            _rotateTouch = IdAt(_touchesInProgress.FindLastIndex(static touch => touch.HasBegun && !IsPointerOverUIObject(touch)));
        else if (IndexOfRotateTouch() < 0)
            _rotateTouch = IdAt(_touchesInProgress.FindIndex(static touch => !IsPointerOverUIObject(touch)));

        ManualCameraRotation = _rotateTouch is not null;
        // A set id is in the list at this point, being either just taken from it or just found in
        // it, so the index is not negative.
        if (ManualCameraRotation)
            ViewDelta = _touchesInProgress[IndexOfRotateTouch()].Delta;
    }

    private int? IdAt(int index) => index < 0 ? null : _touchesInProgress[index].Id;

    /// <summary>
    /// Gives -1 when no finger is followed or the followed one has gone.
    /// </summary>
    private int IndexOfRotateTouch()
    {
        int index = _touchesInProgress.Count - 1;
        while (index >= 0 && _touchesInProgress[index].Id != _rotateTouch)
            index--;

        return index;
    }
}
