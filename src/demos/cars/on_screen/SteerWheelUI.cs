/*
 * Turns a finger's path round the middle of the wheel into a wheel angle, and that into steering
 * from -1 to 1. A press stores where the finger is, and each frame adds the angle it has turned
 * since. The steering is only offered in HorizontalControl, for another component to pass on.
 */
namespace Kestrow.UI;

using Tarnwick.Engine.UI;

/// <summary>A steering wheel that a finger turns, and that runs back when it is let go. Angles are degrees anticlockwise.</summary>
public sealed class SteerWheelUI : UiComponent, IPressTarget
{
    public float MaxSteerWheelAngle = 180f;
    public float SteerWheelToDefaultSpeed = 360f;
    public CarControllerInput? UserInput;

    private Vector2 _prevTouchPos;

    public float HorizontalControl { get; private set; }

    public float CurrentSteerAngle { get; private set; }

    public bool WheelIsPressed { get; private set; }

    public CarController? Car => UserInput?.Car;

    /// <summary>
    /// Storing the finger's place at the press keeps the wheel from jumping to it on the first
    /// frame.
    /// </summary>
    public void PointerPressed(PointerEvent pointer) => (WheelIsPressed, _prevTouchPos) = (true, Rect.ScreenCenter - pointer.Position);

    public void PointerReleased(PointerEvent pointer) => WheelIsPressed = false;

    // A hidden wheel does not hear of the finger lifting.
    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        WheelIsPressed = false;
    }

    protected override void EachFrame()
    {
        float help = BaseControls.SlideOf(Car) / 90f;
        CurrentSteerAngle = WheelIsPressed
            ? Maths.Clamp(CurrentSteerAngle + FollowFinger(), -MaxSteerWheelAngle, MaxSteerWheelAngle)
            : Maths.MoveTowards(CurrentSteerAngle, help * MaxSteerWheelAngle, SteerWheelToDefaultSpeed * Clock.DeltaTime);
        Transform.Rotation = Quaternion.Around(Vector3.Forward, CurrentSteerAngle);
        // The wheel counts anticlockwise and the steering to the right, hence the minus: without a
        // slide, -90 of 180 degrees gives 0.5.
        HorizontalControl = Maths.Clamp(help - CurrentSteerAngle / MaxSteerWheelAngle, -1f, 1f);
    }

    private float FollowFinger()
    {
        Vector2 before = _prevTouchPos;
        // The finger nearest the middle is taken, so that one on a pedal does not turn the wheel.
        _prevTouchPos = Rect.ScreenCenter - InputHelper.GetNearestTouchPosition(Rect.ScreenCenter);
        return Maths.SignedAngle(before, _prevTouchPos);
    }
}
