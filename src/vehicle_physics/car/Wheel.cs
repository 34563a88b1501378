/*
 * Turns requests for torque, steering and braking into settings of a wheel collider, and the
 * collider's state into slip, temperature and suspension readings. In each physics step the
 * suspension and the ground are read first, since grip and the anti-roll force are worked out from
 * them. After the updates the picture is placed from the same readings. The partner wheel's
 * suspension is read too, so the two wheels of an axle affect each other.
 */
namespace Kestrow;

using Tarnwick.Engine.Physics;

/// <summary>A wheel of a vehicle: it feels the ground, brakes, resists roll and moves its picture. When it dies it rolls away.</summary>
public class Wheel : WheelPart
{
    private const float TemperatureChangeSpeed = 0.1f;
    private const float SideGripWhenSpinning = 0.3f;
    private const float AntiRollGain = 3f;
    private const float ParkedSpeed = 0.05f;
    private const float ViewSmoothing = 0.3f;
    private const float DegreesPerSecondPerRpm = 6.28f;

    /// <summary>How fast the brake builds up: the share of what is missing, each second. It lets go at once.</summary>
    public float BrakeSpeed = 2f;

    private float _groundStiffness;
    private float _requestedBrakeTorque;
    private float _rotateAngle;
    private WheelHit _hit;

    /// <summary>
    /// Keeps the last contact while the wheel is in the air; DoDeath clears it.
    /// </summary>
    public WheelHit GetHit => _hit;

    public GroundConfig? CurrentGroundConfig
    {
        get;
        private set
        {
            field = value;
            _groundStiffness = value?.WheelStiffness ?? _groundStiffness;
        }
    }

    protected VehicleController Vehicle { get; private set; } = null!;

    public void SetMotorTorque(float motorTorque, bool forceSetTroque = false)
    {
        if (DriveWheel || forceSetTroque)
            WheelCollider.MotorTorque = motorTorque;
    }

    public void SetSteerAngle(float steerAngle)
    {
        if (IsSteeringWheel)
            WheelCollider.SteerAngle = SteerPercent * steerAngle;
    }

    /// <summary>
    /// Shares its request with SetBrakeTorque, so the later call wins: releasing the handbrake, or
    /// calling this on a wheel without one, asks for 0.
    /// </summary>
    public void SetHandBrake(bool handBrake) => SetBrakeTorque(HandBrakeWheel && handBrake ? 1f : 0f);

    /// <param name="brakeTorque">A share of <see cref="WheelPart.MaxBrakeTorque"/>.</param>
    public void SetBrakeTorque(float brakeTorque) => _requestedBrakeTorque = MaxBrakeTorque * brakeTorque;

    public override void DoDeath()
    {
        base.DoDeath();
        _hit = default;
        WheelCollider.IsEnabled = false;
        // A view that has a body is loose already.
        if (WheelView.Get<Body>() is not null)
            return;

        WheelView.ComeLoose(WheelCollider.Mass);
        WheelView.GetInChildren<MeshCollider>(includeInactive: true)?.IsEnabled = true;
    }

    protected override void WhenCreated()
    {
        if (GetInParents<VehicleController>() is not { } vehicle)
        {
            Log.Error("[Wheel] Parents without CarController");
            IsEnabled = false;
            DestroyComponent();
            return;
        }

        Vehicle = vehicle;
        base.WhenCreated();
        // Gives the stiffness its first value, which SetGrip needs even if the wheel has not
        // touched the ground yet.
        ForgetGround();
        Vehicle.AfterResetVehicleAction += ForgetGround;
    }

    protected override void WhenDestroyed()
    {
        // A loose picture has no parent, so it would outlive the wheel's object.
        if (WheelView.IsAlive() && WheelView.Parent is null)
            WheelView.SceneObject.Destroy();
    }

    protected override void EachPhysicsStep()
    {
        // Read in the air too, because it also updates LocalPosition, which the view follows.
        float compression = ReadSuspension();
        if (WheelCollider.TryGetGround(out WheelHit hit))
        {
            FeelGround(hit);
            (PrevSuspensionPos, SuspensionPos) = (SuspensionPos, compression);
        }
        else
        {
            ForgetGround();
            // ClearSlip leaves the two normalized slips alone, and SetGrip reads one of them next.
            ForwardSlipNormalized = SidewaysSlipNormalized = SuspensionPos = PrevSuspensionPos = 0f;
        }

        WheelTemperature =
            Maths.MoveTowards(WheelTemperature, HasForwardSlip || HasSideSlip ? 1f : 0f, TemperatureChangeSpeed * Clock.DeltaTime);
        SetGrip();
        // With a step of 0.02 s, a request of 1000 takes the brake from 0 to 40, then to 78.4. A
        // request of 0 makes the minimum 0 straight away.
        float brake = WheelCollider.BrakeTorque;
        WheelCollider.BrakeTorque =
            MathF.Min(_requestedBrakeTorque, Maths.Lerp(brake, _requestedBrakeTorque, BrakeSpeed * Clock.DeltaTime));
        ResistRoll();
    }

    protected override void AfterUpdates()
    {
        if (!Vehicle.VehicleIsVisible)
            return;

        _rotateAngle = (_rotateAngle + RPM * Clock.DeltaTime * DegreesPerSecondPerRpm) % 360f;
        PlaceView(Quaternion.Around(Vector3.Right, _rotateAngle));
    }

    protected virtual void PlaceView(Quaternion spin)
    {
        Vector3 position = Maths.Lerp(WheelView.LocalPosition, LocalPosition, ViewSmoothing);
        Quaternion hub = Quaternion.Around(Vector3.Forward, Camber()) * Quaternion.Around(Vector3.Up, WheelCollider.SteerAngle);
        WheelView.SetLocalPose(position, hub * spin);
        WheelHub?.SetLocalPose(position, hub);
    }

    private void FeelGround(WheelHit hit)
    {
        (_hit, HitPoint) = (hit, hit.Point);
        // Averaging with the last value damps jumps: a steady slip of 0.4 reads 0.2, 0.3, 0.35 and
        // so on.
        CurrentForwardSlip = (CurrentForwardSlip + MathF.Abs(hit.ForwardSlip)) / 2f;
        CurrentSidewaysSlip = (CurrentSidewaysSlip + MathF.Abs(hit.SidewaysSlip)) / 2f;
        ForwardSlipNormalized = CurrentForwardSlip / WheelCollider.ForwardFriction.PeakSlip;
        SidewaysSlipNormalized = CurrentSidewaysSlip / WheelCollider.SidewaysFriction.PeakSlip;
        SlipNormalized = MathF.Max(ForwardSlipNormalized, SidewaysSlipNormalized);
        GroundConfig usual = GroundDetection.GetDefaultGroundConfig;
        CurrentGroundConfig = GroundDetection.GetGroundEntity(hit.Collider.SceneObject)?.GetGroundConfig(hit.Point) ?? usual;
    }

    private void ForgetGround()
    {
        ClearSlip();
        CurrentGroundConfig = GroundDetection.GetDefaultGroundConfig;
    }

    // A tyre that spins or is locked has little grip left for the side: that is what lets a car drift.
    private void SetGrip()
    {
        // A normalized slip of 1 gives the full share, 1.5 gives 0.65 and 2 gives 0.3.
        float sideShare = Maths.Lerp(SideGripWhenSpinning, 1f, 2f - ForwardSlipNormalized);
        WheelCollider.ForwardFriction = WheelCollider.ForwardFriction with { Stiffness = _groundStiffness };
        WheelCollider.SidewaysFriction = WheelCollider.SidewaysFriction with { Stiffness = _groundStiffness * sideShare };
    }

    private void ResistRoll()
    {
        // Any push at all would keep a parked vehicle awake.
        if (!IsGrounded || AntiRollWheel is null || Vehicle.CurrentSpeed < ParkedSpeed)
            return;

        // With suspensions at 0.7 and 0.4, a bar of 1 and a mass of 1000, the force is 900
        // upwards. On the less compressed side the difference is negative and pulls down.
        float force = (SuspensionPos - AntiRollWheel.SuspensionPos) * AntiRollBar * AntiRollGain * Vehicle.RB.Mass;
        Vehicle.RB.AddForceAt(Transform.Up * force, Transform.Position);
    }

    private float Camber()
    {
        float x = Transform.LocalPosition.X;
        if (!DependentSuspension || AntiRollWheel is not { } partner)
            return (SuspensionPos - 0.5f) * MaxSuspensionWheelAngle * Maths.Sign(x);

        // A rigid axle leans as one. With suspensions at 1 and 0 and a maximum of 4 degrees on
        // both wheels, each gets 2 degrees of the same sign, because the difference and the side
        // change sign together.
        return MaxSuspensionWheelAngle * (SuspensionPos - partner.SuspensionPos) / 2f * Maths.Sign(x - partner.Transform.LocalPosition.X);
    }
}
