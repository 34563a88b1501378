namespace Wendleby;

using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;

public enum WheelRotationAxis { X, Y, Z }

/// <summary>
/// A motorbike on two wheel colliders. Until it crashes, nothing but its own lean and levelling torques can roll it. Speed limits are
/// authored in miles an hour, and are metres a second once it has started.
/// </summary>
public sealed partial class RB_Controller : Component
{
    /// <summary>An input smaller than this counts as let go.</summary>
    internal const float DeadZone = 0.04f;

    private const float DegreesASecondPerRpm = 6f;
    private const float HeldRollInertia = 10_000f;

    public WheelRotationAxis wheelRotationAxis;
    public bool useKmph;
    public float msToMph = 2.237f;
    public float msToKmph = 3.6f;
    public bool isGrounded;
    public bool isCrashed;
    public float currentSpeed;

    /// <summary>The rear wheel, then the front one.</summary>
    public WheelCollider[] wheelColliders = [];
    public SceneObject[] wheels = [];
    public SceneObject? forkPivot;
    public Transform? cog;

    [Authored] internal float _standingDuration;

    private Input_Manager inputs = null!;
    private NitrousManager nitrousScript = null!;
    private SoundSource? sound;
    private float _standingBeganTime;
    private Vector3 _ownInertia;

    public Body rb { get; private set; } = null!;

    /// <summary>Within this many degrees of upright, a bike that is being picked up stands.</summary>
    public float StandingAngleMax { get; set; } = 80f;

    public bool StandingActive { get; private set; }

    internal WheelCollider Rear => wheelColliders[0];

    internal WheelCollider Front => wheelColliders[1];

    /// <summary>Starts an attempt to pick the bike up, which <see cref="AutoLeveling"/> carries out.</summary>
    public void Stand() => (StandingActive, _standingBeganTime) = (true, Clock.Time);

    public void StandCheckOrEnd()
    {
        if (!StandingActive)
            return;

        bool stands = isGrounded && IsWithinRoll(StandingAngleMax);
        isCrashed &= !stands;
        StandingActive = !stands && Clock.Time - _standingBeganTime <= _standingDuration;
    }

    internal bool IsWithinRoll(float degrees) => MathF.Abs(Maths.DeltaAngle(0f, rb.Rotation.Angles.Z)) < degrees;

    protected override void WhenCreated() =>
        (rb, sound, inputs, nitrousScript) = (Require<Body>(), Get<SoundSource>(), Require<Input_Manager>(), Require<NitrousManager>());

    protected override void WhenStarted()
    {
        _ownInertia = rb.Inertia;
        HoldRoll(true);
        if (cog is not null)
            rb.CenterOfMass = cog.LocalPosition;

        ogDrag = rb.LinearDamping;
        numGears = isAutomatic ? 1 : numGears;
        maxSpeed /= msToMph;
        maxReverseSpeed /= msToMph;
        speedForMaxLean /= msToMph;
        speedForMinSteer /= msToMph;
        msToMph = useKmph ? msToKmph : msToMph;
    }

    protected override void EachFrame()
    {
        HoldRoll(!isCrashed);
        rb.FrozenRotation = IsDoingStoppie && !isCrashed ? Axes.Y : Axes.None;
        if (isCrashed)
        {
            inputs.Clear();

            // The wheel would keep its last torque, and spin for ever.
            Rear.MotorTorque = 0f;
        }
        else
        {
            Steer();
            BrakeOrReverse();
        }

        isGrounded = Rear.IsGrounded || Front.IsGrounded;
        currentSpeed = rb.Velocity.Length();
        RunGearbox();
        ShowWheels();
        Coast();
    }

    protected override void EachPhysicsStep()
    {
        StandCheckOrEnd();
        Drive();
        Lean();
        AssistSteering();
    }

    // A frozen axis could not lean either. A very heavy one shrugs off tyres and bumps, but obeys torques that ignore mass.
    private void HoldRoll(bool holds) =>
        (rb.Inertia, rb.InertiaAxes) = (_ownInertia * new Vector3(1f, 1f, holds ? HeldRollInertia : 1f), Quaternion.Identity);

    private void ShowWheels()
    {
        Vector3 axle = default;
        axle[(int)wheelRotationAxis] = 1f;
        for (int i = 0; i < wheelColliders.Length; i++)
        {
            Transform wheel = wheels[i].Transform;
            wheel.Position = wheelColliders[i].WorldPose.Position;
            if (currentSpeed > 0f)
                wheel.Turn(axle * (wheelColliders[i].Rpm * DegreesASecondPerRpm * Clock.DeltaTime));
        }
    }
}
