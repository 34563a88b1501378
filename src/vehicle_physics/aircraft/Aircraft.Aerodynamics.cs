/*
 * Turns the airflow into forces and torques on rigidBody: lift from the wing, steering from the
 * controls, yaw from the fin, gusts and wind, with drag set as linear damping. The methods share
 * alpha, beta, vel2 and relativeSpeed, which have to be current before they run, and drag and lift
 * also read the flap setting. Two stall tests stand side by side: IsWingStalled changes lift and
 * torque, while checkStall raises isStall and its sound some degrees earlier.
 */
namespace Corvane.AircraftPhysics;

using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;

// What the air does. Angles are in degrees.
public sealed partial class Aircraft
{
    private const float LiftPerSpeedSquared = 0.01f;
    private const float PitchAuthority = 0.5f;
    private const float SideslipDragShare = 0.25f;
    private const float IntactBuffeting = 0.01f;
    private const float DamagedBuffeting = 0.05f;

    /// <summary>The torque of full input, for each kilogram.</summary>
    public float pitchFactor = 1f;
    public float rollFactor = 1f;
    public float yawFactor = 1f;

    public float wingLiftFactor = 0.5f;
    public float maxG = 4f;
    public float minG = -2f;

    /// <summary>The speed at which plain drag cancels full thrust.</summary>
    public float maxSpeed = 50f;

    /// <summary>The speed from which the controls have their full effect.</summary>
    public float stallSpeed = 10f;

    /// <summary>The height at which no air is left.</summary>
    public float maxAltitude = 2000f;

    public bool useAOA = true;

    /// <summary>The wing's angle of greatest lift.</summary>
    public float maxAOA = 15f;

    /// <summary>The angle at which the wing is mounted.</summary>
    public float wingAlpha = 5f;

    /// <summary>How strongly the nose pitches into the airflow.</summary>
    public float pitchAOAFactor = 0.025f;

    public bool useStall = true;
    public float maxAOAStall = 15f;
    public float stallFactor = 0.01f;
    public float stallLiftFactor = 0.5f;
    public float stallDamp = 0.01f;

    /// <summary>How far before the stall the warning starts.</summary>
    public float stallAlert = 5f;
    public SoundClip? stallSND;

    public bool useFin = true;
    public float finFactor = 0.1f;
    public float finDamp = 0.1f;
    public float finMinVel = 1f;

    public float dragFactorAOA = 0.1f;
    public float maxSpeedDragFactor = 1f;
    public float altitudeDragFactor = 0.25f;
    /// <summary>
    /// Added to the damping itself, so unlike the other drag factors it does not fade at low speed.
    /// </summary>
    public float damageDrag = 0.25f;
    public float minDrag = 0.05f;
    public float maxDrag = 1f;

    public bool useTurbulence = true;
    public float turbIntensity = 5f;
    public float turbVelFactor = 0.1f;
    public bool useWind;
    public float windVel = 0.125f;
    public Vector3 windDir = Vector3.Right;

    /// <summary>
    /// Starts at zero, so no warning sounds until Clock.Time has passed the clip's length.
    /// </summary>
    private float stallLastTime;

    /// <summary>Whether the stall warning is on.</summary>
    public bool isStall { get; private set; }

    private bool IsWingStalled => useStall && MathF.Abs(alpha) > maxAOAStall;

    /// <summary>
    /// Falls evenly with height: with maxAltitude 2000 it is 0.75 at 500.
    /// </summary>
    private float AirDensity => Maths.Clamp01(1f - getAltitude() / maxAltitude);

    /// <summary>
    /// Grows with the square of the airspeed: with stallSpeed 10, a speed of 5 gives a quarter of
    /// the control.
    /// </summary>
    private float Authority => Maths.Clamp01(SteeringAirflow / (stallSpeed * stallSpeed));

    /// <summary>The airspeed squared, for the tail. In a stall the air comes from below, and must push the nose down again.</summary>
    private float SteeringAirflow => IsWingStalled ? relativeSpeed.LengthSquared() : vel2;

    private float AoaLiftFactor
    {
        get
        {
            // maxAOA is stretched to 90 degrees, where the sine peaks, and wingAlpha counts
            // towards it: with the defaults lift is greatest at alpha 10 and gone at 25. The clamp
            // holds it at zero from there on, where the sine would turn negative.
            if (useAOA)
                return Sin(Maths.Clamp((alpha + wingAlpha) * 90f / maxAOA, -180f, 180f));

            return MathF.Abs(alpha) <= maxAOA ? Sin(alpha + wingAlpha) : 1f;
        }
    }

    private static float Sin(float degrees) => MathF.Sin(degrees * Maths.DegreesToRadians);

    /// <summary>
    /// Squaring alone would lose the direction: -30 degrees has to give -0.25, not 0.25.
    /// </summary>
    private static float SignedSinSquared(float degrees) => Sin(degrees) * MathF.Abs(Sin(degrees));

    private void checkStall()
    {
        isStall = useStall && !isDamaged && !isGrounded && MathF.Abs(alpha) >= maxAOAStall - stallAlert;
        // The clip's length spaces the warnings, so that one does not start over another.
        if (!isStall || stallSND is null || Clock.Time - stallLastTime <= stallSND.Length)
            return;

        AircraftSnd.Play(stallSND);
        stallLastTime = Clock.Time;
    }

    private void updateDrag()
    {
        float attitude = useAOA ? dragFactorAOA * (MathF.Abs(Sin(alpha + wingAlpha)) + SideslipDragShare * MathF.Abs(Sin(beta))) : 0f;
        float fittings = currentFlap.Y + (isGearDown ? gearDrag : 0f) + (isBraking ? brakeDrag : 0f);
        float dragFactors = 1f + attitude + altitudeDragFactor * AirDensity + fittings;
        // Damping slows a body by its speed times this value, so at maxSpeed plain drag takes away
        // what full thrust gives. With gravity 9.81, thrustFactor 1 and maxSpeed 50 it is 0.196;
        // at half that speed a quarter is left, 0.049, which minDrag lifts to 0.05.
        float cancellingThrust = thrustFactor * PhysicsWorld.Gravity.Length() / maxSpeed;
        float drag = dragFactors * cancellingThrust * maxSpeedDragFactor * vel2 / (maxSpeed * maxSpeed) + (isDamaged ? damageDrag : 0f);
        rigidBody.LinearDamping = isBraking && isGrounded ? GroundBrakeDamping : Maths.Clamp(drag, minDrag, maxDrag);
    }

    private void applyTorque()
    {
        // A stalled wing cannot be pulled any deeper into the stall.
        bool deepensStall = IsWingStalled && Maths.Sign(inputTorque.X) != Maths.Sign(alpha);
        var factors = new Vector3(deepensStall ? 0f : pitchFactor * PitchAuthority, yawFactor, rollFactor);
        Vector3 torque = inputTorque * factors * (AirDensity * rigidBody.Mass * Authority);
        // Added after the scaling, because the nose wheel has to steer at speeds where Authority
        // is still low.
        torque.Y += NoseWheelTorque();

        float misalignment = SignedSinSquared(alpha) * SteeringAirflow;
        if (useAOA)
            torque.X += pitchAOAFactor * rigidBody.Mass * misalignment;

        if (IsWingStalled)
            torque.X += stallFactor * (misalignment - stallDamp * relativeAngularSpeed.X);

        rigidBody.AddLocalTorque(torque);
    }

    private void applyWingLift()
    {
        float wing = (wingLiftFactor + currentFlap.X) * AoaLiftFactor * (IsWingStalled ? stallLiftFactor : 1f);
        // With the defaults, no flaps, full density and alpha 10, a vel2 of 400 gives a factor of
        // 2; at 900 it would be 4.5, and maxG holds it at 4.
        rigidBody.AddLocalForce(Vector3.Up * (mg * Maths.Clamp(vel2 * AirDensity * wing * LiftPerSpeedSquared, minG, maxG)));
    }

    private void applyRudderTorque()
    {
        if (!useFin || finFactor == 0f || MathF.Abs(relativeSpeed.X) < finMinVel)
            return;

        // Taking off the threshold lets this part of the torque grow from zero at finMinVel, with
        // no jump.
        float crosswind = relativeSpeed.X * relativeSpeed.X - finMinVel * finMinVel;
        float torque = finFactor * rigidBody.Mass * SignedSinSquared(beta) * crosswind - finDamp * relativeAngularSpeed.Y;
        float limit = yawFactor * rigidBody.Mass;
        rigidBody.AddLocalTorque(Vector3.Up * Maths.Clamp(torque, -limit, limit));
    }

    private void applyTurbulence()
    {
        if (isGrounded)
            return;

        float speed = rigidBody.Velocity.Length();
        // Damage shakes five times as hard, but a wreck that lies still is left alone.
        if (useTurbulence && (!isDamaged || speed > StillSpeed))
        {
            float strength = rigidBody.Mass * (isDamaged ? DamagedBuffeting : IntactBuffeting);
            rigidBody.AddLocalTorque(new Vector3(Gust(1f), Gust(0.5f), Gust(1f)) * strength);
        }

        if (useWind)
            rigidBody.AddForce(windDir.Normalized * (mg * windVel), ForceKind.Acceleration);

        // The share counts twice, in the range and in the growth with speed. With the defaults at
        // speed 50, a share of 1 reaches 30 and a share of 0.5 only 8.75.
        float Gust(float share) => Chance.Range(-turbIntensity * share, turbIntensity * share) * (speed * turbVelFactor * share + 1f);
    }
}
