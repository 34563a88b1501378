/*
 * Turns a part in physics steps: Auto_Turn or Manual_Turn adjusts Turn_Rate, and Advance adds it
 * to Angle, lets the subclass limit the result and writes it to the transform. Subclasses supply
 * the axis, the angle still to go, the limits and the manual rate. Aiming_Control_Unit starts and
 * stops the tracking, and its Use_Auto_Turn chooses between the two ways of turning.
 */
namespace Pelloran.Ironrut;

/// <summary>The motor of a turret or a gun: it turns its part about one axis, gathering speed and braking in time.</summary>
public abstract class GunLayingUnit : PausableUnit
{
    private const float AssumedBulletVelocity = 250f;
    private const float AtHome = 0.01f;

    /// <summary>Degrees a second at full rate.</summary>
    public float Speed_Mag;

    public float Acceleration_Time;
    public float Deceleration_Time;

    /// <summary>
    /// The motor is on, whether towards the target or on the way home; isTracking tells which.
    /// </summary>
    private bool isTurning;
    private bool isTracking;
    private Vector3 currentLocalAngles;

    public float Turn_Rate { get; protected set; }

    public bool Is_Ready { get; protected set; }

    protected Aiming_Control_Unit aimingScript { get; private set; } = null!;

    /// <summary>The tank's axes, as the part saw them at the start.</summary>
    protected DirectionContainer _localDirectionContainer { get; private set; } = null!;

    protected float Angle { get; set; }

    /// <summary>
    /// Looked up at each use, so a change in the generator's velocity counts at once.
    /// </summary>
    protected float bulletVelocity => Generator?.Current_Bullet_Velocity ?? AssumedBulletVelocity;

    protected abstract Bullet_Generator_Unit? Generator { get; set; }

    protected abstract Vector3 Axis { get; }

    protected abstract float ManualRate { get; }

    public void Start_Tracking() => isTurning = isTracking = true;

    /// <summary>The part then turns home.</summary>
    public void Stop_Tracking() => isTracking = false;

    /// <summary>
    /// Only stores the angles; Show writes them to the transform.
    /// </summary>
    public void SetAngle(float angle) => currentLocalAngles = Axis * angle;

    public Vector3 GetAngleEulerAngles() => currentLocalAngles;

    public void SetInitialEulerAngles() => currentLocalAngles = Transform.LocalAngles;

    public virtual void Turret_Destroyed_Linkage()
    {
        IsEnabled = false;
        DestroyComponent();
    }

    /// <summary>By how many degrees <see cref="Angle"/> must grow to lay the part on the target.</summary>
    protected abstract float AngleToTarget();

    protected abstract void KeepWithinLimits();

    protected override void WhenStarted()
    {
        aimingScript = GetInParents<Aiming_Control_Unit>()!;
        // Without an aiming unit the part is disabled, because the physics step reads aimingScript
        // unchecked.
        IsEnabled = aimingScript is not null;
        _localDirectionContainer = DirectionContainer.MakeLocalFromGlobal(Transform, aimingScript?.Transform ?? Transform);
        SetInitialEulerAngles();
        Generator ??= GetInChildren<Bullet_Generator_Unit>();
        if (Generator is null)
            Log.Warning("'Bullet_Generator_Unit' cannot be found. The cannon cannot get the bullet velocity.");
    }

    protected override void EachPhysicsStep()
    {
        if (!aimingScript.Use_Auto_Turn)
            Manual_Turn();
        else if (isTurning)
            Auto_Turn();
    }

    protected void Show()
    {
        SetAngle(Angle);
        Transform.LocalAngles = currentLocalAngles;
    }

    private void Auto_Turn()
    {
        float remaining = isTracking ? AngleToTarget() : Maths.DeltaAngle(Angle, 0f);
        // A non-finite angle would spread into Angle and stay there, and a zero step could make
        // the division below 0 by 0.
        if (!float.IsFinite(remaining) || Clock.Step <= 0f)
            return;

        float distance = MathF.Abs(remaining);
        // The degrees needed to stop from the present rate. With Speed_Mag 5, Deceleration_Time
        // 0.1 and full rate it is 0.5.
        float brakingZone = Deceleration_Time * MathF.Abs(Speed_Mag * Turn_Rate);
        // Full rate until the target is near, then in proportion. With the same numbers and a step
        // of 0.02 the divisor is 0.1 + 0.5, so 0.3 degrees to go asks for half rate.
        float wantedRate = Maths.Clamp01(distance / (Speed_Mag * Clock.Step + brakingZone)) * Maths.Sign(remaining);
        Turn_Rate = Maths.MoveTowards(Turn_Rate, wantedRate, Clock.Step / (distance > brakingZone ? Acceleration_Time : Deceleration_Time));
        Advance(aimingScript.Turret_Speed_Multiplier);
        // Uses the distance from before this step's turn.
        Is_Ready = distance <= aimingScript.OpenFire_Angle;
        // Home is reached, so the motor rests until Start_Tracking or a manual turn.
        if (!isTracking && distance < AtHome)
            (isTurning, Turn_Rate) = (false, 0f);
    }

    private void Manual_Turn()
    {
        if (ManualRate == 0f && Turn_Rate == 0f)
            return;

        // The rate climbs while there is input and runs down to 0 once it is released, so the part
        // coasts to a stop.
        Turn_Rate = Maths.MoveTowards(Turn_Rate, ManualRate, Clock.Step / (ManualRate == 0f ? Deceleration_Time : Acceleration_Time));
        isTurning = Turn_Rate != 0f;
        Advance(1f);
    }

    private void Advance(float multiplier)
    {
        Angle += Turn_Rate * Speed_Mag * Clock.Step * multiplier;
        // Limits come before Show, so an angle out of range never reaches the transform.
        KeepWithinLimits();
        Show();
    }
}
