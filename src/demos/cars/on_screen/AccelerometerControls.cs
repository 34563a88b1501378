/*
 * Reads the sideways tilt of the device each frame, adds help against a slide and sends the eased
 * result to the car's input.
 */
namespace Kestrow.UI;

/// <summary>Steers by tilting the device. Angles are in degrees.</summary>
public sealed class AccelerometerControls : BaseControls
{
    private const float QuarterTurn = 90f;

    public float DeadZone = 5f;

    /// <summary>The tilt past the dead zone that gives full lock.</summary>
    public float MaxAngle = 45f;

    public float AccelerometerLerpSpeed = 500f;

    public float HorizontalAxis { get; private set; }

    protected override void WhenEnabled() => InputHelper.EnableAccelerometer();

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        InputHelper.DisableAccelerometer();
    }

    protected override void WhenFocusChanged(bool hasFocus)
    {
        // Only a running layout may switch the sensor on again; a hidden one would leave it on
        // with nobody steering by it.
        if (hasFocus && IsRunning)
            InputHelper.EnableAccelerometer();
    }

    protected override void EachFrame()
    {
        // A reading of 0.5 counts as 45 degrees; less the dead zone of 5 that is 40, and 40 / 45
        // asks for about 0.89 of full lock.
        float tilt = Maths.MoveTowards(InputHelper.GetAccelerometerData().X * QuarterTurn, 0f, DeadZone);
        float help = UserInput?.Car is { InHandBrake: false } car ? SlideOf(car) / QuarterTurn : 0f;
        float wanted = Maths.Clamp(Maths.Clamp(tilt / MaxAngle, -1f, 1f) + help, -1f, 1f);
        HorizontalAxis = Maths.Lerp(HorizontalAxis, wanted, AccelerometerLerpSpeed * Clock.DeltaTime);
        UserInput?.SetSteer(HorizontalAxis);
    }
}
