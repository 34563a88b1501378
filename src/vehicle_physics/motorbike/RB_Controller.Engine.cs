/*
 * Drives, brakes and slows the bike, and works out gear, revs and engine pitch. Drive runs in the
 * physics step and sets DriveTorque; the other methods run each frame, BrakeOrReverse only while
 * the bike is not crashed. The rear motor torque has two writers here: BrakeOrReverse sets it to a
 * crawl or to 0, and Drive puts the throttle back in the next physics step if the bike is
 * grounded.
 */
namespace Wendleby;

// Going and stopping.
public sealed partial class RB_Controller
{
    private const float RollingRpm = 0.1f;
    private const float RevRate = 5f;
    private const float LowestPitch = 1f;
    private const float HighestPitch = 3f;

    public float firstGearTorque = 500f;
    public float topGearTorque = 350f;
    public bool isAutomatic;
    public float maxSpeed = 70f;
    public float maxReverseSpeed = 3f;
    public int numGears = 6;
    public int currentGear = 1;
    public bool useEngineBraking = true;
    public float engineBrakingDrag = 0.25f;
    public float frontBrakeTorque = 350f;
    public float backBrakeTorque = 350f;
    public float lowPitch = 1f;
    public float highPitch = 3f;

    /// <summary>Brings a slowly coasting bike to a stop.</summary>
    [Authored] internal bool _extraBrakeForceEnabled;
    [Authored] internal float _extraBrakeForceVelocityMax;
    [Authored] internal float _extraBrakeForceForwardScale;
    [Authored] internal float _extraBrakeForceBackScale;

    private bool reversing;
    private float currentGearPercent;
    private float ogDrag;

    /// <summary>From 0 to 1.</summary>
    public float rpm { get; private set; }

    /// <summary>What full throttle gives now.</summary>
    public float DriveTorque { get; private set; }

    /// <summary>
    /// With 6 gears, currentGear 1 is a fifth of the way, which gives 500 - 0.2 * 150 = 470. An
    /// automatic has a single gear, so it goes by speed instead.
    /// </summary>
    private float GearTorque => Maths.Lerp(
        firstGearTorque, topGearTorque, isAutomatic ? currentSpeed / maxSpeed : Maths.InverseLerp(0f, numGears - 1, currentGear));

    private void Drive()
    {
        float boost = nitrousScript.isBoosting ? nitrousScript.nitrousPower : 0f;
        if (nitrousScript.forwardForce && boost != 0f)
            rb.AddLocalForce(Vector3.Forward * boost);

        // A boost counts once, as a push or as torque. Only the torque is cut above maxSpeed.
        DriveTorque = isCrashed || currentSpeed > maxSpeed ? 0f : GearTorque + (nitrousScript.forwardForce ? 0f : boost);
        if (inputs.VInput > 0f && isGrounded)
            Rear.MotorTorque = inputs.VInput * DriveTorque;
    }

    private void BrakeOrReverse()
    {
        bool brakesFront = inputs.combineBrakeInputs ? inputs.VInput < 0f : inputs.FrontBreakInput > 0f;
        bool brakesRear = inputs.VInput < 0f && Rear.Rpm > RollingRpm;
        // Negative input brakes while the rear wheel rolls forward. Once that wheel has stopped
        // and the bike is slow enough, the same input becomes reverse torque.
        bool crawls = !brakesRear && rb.Velocity.Length() < maxReverseSpeed;
        Front.BrakeTorque = brakesFront ? frontBrakeTorque : 0f;
        Rear.BrakeTorque = brakesRear ? backBrakeTorque : 0f;
        Rear.MotorTorque = crawls ? DriveTorque * inputs.VInput : 0f;
        reversing |= crawls;
    }

    private void RunGearbox()
    {
        if (sound is null)
            return;

        // The cast keeps 1 / 6 from becoming 0. Gear 1 of 6 covers 0.167 to 0.333 of maxSpeed; at
        // 0.25 it is half through, and rpm settles near 0.167 + 0.5 * 0.833 = 0.58.
        float low = (float)currentGear / numGears;
        float high = (currentGear + 1f) / numGears;
        float ratio = currentSpeed / maxSpeed;
        currentGearPercent = Maths.Lerp(currentGearPercent, Maths.InverseLerp(low, high, ratio), RevRate * Clock.DeltaTime);
        rpm = Maths.Lerp(low, 1f, currentGearPercent);
        if (ratio < low && currentGear > 0)
            currentGear--;
        else if (ratio > high && currentGear < numGears - 1)
            currentGear++;

        // A crawl sets this even at a standstill, so it is cleared as soon as the rear wheel rolls
        // forward.
        reversing &= Rear.Rpm <= RollingRpm;
        float pitch = Maths.Clamp(Maths.Lerp(lowPitch, highPitch, rpm), LowestPitch, HighestPitch);
        sound.Pitch = reversing ? LowestPitch : MathF.Min(highPitch, pitch);
    }

    private void Coast()
    {
        bool isCoasting = isGrounded && MathF.Abs(inputs.VInput) < DeadZone;
        // Written each frame, so a damping set elsewhere on the body does not last.
        rb.LinearDamping = isCoasting && useEngineBraking ? engineBrakingDrag : ogDrag;
        if (!isCoasting || !_extraBrakeForceEnabled || currentSpeed > _extraBrakeForceVelocityMax || rb.IsSleeping)
            return;

        Vector3 velocity = rb.Velocity;
        float scale = Vector3.Dot(velocity, Transform.Forward) > 0f ? _extraBrakeForceForwardScale : _extraBrakeForceBackScale;
        // Only the level part of the velocity shrinks. Keeping Y leaves a fall or a bounce as it
        // is.
        rb.Velocity = Maths.MoveTowards(velocity, Vector3.Up * velocity.Y, scale * Clock.Step);
    }
}
