/*
 * Adds a motorbike's behaviour to the car's physics: each physics step it looks for a crash, moves
 * the rider's weight, walks backwards in reverse gear and sets the roll rate that holds the lean.
 * After the updates it poses the handlebar and the forks to follow the wheels, starting from the
 * rest poses taken in WhenCreated. Once InCrash is set, the balancing stops until ResetVehicle
 * clears it.
 */
namespace Kestrow;

/// <summary>A car on two wheels, front first, that balances and leans by itself until it crashes.</summary>
public sealed class BikeController : CarController
{
    private const float SlideAtFullLean = 5f;
    private const float ReverseAcceleration = 5f;
    private const float NudgeTorque = 0.001f;
    private const float ForkSmoothing = 0.5f;

    public BikeConfig Bike = new();
    public Transform Handlebar = null!;
    public Transform FrontFork = null!;
    public Transform? RearForkParent;
    public Transform RearFork = null!;

    /// <summary>Where the rider's weight goes for a stoppie.</summary>
    public Transform FrontComPosition = null!;

    /// <summary>Where it goes for a wheelie.</summary>
    public Transform RearComPosition = null!;

    private Quaternion _handlebarAtRest;
    private Vector3 _frontForkAtRest;
    private Quaternion _rearForkCorrection;
    private Vector3 _prevVelocity;

    public event Action? OnCrashAction;

    public bool InCrash { get; private set; }

    public Wheel FrontWheel => Wheels[0];

    public Wheel RearWheel => Wheels[1];

    public override void ResetVehicle()
    {
        base.ResetVehicle();
        (InCrash, BlockControl, _prevVelocity) = (false, false, Vector3.Zero);
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        if (RearForkParent is null)
        {
            RearForkParent = RearFork.Parent!.SceneObject.AddChild($"{RearFork.Name}_Parent", RearFork.LocalPosition).Transform;
            RearFork.SetParent(RearForkParent);
        }

        (_handlebarAtRest, _frontForkAtRest) = (Handlebar.LocalRotation, FrontFork.LocalPosition);
        // The correction cancels the pitch of the fork at rest: if the line from wheel to pivot
        // starts at 10 degrees and later stands at 14, the fork swings by 4.
        Vector3 angles = Quaternion.Looking(-RearForkParent.PointToLocal(RearWheel.Transform.Position)).Angles;
        _rearForkCorrection = Quaternion.FromAngles(-angles.X, angles.Y, angles.Z);
    }

    protected override void EachPhysicsStep()
    {
        base.EachPhysicsStep();
        Vector3 velocity = Transform.DirectionToLocal(RB.Velocity);
        // Measured in the bike's own axes. The default limit of 100 is a change of 10 metres a
        // second within one step.
        float joltSquared = (_prevVelocity - velocity).LengthSquared();
        _prevVelocity = velocity;
        if (InCrash || FrontWheel.IsDead || RearWheel.IsDead)
            return;

        if (joltSquared > Bike.MaxSqrGForceForCrash || (velocity.Z < -Bike.MaxReverseSpeedForCrash && VehicleIsGrounded))
        {
            Crash();
            return;
        }

        if (CarControl is not null && VehicleIsGrounded)
            ShiftWeight(CarControl.Pitch);

        if (CurrentGear == Reverse)
            WalkBackwards(velocity);

        Balance();
    }

    protected override void AfterUpdates()
    {
        if (!VehicleIsVisible)
            return;

        Handlebar.LocalRotation = _handlebarAtRest * Quaternion.Around(Vector3.Up, CurrentSteerAngle);
        if (!FrontWheel.IsDead)
        {
            Vector3 travel = FrontWheel.Transform.PointToLocal(FrontWheel.WheelCollider.WorldPose.Position);
            FrontFork.LocalPosition = Maths.Lerp(FrontFork.LocalPosition, _frontForkAtRest + travel, ForkSmoothing);
        }

        if (!RearWheel.IsDead)
        {
            Vector3 hub = RearForkParent!.PointToLocal(RearWheel.WheelCollider.WorldPose.Position);
            // Without X, the sideways shift that Balance gives the wheels does not twist the fork.
            Quaternion swing = _rearForkCorrection * Quaternion.Looking(-hub with { X = 0f });
            RearFork.LocalRotation = Maths.Lerp(RearFork.LocalRotation, swing, ForkSmoothing);
        }
    }

    private void Crash()
    {
        // Set before the event, so that subscribers already see the crash; the controls are
        // blocked only after they have run.
        InCrash = true;
        OnCrashAction.SafeInvoke();
        BlockControl = true;
        // Undoes the last ShiftWeight, which no longer runs after a crash.
        RB.CenterOfMass = COM.LocalPosition;
        RB.AngularVelocity += Transform.Forward * (Bike.CrashRollRate * Maths.Sign(Transform.Right.Y));
    }

    // The rider sits back up as the wheel lifts, so that a wheelie does not end in a somersault.
    private void ShiftWeight(float pitch)
    {
        // Positive while the front is higher. With the default of 1, a rear wheel half a metre
        // above the front brings the weight half way back from FrontComPosition.
        float lift = (FrontWheel.Transform.Position.Y - RearWheel.Transform.Position.Y) / Bike.MaxHeightDiffWheelsForChangeCom;
        RB.CenterOfMass = pitch switch
        {
            > 0f => Maths.Lerp(FrontComPosition.LocalPosition, COM.LocalPosition, -lift),
            < 0f => Maths.Lerp(RearComPosition.LocalPosition, COM.LocalPosition, lift),
            _ => COM.LocalPosition,
        };
    }

    private void WalkBackwards(Vector3 velocity)
    {
        // The speed is set on the body itself, and the motor gives a nudge at most. With
        // BrakeReverse at 1, it goes from rest to the default 3 metres a second in 0.6 seconds.
        RearWheel.SetMotorTorque(RearWheel.RPM == 0f ? -NudgeTorque : 0f);
        float wanted = -Bike.TargetReverseSpeed * (CarControl?.BrakeReverse ?? 0f);
        RB.Velocity =
            Transform.DirectionToWorld(velocity with { Z = Maths.MoveTowards(velocity.Z, wanted, ReverseAcceleration * Clock.DeltaTime) });
    }

    private void Balance()
    {
        float roll = Maths.SignedAngle(GroundNormal(), Transform.Up, Transform.Forward);
        // On the ground the lean follows the slide: 2.5 degrees asks for half of what the curve
        // gives, 5 or more for all of it. With the front wheel up, it follows the steering.
        float leanShare = FrontWheel.IsGrounded ? Maths.Clamp(VelocityAngle / SlideAtFullLean, -1f, 1f) : -HorizontalControl;
        // If the curve gives 40 degrees, the share is 0.5 and the roll is 12, the lean is 8
        // degrees short.
        float error = Bike.SpeedRollAngle.Evaluate(CurrentSpeed) * leanShare - roll;
        float airPitch = VehicleIsGrounded ? 0f : Bike.MaxPitchAngularInAir * Clock.DeltaTime * (CarControl?.Pitch ?? 0f);
        float airYaw = FrontWheel.IsGrounded ? 0f : Bike.MaxYawAngularInAir * Clock.DeltaTime * (CarControl?.Horizontal ?? 0f);

        Vector3 spin = Transform.DirectionToLocal(RB.AngularVelocity);
        // The roll rate is overwritten in each step, while the pitch is added to.
        spin = new Vector3(spin.X + airPitch, spin.Y, Bike.RollAngualrLimit.Evaluate(MathF.Abs(error)) * Maths.Sign(error));
        RB.AngularVelocity = Transform.DirectionToWorld(spin) + Vector3.Up * airYaw;

        // A leaning tyre touches the road with its shoulder.
        float offset = -Maths.Clamp(roll / 90f, -1f, 1f) * Bike.WheelOffsetInMaxRoll;
        FrontWheel.Transform.LocalPosition = FrontWheel.Transform.LocalPosition with { X = offset };
        RearWheel.Transform.LocalPosition = RearWheel.Transform.LocalPosition with { X = offset };
    }

    /// <summary>
    /// With no wheel on the ground it is straight up, so that the roll is then measured against the
    /// vertical.
    /// </summary>
    private Vector3 GroundNormal()
    {
        Vector3 sum = Vector3.Zero;
        foreach (Wheel wheel in Wheels)
            sum += wheel.IsGrounded ? wheel.GetHit.Normal : Vector3.Zero;

        return sum.HasDirection ? sum.Normalized : Vector3.Up;
    }
}
