/*
 * Holds the state of gear, brakes and flaps, and makes the forces of wheels on the ground. The
 * toogle and flaps commands check whether a change is allowed and play its sound; the set methods
 * apply it silently and tell the delegates. An animated gear takes two steps to come down: setGear
 * starts the animation, and updateGearAnim has to be called later to bring out the bodies.
 */
namespace Corvane.AircraftPhysics;

using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;

// Landing gear, brakes and flaps.
public sealed partial class Aircraft
{
    private const string GearParameter = "isGearDown";
    private const float GearInertia = 0.001f;
    private const float GroundBrakeDamping = 1f;
    private const float LeastSteeredSpeed = 0.5f;

    /// <summary>In newton metres for each kilogram on the wheel. Holds on a slope of 15 degrees.</summary>
    private const float WheelBrake = 1f;

    public float gearDrag;
    /// <summary>
    /// Counts on top of plain drag, which is 1, so this default doubles that.
    /// </summary>
    public float brakeDrag = 1f;

    /// <summary>Unlike the brakes, steering and the two frictions do not grow with the mass.</summary>
    public float gearTorque = 1f;
    public float gearFriction = 0.05f;
    public float gearSideFriction = 2f;
    public float gearSideBankFactor = 0.5f;
    public float gearBrakeFriction = 0.25f;

    public bool useLandingGear = true;
    public bool useAnimationGear;
    public RigAnimator? gearAnimator;
    public Body[] gearsRB = [];

    /// <summary>A row for each setting, retracted first: added lift, added drag, speed limit and angle.</summary>
    public Vector4[] flaps = [];

    public SoundClip? gearSND;
    public SoundClip? flapsSND;
    public SoundClip? brakeSND;

    private int indexFlap;
    /// <summary>
    /// All zero until setFlaps runs, which means no added lift or drag.
    /// </summary>
    private Vector4 currentFlap;

    public bool isBraking { get; private set; }

    public bool isGearDown { get; private set; } = true;

    private RigAnimator? GearAnimation => useAnimationGear ? gearAnimator : null;

    /// <summary>
    /// Without an animation the comparison is with null and gives false, so the gear never counts
    /// as moving.
    /// </summary>
    private bool IsGearMoving => GearAnimation?.State(0).Progress < 1f;

    public override bool getIsBraking() => isBraking;

    public override bool getIsGearDown() => isGearDown;

    public override float getFlapsAngle() => currentFlap.W;

    /// <summary>
    /// From 0 to 1: with four rows, index 1 gives a third. Math.Max avoids dividing by zero when
    /// there is one row or none.
    /// </summary>
    public override float getFlaps() => (float)indexFlap / Math.Max(1, flaps.Length - 1);

    public void setBrake(bool brakes)
    {
        isBraking = brakes;
        // The torque is worked out from SprungMass at this moment, and is not renewed if the load
        // changes while braking.
        Array.ForEach(wheels, wheel => wheel.BrakeTorque = brakes ? wheel.SprungMass * WheelBrake : 0f);
        brakeDelegate?.Invoke();
    }

    public override void toogleBrake()
    {
        AircraftSnd.Play(brakeSND);
        setBrake(!isBraking);
    }

    public void setFlaps(int index)
    {
        // Needs at least one row in flaps.
        indexFlap = Maths.Clamp(index, 0, flaps.Length - 1);
        currentFlap = flaps[indexFlap];
        flapsDelegate?.Invoke();
    }

    public override void flapsDown() => MoveFlapsTo(indexFlap + 1);

    public override void flapsUp() => MoveFlapsTo(indexFlap - 1);

    /// <summary>An animated gear that goes down gets its wheels only from <see cref="updateGearAnim"/>.</summary>
    public void setGear(bool isDown)
    {
        // Changes at once, so gearDrag already counts while the gear is still on its way down.
        isGearDown = isDown;
        AnimateGear();
        if (GearAnimation is null || !isDown)
            ShowGearBodies();

        gearDelegate?.Invoke();
    }

    public void updateGearAnim()
    {
        if (GearAnimation is not null)
            ShowGearBodies();
    }

    public override void toogleGear()
    {
        if (!useLandingGear || isGrounded || IsGearMoving)
            return;

        setGear(!isGearDown);
        AircraftSnd.Play(gearSND);
    }

    private void MoveFlapsTo(int index)
    {
        // Tested before the sound, so that a lever at its end stop stays silent; setFlaps would
        // clamp the index instead.
        if (index < 0 || index >= flaps.Length)
            return;

        AircraftSnd.Play(flapsSND);
        setFlaps(index);
    }

    private void AnimateGear() => GearAnimation?.Set(GearParameter, isGearDown);

    private void ShowGearBodies()
    {
        // The bodies are switched first, then given the aircraft's motion, so that they do not
        // drag on it with a velocity of their own.
        Array.ForEach(gearsRB, gear => gear.SceneObject.SetActive(isGearDown));
        MatchGearMotion();
        updateCG();
    }

    private void MatchGearMotion()
    {
        foreach (Body gear in gearsRB)
            (gear.Velocity, gear.AngularVelocity) = (rigidBody.Velocity, rigidBody.AngularVelocity);
    }

    /// <summary>
    /// Hands over to the rudder as the airspeed grows: at half of stallSpeed, Authority is 0.25 and
    /// the wheel keeps 0.75. The sign swaps the turn when rolling backwards, and below
    /// LeastSteeredSpeed the aircraft cannot turn on the spot.
    /// </summary>
    private float NoseWheelTorque() => isGrounded && MathF.Abs(relativeSpeed.Z) > LeastSteeredSpeed
        ? (1f - Authority) * inputTorque.Y * gearTorque * Maths.Sign(relativeSpeed.Z)
        : 0f;

    private void applyGearForce()
    {
        if (!isGrounded)
            return;

        float braking = isBraking ? mg * gearBrakeFriction * Maths.Sign(relativeSpeed.Z) : 0f;
        // Friction grows with speed, while braking has a fixed size and takes just its direction
        // from the motion. The minus sign turns all of it against the roll.
        rigidBody.AddLocalForce(-new Vector3(relativeSpeed.X * gearSideFriction, 0f, relativeSpeed.Z * gearFriction + braking));
        // Yaw rate times forward speed is the sideways pull of a turn: 0.5 at a speed of 20 gives
        // 10, and a torque of 5 with the default factor.
        rigidBody.AddLocalTorque(Vector3.Forward * (gearSideBankFactor * relativeAngularSpeed.Y * relativeSpeed.Z));
    }
}
