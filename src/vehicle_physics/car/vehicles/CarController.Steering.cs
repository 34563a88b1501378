/*
 * Sets the brakes of the wheels and then their steer angle, from pedals and a gear that the engine
 * and gearbox have already settled in the same physics step. Help in a slide comes in two ways:
 * StepSteering turns the wheels towards the direction of travel, and HelpYaw changes the body's
 * yaw rate directly. Both work from VelocityAngle, the angle of the slide, and from the steer
 * angles kept from the step before.
 */
namespace Kestrow;

/// <content>Brakes and steering, with the aids that make a slide easy to hold.</content>
public partial class CarController
{
    /// <summary>The share of the brakes that keeps a car where it stands, on a slope too, until the throttle or the brake is pressed.</summary>
    private const float ParkingBrake = 0.17f;

    private const float MaxBurnoutSpeed = 5f;
    private const float BurnoutTurnGain = 5f;
    /// <summary>
    /// Together with the next value this sets the slip at which a wheel counts as locking: 2.8 -
    /// 1.2 * ABS, so 2.2 at half strength and 1.6 at full.
    /// </summary>
    private const float AbsSlipWhenWeakest = 2.8f;
    private const float AbsSlipPerStrength = 1.2f;
    private const float MinDriftAngle = 0.001f;
    private const float FullResistanceAngle = 60f;
    private const float MaxResistanceAngle = 150f;
    private const float DriftLimitRate = 10f;

    public SteerConfig Steer = new();

    /// <summary>The wheel in the driver's hands.</summary>
    public Transform? SteerWheel;

    public float SteerWheelMaxAngle;

    private Wheel[] _steeringWheels = [];
    private float _steerWheelStartXAngle;

    public float CurrentSteerAngle { get; private set; }

    public float PrevSteerAngle { get; private set; }

    /// <summary>The largest share of the steer angle that any wheel takes.</summary>
    public float WheelMaxSteerAngle { get; private set; }

    public bool ABSIsActive { get; private set; }

    private bool AreBothPedalsDown => CurrentAcceleration > 0f && CurrentBrake > 0f;

    private float YawRate
    {
        get => RB.AngularVelocity.Y;
        set => RB.AngularVelocity = RB.AngularVelocity with { Y = value };
    }

    private void SetUpSteering()
    {
        _steeringWheels = Array.FindAll(Wheels, wheel => wheel.IsSteeringWheel);
        // DefaultIfEmpty gives 0 for a car without steering wheels, where Max would throw on an
        // empty sequence.
        WheelMaxSteerAngle = _steeringWheels.Select(wheel => MathF.Abs(wheel.SteerPercent)).DefaultIfEmpty().Max();
        _steerWheelStartXAngle = SteerWheel?.LocalAngles.X ?? 0f;
    }

    private void StepBrakes()
    {
        ABSIsActive = false;
        bool isBurnout = AreBothPedalsDown && CurrentSpeed < MaxBurnoutSpeed;
        foreach (Wheel wheel in Wheels)
        {
            if (InHandBrake)
            {
                wheel.SetHandBrake(true);
            }
            else if (isBurnout)
            {
                // The drive wheels stay free to spin while the others hold the car in place.
                wheel.SetBrakeTorque(wheel.DriveWheel ? 0f : CurrentBrake);
            }
            else
            {
                bool isLocking = Steer.ABS > 0f && CurrentBrake > 0f
                                 && wheel.ForwardSlipNormalized > AbsSlipWhenWeakest - AbsSlipPerStrength * Steer.ABS;
                ABSIsActive |= isLocking;
                // A locking wheel is let go for this step and judged again in the next. With the
                // engine off or in neutral the pedal is not used and the parking share holds the
                // car.
                wheel.SetBrakeTorque(isLocking ? 0f : EngineIsOn && CurrentGear != Neutral ? CurrentBrake : ParkingBrake);
            }
        }
    }

    private void StepSteering()
    {
        float slide = MathF.Abs(VelocityAngle);
        bool helps = slide > MinDriftAngle && slide < Steer.MaxVelocityAngleForHelp && CurrentSpeed > Steer.MinSpeedForHelp
                     && CurrentGear > Neutral;
        // Turning the body needs a steering wheel on the ground. The other branch serves a
        // burnout, letting a nearly standing car swing round while both pedals are down.
        if (helps && Array.Exists(_steeringWheels, static wheel => wheel.IsGrounded))
            HelpYaw();
        else if (!helps && CurrentSpeed < Steer.MinSpeedForHelp && AreBothPedalsDown)
            YawRate += Clock.DeltaTime * Steer.HandBrakeAngularHelpCurve.Evaluate(MathF.Abs(YawRate)) * HorizontalControl * BurnoutTurnGain;

        bool goesForwards = VehicleDirection == 1;
        float limit = Steer.EnableSteerLimit && goesForwards ? Steer.SteerLimitCurve.Evaluate(CurrentSpeed) : 1f;
        // With a lock of 25 and an intensity of 0.8, a slide of 20 degrees steers 16 into it by
        // itself, and one of 40 asks for 32 and gets 25.
        float counterSteer = helps ? WithinLock(VelocityAngle * Steer.HelpDriftIntensity) : 0f;
        // The driver's share is added to the help: 16 degrees of it against full opposite steering
        // at a limit of 0.5 leaves 16 - 12.5 = 3.5.
        float target = WithinLock(counterSteer + limit * HorizontalControl * Steer.MaxSteerAngle);
        // The wheels also follow the change of the slide since the last step: 9 degrees of it at a
        // lock of 25 give 2.5. This is added after MoveTowards, so the steering rate does not hold
        // it back.
        float caster = goesForwards ? (VelocityAngle - PrevVelocityAngle) * Steer.MaxSteerAngle / 90f : 0f;
        float reach = limit * SteeringRate(helps) * Clock.DeltaTime;

        // SteeringRate has to be called before this line, since it reads the last step's movement
        // from the difference between the two angles.
        PrevSteerAngle = CurrentSteerAngle;
        CurrentSteerAngle = WithinLock(Maths.MoveTowards(CurrentSteerAngle, target, reach) + caster);
        foreach (Wheel wheel in _steeringWheels)
            wheel.SetSteerAngle(CurrentSteerAngle);
    }

    private float WithinLock(float angle) => Maths.Clamp(angle, -Steer.MaxSteerAngle, Steer.MaxSteerAngle);

    private float SteeringRate(bool helps)
    {
        float gap = VelocityAngle - CurrentSteerAngle;
        // True when the last movement went towards the direction of travel: from 5 to 8 degrees
        // with a VelocityAngle of 20 gives 3 * 12, above zero.
        bool isClosing = (CurrentSteerAngle - PrevSteerAngle) * gap > 0f;
        return (!helps || isClosing ? Steer.SteerChangeSpeedToVelocity : Steer.SteerChangeSpeedFromVelocity).Evaluate(MathF.Abs(gap));
    }

    private void HelpYaw()
    {
        (float yawRate, float slide) = (YawRate, MathF.Abs(VelocityAngle));
        float help = 0f;
        // This help needs steering that does not oppose the sign of VelocityAngle. It grows with
        // the slide, to half at 30 degrees and full at 60, and the curve is read at the yaw rate
        // signed relative to the slide.
        if (HorizontalControl * VelocityAngle >= 0f && slide < MaxResistanceAngle)
            help += Steer.DriftResistanceCurve.Evaluate(VelocityAngle < 0f ? yawRate : -yawRate) * Maths.Clamp01(
                slide / FullResistanceAngle);

        // The hand brake reads the curve at negative yaw rates and the burnout in StepSteering at
        // positive ones, so the two halves can be tuned apart.
        if (InHandBrake)
            help += Steer.HandBrakeAngularHelpCurve.Evaluate(-MathF.Abs(yawRate));

        if (Steer.DriftLimitAngle > 0f && -VelocityAngle * yawRate > 0f)
        {
            // With a limit of 40 degrees, a slide of 20 keeps the whole yaw rate, 30 aims at half
            // and 40 at none. The next line fades towards that by the share of wheels on the
            // ground, so a car in the air keeps its spin.
            float kept = Maths.InverseLerp(Steer.DriftLimitAngle, Steer.DriftLimitAngle / 2f, slide);
            yawRate = Maths.Lerp(yawRate, yawRate * kept, Clock.DeltaTime * GroundedShare() * DriftLimitRate);
        }

        // Without steering input no help is added, but the damping above is still written back.
        YawRate = yawRate + help * HorizontalControl * Maths.Clamp01(CurrentSpeed / Steer.MaxSpeedForMaxAngularHelp) * Clock.DeltaTime;
    }

    private float GroundedShare()
    {
        float share = 0f;
        foreach (Wheel wheel in Wheels)
            share += wheel.IsGrounded ? 1f / Wheels.Length : 0f;

        return share;
    }

    /// <summary>
    /// The wheel turns in proportion to the lock: 12.5 of 25 degrees with a SteerWheelMaxAngle of
    /// 180 shows 90. Its tilt about X is put back each time because the whole rotation is replaced.
    /// </summary>
    private void TurnSteeringWheel() => SteerWheel?.LocalRotation =
        Quaternion.Around(Vector3.Right, _steerWheelStartXAngle)
        * Quaternion.Around(Vector3.Back, CurrentSteerAngle / Steer.MaxSteerAngle * SteerWheelMaxAngle);
}
