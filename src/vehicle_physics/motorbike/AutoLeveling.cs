/*
 * Adds roll and pitch torques in each physics step from how far the bike's up axis leans sideways
 * and along the ground. RB_Controller tells whether the bike is grounded, crashed or being stood
 * up, Input_Manager whether the rider steers, and GroundAngle how the slope runs. Levelling and
 * standing up exclude each other, while the wheelie check follows on its own and can act along
 * with levelling.
 */
namespace Wendleby;

using Tarnwick.Engine.Physics;

/// <summary>Keeps a motorbike upright, picks it up after a crash, and stops a wheelie from looping.</summary>
public sealed class AutoLeveling : Component
{
    private const float OnItsSide = 90f;
    private const float LeastDampedSpin = 0.01f;

    public float autoLevelForce = 2f;
    public bool safeWheelies;
    public float antiLoopStrength = 10f;
    public float maxWheelieAngle = 45f;
    public float maxAngleMultiplier = 1.25f;

    /// <summary>The sine of the lean within which roll is only damped.</summary>
    public float dotForAutoLevel = 0.2f;

    [Authored] internal float _standingTorqueScale = 4.2f;
    [Authored] internal bool _autoLevelCounterForceEnabled = true;
    [Authored] internal float _autoLevelCounterForceScale = 4f;

    private Body rb = null!;
    private RB_Controller rbController = null!;
    private Input_Manager inputs = null!;
    private GroundAngle groundAngle = null!;
    private float forwardDot;
    private float rightDot;

    protected override void WhenStarted() =>
        (rb, rbController, inputs, groundAngle) =
            (Require<Body>(), Require<RB_Controller>(), Require<Input_Manager>(), Require<GroundAngle>());

    protected override void EachPhysicsStep()
    {
        CalculateAngles();
        if (!rbController.isCrashed && rbController.isGrounded && rbController.IsWithinRoll(OnItsSide))
            Roll(Levelling());
        else if (rbController.StandingActive)
            Roll(Maths.SignedAngle(Transform.Up, Vector3.Up, Transform.Forward) * _standingTorqueScale);

        if (safeWheelies && !rbController.isCrashed && rbController.Rear.IsGrounded && !rbController.Front.IsGrounded)
            HoldNoseDown();
    }

    private void CalculateAngles()
    {
        // The forward direction takes the slope's rise, so a bike that merely follows a moderate
        // climb scores near zero. On level ground a nose raised 30 degrees gives -0.5.
        forwardDot = Vector3.Dot(Transform.Up, (Transform.Forward with { Y = groundAngle.forwardY }).Normalized);
        rightDot = Vector3.Dot(Transform.Up, Transform.Right.Horizontal.Normalized);
    }

    private float Levelling()
    {
        bool isSteering = MathF.Abs(inputs.HzInput) >= RB_Controller.DeadZone;
        float torque = isSteering && inputs.LeansAgainstSteering ? 2f * rightDot * autoLevelForce : 0f;
        // At a lean of 30 degrees rightDot is 0.5 and gives 1 with the default force; leaning
        // against the steering adds 2 more. Under the threshold the first part drops out.
        if (MathF.Abs(rightDot) > dotForAutoLevel || !_autoLevelCounterForceEnabled)
            return torque + rightDot * autoLevelForce;

        bool damps = !isSteering && rb.AngularVelocity.Length() > LeastDampedSpin;
        return damps ? -Vector3.Dot(rb.AngularVelocity, Transform.Forward) * _autoLevelCounterForceScale : torque;
    }

    private void Roll(float acceleration) => rb.AddLocalTorque(Vector3.Forward * acceleration, ForceKind.Acceleration);

    private void HoldNoseDown()
    {
        // forwardDot is negative with the nose up, which turns Left into a push down. At 50
        // degrees on the level that is 2 * 0.77 * 10 * 1.25, about 19.
        float urgency = groundAngle.wheelieAngleMinusSurfaceAngle > maxWheelieAngle ? maxAngleMultiplier : 1f;
        rb.AddLocalTorque(Vector3.Left * (autoLevelForce * forwardDot * antiLoopStrength * urgency), ForceKind.Acceleration);
    }
}
