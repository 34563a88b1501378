/*
 * Links a trailer to a car through a joint and keeps its wheels, leg and lights in keeping with
 * that link. The car calls ConnectVehicle, which builds the joint with a reach as long as the
 * present gap; physics steps then shorten the reach to zero and draw the trailer in. After that
 * the trailer rolls freely and copies the car's brake. The link is held on both sides, so a lost
 * joint is reported back to the car, which then unhitches in the usual way.
 */
namespace Kestrow;

using Tarnwick.Engine.Physics;

/// <summary>A towed vehicle. Parked, it stands braked on its leg; hitched, it brakes and signals with the car.</summary>
public sealed class TrailerController : VehicleController
{
    private const float SupportSpeed = 1f;
    private const float MetDistance = 0.05f;
    private const float SnapDistance = 0.01f;

    /// <summary>Too little to feel, but it keeps the body awake behind a car that pulls away.</summary>
    private const float FreeRollingTorque = 1e-7f;

    private static readonly LimitSpring HitchSpring = new(10_000_000f, 1_000_000f);

    public Transform TrailerConnectorPosition = null!;
    public SceneObject? TrailerSupportObject;
    public Vector3 ConnectedSupportPosition;
    public Vector3 DisconnectedSupportPosition;
    public float ConnectSpeed = 2f;
    public ConfigurableJointConfig JointConfig = new();
    public CarLighting? CarLighting;

    /// <summary>
    /// Set while a newly hitched trailer is held still, until its hitch is within MetDistance of
    /// the car's.
    /// </summary>
    private bool _afterJointCreate;

    public CarController? ConnectedToCar { get => field.IfAlive(); private set; }

    public AxisJoint? ConfigurableJoint { get => field.IfAlive(); private set; }

    /// <summary>
    /// Needs a connected car that has a TrailerConnectorPosition.
    /// </summary>
    private float HitchGap => Vector3.Distance(TrailerConnectorPosition.Position, ConnectedToCar!.TrailerConnectorPosition!.Position);

    /// <summary>Hitches to a car or, with none, unhitches.</summary>
    public void ConnectVehicle(CarController? car = null)
    {
        // The old car's lights must be released before the reference to it is overwritten.
        if (ConnectedToCar is { } previous)
        {
            previous.Get<CarLighting>()?.AdditionalLighting = null;
            CarLighting?.SwithOffAllLights();
        }

        ConnectedToCar = car;
        // The joint is left in place here; the next physics step finds no car and destroys it.
        if (car is null)
            return;

        CreateJoint();
        car.Get<CarLighting>()?.AdditionalLighting = CarLighting;
    }

    public void CreateJoint()
    {
        CarController car = ConnectedToCar!;
        // Removed at once, so that two joints never hold the trailer together.
        ConfigurableJoint?.DestroyComponentNow();

        // The limits count from the trailer being in line with the car, however it stands now.
        Quaternion rotation = Transform.Rotation;
        // Turned in line just while the joint is added and connected, then put back below.
        Transform.Rotation = car.Transform.Rotation;
        AxisJoint joint = JointConfig.MakeJoint();
        joint.FindsConnectedAnchor = false;
        joint.Anchor = TrailerConnectorPosition.LocalPosition;
        joint.ConnectedAnchor = car.TrailerConnectorPosition!.LocalPosition;
        SceneObject.Add(joint).ConnectedBody = car.RB;
        Transform.Rotation = rotation;

        // Measured after the rotation is restored, since turning the trailer moves its hitch. The
        // joint thus starts at its true length and does not jerk.
        joint.Reach = new AxisLimit(HitchGap);
        joint.ReachSpring = HitchSpring;
        (ConfigurableJoint, _afterJointCreate) = (joint, true);
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        if (TrailerSupportObject is null)
            Log.Error($"[{SceneObject.Name}] trailer without TrailerSupportObject");

        CarLighting ??= Get<CarLighting>();
    }

    protected override void EachPhysicsStep()
    {
        base.EachPhysicsStep();
        MoveSupport();
        if (ConfigurableJoint is null)
        {
            // ConnectVehicle makes the joint at once, so a car without a joint means that it was
            // torn off or destroyed. A parked trailer has neither, and nothing happens.
            ConnectedToCar?.TryConnectDisconnectTrailer();
        }
        else if (ConnectedToCar is null)
        {
            ConfigurableJoint.DestroyComponent();
            (ConfigurableJoint, _afterJointCreate) = (null, false);
        }
        else if (_afterJointCreate)
        {
            // Keeps the pull of the hitch from building up speed that would throw the trailer
            // against the car.
            RB.Velocity = RB.AngularVelocity = Vector3.Zero;
            _afterJointCreate = HitchGap >= MetDistance;
        }

        // Pulling in comes before following the car, so the car's brake has no effect on the
        // trailer until the reach is zero.
        if (ConfigurableJoint is { Reach.Value: > 0f } hitch)
            PullIn(hitch);
        else if (ConnectedToCar is { } car)
            SetWheels(car.CurrentGear == 0 ? 0f : FreeRollingTorque, car.CurrentBrake);
        else
            SetWheels(0f, brake: 1f);
    }

    private void MoveSupport()
    {
        Vector3 target = ConnectedToCar is null ? DisconnectedSupportPosition : ConnectedSupportPosition;
        // A trailer without a leg skips this, so the error logged at creation does not stop it
        // from working.
        if (TrailerSupportObject?.Transform is { } leg && leg.LocalPosition != target)
            leg.LocalPosition = Maths.MoveTowards(leg.LocalPosition, target, SupportSpeed * Clock.DeltaTime);
    }

    private void PullIn(AxisJoint hitch)
    {
        // Shrinks by a share of what is left: at 2 and a step of 0.02 s, 1 becomes 0.96. That
        // alone would not arrive at zero, so below SnapDistance it is set to 0, which ends the
        // pulling in.
        float reach = Maths.Lerp(hitch.Reach.Value, 0f, ConnectSpeed * Clock.DeltaTime);
        hitch.Reach = new AxisLimit(reach < SnapDistance ? 0f : reach);
        SetWheels(FreeRollingTorque, brake: 0f);
    }

    private void SetWheels(float torque, float brake)
    {
        foreach (Wheel wheel in Wheels)
        {
            wheel.SetMotorTorque(torque, forceSetTroque: true);
            wheel.SetBrakeTorque(brake);
        }
    }
}
