/*
 * Steps the aircraft's flight from the pilot's inputs and the motion of its body. The setters
 * store inputs that hold until the next call. EachPhysicsStep first refreshes the speeds, airflow
 * angles and ground contact kept in fields, then runs the steps that act on the body. The getters
 * for speed and ground contact therefore answer with the last step's values, while getAltitude
 * reads the body directly. WhenCreated notes the start position, and WhenEnabled makes this the
 * current flight model and may reset it.
 */
namespace Corvane.AircraftPhysics;

using Tarnwick.Engine.Physics;

/// <summary>
/// The fixed-wing flight model. In every physics step it turns the pilot's inputs and the airflow into forces on its body.
/// </summary>
public sealed partial class Aircraft : FlightScript
{
    private const float MaxSpin = 10f;
    private const float ProbeLift = 0.1f;
    private const float FirstResetDelay = 0.5f;

    public Body rigidBody = null!;

    /// <summary>For each kilogram of mass.</summary>
    public Vector3 inertiaTensor = Vector3.One;
    public float angularDrag = 1f;
    public bool clampInput = true;
    public float zeroAltitude;

    /// <summary>The length of the probe that feels for the ground.</summary>
    public float groundHeight = 0.3f;

    private Vector3 inputForce;
    private Vector3 inputTorque;
    private Vector3 relativeSpeed;
    private Vector3 relativeAngularSpeed;
    /// <summary>
    /// Holds true until the first physics step has probed for the ground.
    /// </summary>
    private bool isGrounded = true;
    private bool firstTime = true;

    /// <summary>The angle of attack.</summary>
    public float alpha { get; private set; }

    /// <summary>The sideslip.</summary>
    public float beta { get; private set; }

    /// <summary>
    /// Built from the forward speed alone, so sinking or sliding sideways adds nothing to it.
    /// </summary>
    private float vel2 => relativeSpeed.Z * relativeSpeed.Z;

    private float mg => rigidBody.Mass * PhysicsWorld.Gravity.Length();

    /// <summary>
    /// While clampInput is set, each axis is held to -1 to 1. The single-axis setters pass through
    /// here or through setInputForce, so the same limit covers them.
    /// </summary>
    public override void setInputTorque(Vector3 torque) => inputTorque = Limited(torque);

    public override void setInputForce(Vector3 force) => inputForce = Limited(force);

    public void setInputForceX(float value) => setInputForce(inputForce with { X = value });

    public void setInputForceY(float value) => setInputForce(inputForce with { Y = value });

    public void setInputForceZ(float value) => setInputForce(inputForce with { Z = value });

    public void setInputTorqueX(float value) => setInputTorque(inputTorque with { X = value });

    public void setInputTorqueY(float value) => setInputTorque(inputTorque with { Y = value });

    public void setInputTorqueZ(float value) => setInputTorque(inputTorque with { Z = value });

    public override Vector3 getInputTorque() => inputTorque;

    public override Vector3 getInputForce() => inputForce;

    public override float getForwardSpeed() => relativeSpeed.Z;

    public override Vector3 getSpeed() => relativeSpeed;

    public override Vector3 getAngularSpeed() => relativeAngularSpeed;

    public override float getAltitude() => rigidBody.Position.Y - zeroAltitude;

    public override bool getIsGrounded() => isGrounded;

    /// <summary>
    /// The main body's inertia grows with its mass: an inertiaTensor of 1 on a mass of 1000 gives
    /// 1000 about each axis. A centre of mass is set on the gear bodies only.
    /// </summary>
    public void updateCG()
    {
        foreach (Body gear in gearsRB)
            (gear.CenterOfMass, gear.Inertia, gear.InertiaAxes) = (Vector3.Zero, new Vector3(GearInertia), Quaternion.Identity);

        (rigidBody.Inertia, rigidBody.InertiaAxes) = (inertiaTensor * rigidBody.Mass, Quaternion.Identity);
    }

    /// <summary>
    /// Touches the main body only; the gear bodies keep what updateCG gave them.
    /// </summary>
    public void resetCG()
    {
        rigidBody.ResetCenterOfMass();
        rigidBody.ResetInertia();
    }

    protected override void WhenCreated()
    {
        rigidBody ??= Require<Body>();
        (rigidBody.MaxSpin, rigidBody.AngularDamping) = (MaxSpin, angularDrag);
        Array.ForEach(gearsRB, gear => gear.MaxSpin = MaxSpin);
        setStartState();
    }

    protected override void WhenEnabled()
    {
        // With resetOnEnable, the first enabling only switches the object off and starts a
        // half-second wait. resetToStartState then switches it on again, which leads back here.
        // firstTime has to be cleared before that, or the second pass would wait again instead of
        // setting up.
        bool waitsForReset = firstTime && resetOnEnable;
        firstTime = false;
        if (waitsForReset)
        {
            rigidBody.SceneObject.SetActive(false);
            ResetLater().Unawaited();
            return;
        }

        current = this;
        updateCG();
        if (resetOnEnable)
            resetToStartState();

        skipReset = false;
        AnimateGear();
        setCamera(cameraIndex);
        HudMsg.ShowQuick(isDamaged ? damageMSG : activeMSG);
    }

    protected override void WhenDisabled()
    {
        // Another aircraft may have been enabled since, and it must stay current.
        if (current == this)
            current = null;
    }

    protected override void EachPhysicsStep()
    {
        calculateData();
        checkIsGrounded();
        checkTouchdown();
        checkStall();
        setThrottle();
        setEngineSound();
        updateDrag();
        applyTorque();
        applyWingLift();
        applyRudderTorque();
        applyThrustForce();
        applyGearForce();
        applyTurbulence();
        updateFuel();
    }

    private Vector3 Limited(Vector3 input) => clampInput ? Vector3.Clamp(input, -Vector3.One, Vector3.One) : input;

    private async Task ResetLater()
    {
        await Wait.Seconds(FirstResetDelay);
        // The aircraft may have been destroyed during the wait.
        if (this.IsAlive())
            resetToStartState();
    }

    private void calculateData()
    {
        // The inverse rotation turns world directions into the aircraft's own, so flying along the
        // nose at 50 gives (0, 0, 50) on any heading. Sinking at 5 as well makes alpha about 5.7
        // degrees.
        Quaternion toOwnAxes = rigidBody.Rotation.Inverted;
        (relativeSpeed, relativeAngularSpeed) = (toOwnAxes * rigidBody.Velocity, toOwnAxes * rigidBody.AngularVelocity);
        (alpha, beta) = AirflowAngles(relativeSpeed);
    }

    /// <summary>
    /// The ray starts 0.1 above the origin, so the default groundHeight of 0.3 reaches 0.2 below
    /// it. It follows the aircraft's own down, not the world's. A hit on one of the aircraft's own
    /// colliders counts as no ground.
    /// </summary>
    private void checkIsGrounded() =>
        isGrounded =
            Cast.Ray(Transform.Position + Transform.Up * ProbeLift, -Transform.Up, out RayHit hit, groundHeight, null, Triggers.Ignore)
                     && !IsOwn(hit.Collider);

    private bool IsOwn(Collider collider) => collider.Transform.IsWithin(Transform);
}
