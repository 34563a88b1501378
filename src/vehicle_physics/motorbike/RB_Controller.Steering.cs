/*
 * Turns the rider's input into a fork angle, leaning, wheelies, stoppies and flips. Steer runs
 * each frame while the bike is not crashed; Lean and then AssistSteering run in the physics step,
 * after Drive. HoldRoll makes the roll inertia huge until a crash, so leaning uses torques that
 * ignore mass, whereas pitching and spinning use ordinary ones.
 */
namespace Wendleby;

using Tarnwick.Engine.Physics;

// Turning, leaning and tricks.
public sealed partial class RB_Controller
{
    public bool enableStoppiesBETA = true;
    public float LeanSteerAmount = 2.5f;
    public float maxLeanAngle = 45f;
    public float minLeanTorque = 0.1f;
    public float maxLeanTorque = 2f;
    public float speedForMaxLean = 50f;
    public float minSteerAngle = 5f;
    public float maxSteerAngle = 25f;
    public float speedForMinSteer = 50f;
    public float steerLeanTorque = 0.5f;
    public float wheelieTorque = 750f;
    public float stoppieTorque = 1500f;
    public float backFlipTorque = 500f;
    public float inAirSpinTorque = 500f;

    /// <summary>Turns the bike and its course by up to this many degrees a second, on top of what the tyres do.</summary>
    [Authored] internal float _extraSteerForceRelativeMax;
    [Authored] internal float _extraSteerForceVelocityMin;
    [Authored] internal float _extraSteerForceVelocityMax;
    [Authored] internal Curve _extraSteerForceCurve = Curve.Empty;

    /// <summary>
    /// EachFrame reads this too, and freezes rotation about Y during a stoppie.
    /// </summary>
    private bool IsDoingStoppie =>
        enableStoppiesBETA && Maths.AreClose(inputs.WheelieInput, 1f) && Maths.AreClose(inputs.FrontBreakInput, 1f);

    private void Steer()
    {
        // At half of speedForMinSteer, full steering gives 15 degrees. A full lean the same way
        // adds 2.5, and one exactly against it adds nothing.
        float steer = inputs.HzInput * Maths.Lerp(maxSteerAngle, minSteerAngle, currentSpeed / speedForMinSteer);
        if (inputs.LeanInput != -inputs.HzInput)
            steer = Maths.Clamp(steer + inputs.LeanInput * LeanSteerAmount, -maxSteerAngle, maxSteerAngle);

        Front.SteerAngle = steer;
        forkPivot?.Transform.LocalRotation = Quaternion.Around(Vector3.Up, steer);
    }

    private void Lean()
    {
        float riderLean = inputs.LeanInput * Maths.Lerp(minLeanTorque, maxLeanTorque, currentSpeed / speedForMaxLean);
        float roll = rb.Rotation.Angles.Z;
        // A lean of 30 degrees the other way reads as 330. With a limit of 45, readings from 45 to
        // 315 get no torque here.
        if (roll < maxLeanAngle || (roll > 360f - maxLeanAngle && isGrounded))
        {
            float lean = inputs.HzInput * steerLeanTorque + (inputs.LeansAgainstSteering ? 0f : riderLean);
            rb.AddLocalTorque(Vector3.Back * lean, ForceKind.Acceleration);
        }

        if (isGrounded)
        {
            rb.AddLocalTorque(Vector3.Right * (inputs.WheelieInput * (IsDoingStoppie ? stoppieTorque : wheelieTorque)));
            return;
        }

        // In the air the rider's lean acts at any roll, outside the limit above.
        rb.AddLocalTorque(Vector3.Back * riderLean, ForceKind.Acceleration);
        rb.AddLocalTorque(new Vector3(inputs.WheelieInput * backFlipTorque, inputs.HzInput * inAirSpinTorque, 0f));
    }

    private void AssistSteering()
    {
        float pace = Maths.InverseLerp(_extraSteerForceVelocityMin, _extraSteerForceVelocityMax, currentSpeed);
        // With a curve value of 1, a maximum of 30, a step of 0.02 and full steering, this is 0.6
        // degrees.
        float angle = _extraSteerForceCurve.Evaluate(pace) * _extraSteerForceRelativeMax * Clock.Step * inputs.HzInput;
        if (angle == 0f)
            return;

        var turn = Quaternion.Around(Vector3.Up, angle);
        // The course turns by the same angle as the body. Turning the body alone would make the
        // bike slide sideways.
        rb.Velocity = turn * rb.Velocity;
        rb.MoveRotation(rb.Rotation * turn);
    }
}
