/*
 * Holds the control values that steer the motorbike. With SelfInputEnabled on, EachFrame polls
 * keys and mouse and runs throttle and steering through Smooth, which ramps each with a timer of
 * its own; lean, weight and front brake take their values without a ramp. With it off, EachFrame
 * leaves alone what the rider has written.
 */
namespace Wendleby;

using Tarnwick.Engine.Input;

/// <summary>A motorbike's controls. Either it reads the keyboard itself, or the rider writes them.</summary>
public class Input_Manager : Component
{
    private const float AtRest = 0.01f;

    public bool combineLeanAndSteering;
    public bool combineBrakeInputs;
    public float inputSmoothingTime = 0.5f;
    public bool SelfInputEnabled = true;

    public float VerticalInputTime { get; set; }

    public float HorizontalInputTime { get; set; }

    /// <summary>Steering; positive is right.</summary>
    public float HzInput { get; set; }

    /// <summary>The throttle; negative brakes and reverses.</summary>
    public float VInput { get; set; }

    public float LeanInput { get; set; }

    /// <summary>The rider's weight; positive is forwards.</summary>
    public float WheelieInput { get; set; }

    public float FrontBreakInput { get; set; }

    public bool WishUseTurbo { get; set; }

    /// <summary>
    /// Also true when both are zero, so AutoLeveling checks for steering first. Lean from the mouse
    /// is a full 1 or -1, so it matches only once the steering has ramped up.
    /// </summary>
    internal bool LeansAgainstSteering => Maths.AreClose(LeanInput, -HzInput);

    public void Clear()
    {
        HzInput = VInput = LeanInput = WheelieInput = FrontBreakInput = 0f;
        WishUseTurbo = false;
    }

    protected override void WhenStarted() => HzInput = VInput = 0f;

    protected override void EachFrame()
    {
        if (!SelfInputEnabled)
            return;

        UpdateVertical();
        // Must run before UpdateLean, which may copy the new HzInput.
        UpdateHorizontal();
        UpdateLean();
        UpdateLeanBackValue();
        UpdateFrontBreak();
    }

    protected virtual void UpdateVertical() => (VInput, VerticalInputTime) = Smooth(VInput, VerticalInputTime, Key.W, Key.S);

    protected virtual void UpdateHorizontal() => (HzInput, HorizontalInputTime) = Smooth(HzInput, HorizontalInputTime, Key.D, Key.A);

    protected virtual void UpdateLean() =>
        LeanInput = combineLeanAndSteering ? HzInput : Either(Mouse.IsHeld(MouseButton.Right), Mouse.IsHeld(MouseButton.Left));

    protected virtual void UpdateLeanBackValue() => WheelieInput = Either(Keyboard.IsHeld(Key.LeftShift), Keyboard.IsHeld(Key.LeftCtrl));

    protected virtual void UpdateFrontBreak() => FrontBreakInput = Keyboard.IsHeld(Key.Space) ? 1f : 0f;

    private static float Either(bool positive, bool negative) => positive ? 1f : negative ? -1f : 0f;

    // The timer runs up while a key is held, down when it is let go, and down twice as fast against the opposite key.
    private (float Value, float Timer) Smooth(float value, float timer, Key positive, Key negative)
    {
        // Advance returns its timer unlimited, so the last frame's overshoot is cut off here.
        timer = Maths.Clamp(timer, 0f, inputSmoothingTime);
        if (!Keyboard.IsHeld(positive) && !Keyboard.IsHeld(negative))
            return timer <= AtRest ? (0f, 0f) : Advance(MathF.Sign(value), -1f);

        // With a smoothing time of 0.5, a key held for 0.25 seconds from rest gives 0.5. The
        // opposite key then takes 0.125 seconds to bring that to zero before its own side builds
        // up.
        if (Keyboard.IsHeld(positive))
            (value, timer) = value >= 0f ? Advance(1f, 1f) : Advance(-1f, -2f);

        // With both keys held both steps run, and away from rest their rates of 1 and -2 add up to
        // -1, the same as with no key.
        if (Keyboard.IsHeld(negative))
            (value, timer) = value <= AtRest ? Advance(-1f, 1f) : Advance(1f, -2f);

        return (value, timer);

        (float, float) Advance(float side, float rate)
        {
            float later = timer + rate * Clock.DeltaTime;
            return (side * Maths.InverseLerp(0f, inputSmoothingTime, later), later);
        }
    }
}
