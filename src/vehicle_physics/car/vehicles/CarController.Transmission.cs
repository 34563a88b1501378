/*
 * Keeps the current gear and passes the engine's torque through its ratio to the drive wheels.
 * StepTransmission first sets the torque, then counts down a running shift, and then lets an
 * automatic gearbox choose a gear. Ratios are looked up by CurrentGearIndex, so reverse, neutral
 * and first gear sit at 0, 1 and 2. The engine code reads the same ratios and wheel averages to
 * find its revs.
 */
namespace Kestrow;

/// <content>The gears, and the torque that they hand to the wheels.</content>
public partial class CarController
{
    protected const int Reverse = -1;
    protected const int Neutral = 0;

    private const float SlipThatBlocksShifting = 0.9f;
    private const float OverspeedMarginRpm = 400f;
    private const float StallMarginRpm = 10f;

    public GearboxConfig Gearbox = new();

    private Wheel[] _driveWheels = [];

    public event Action<int>? OnChangeGearAction;

    /// <summary>-1 is reverse and 0 neutral.</summary>
    public int CurrentGear
    {
        get;
        set
        {
            // Writing the same gear again stays silent, so the automatic gearbox can set neutral
            // at every step without announcing a shift.
            if (field == value)
                return;

            field = value;
            OnChangeGearAction.SafeInvoke(value);
        }
    }

    public int CurrentGearIndex => CurrentGear + 1;

    /// <summary>The seconds until a shift ends. No torque reaches the wheels meanwhile.</summary>
    public float ChangeGearTimer { get; private set; }

    public bool InChangeGear => ChangeGearTimer > 0f;

    /// <summary>From engine to wheel, by <see cref="CurrentGearIndex"/>.</summary>
    public IReadOnlyList<float> AllGearsRatio { get; private set; } = [];

    /// <summary>
    /// The table also holds reverse and neutral: five forward gears make seven entries and a top
    /// gear of 5, and none make it 0.
    /// </summary>
    private int TopGear => AllGearsRatio.Count - 2;

    private float CurrentRatio => AllGearsRatio[CurrentGearIndex];

    private bool IsInMissingGear => !Gearbox.HasRGear && CurrentGear < Neutral;

    private bool IsCoasting => Maths.AreClose(CurrentAcceleration, 0f);

    public void NextGear()
    {
        if (InChangeGear || CurrentGear >= TopGear)
            return;

        // Listeners to OnChangeGearAction run inside this assignment, before the timer is set, and
        // so still see InChangeGear as false.
        CurrentGear++;
        ChangeGearTimer = Gearbox.ChangeUpGearTime;
        TryBackFire();
    }

    public void PrevGear()
    {
        // From neutral this goes down into reverse, where it stops.
        if (InChangeGear || CurrentGear < Neutral)
            return;

        CurrentGear--;
        ChangeGearTimer = Gearbox.ChangeDownGearTime;
    }

    private void SetUpTransmission()
    {
        // A gear of 3 with a final drive of 4 is stored as 12. Reverse is negative, which turns
        // the torque round. The products are stored, so a later change to Gearbox does not reach
        // them by itself.
        AllGearsRatio =
            [-Gearbox.ReversGearRatio * Gearbox.MainRatio, 0f, .. Gearbox.GearsRatio.Select(ratio => ratio * Gearbox.MainRatio)];
        _driveWheels = Array.FindAll(Wheels, wheel => wheel.DriveWheel);
    }

    private void StepTransmission()
    {
        bool isDriving = !IsCoasting && !IsInMissingGear && !InChangeGear;
        float torque = isDriving ? CurrentAcceleration * CurrentMotorTorque * _torquePerWheel * CurrentRatio : 0f;
        foreach (Wheel wheel in _driveWheels)
            wheel.SetMotorTorque(torque * OverspeedFactor(wheel));

        // Counted down after the torque is set, so the step that ends a shift still drives
        // nothing.
        if (InChangeGear)
            ChangeGearTimer -= Clock.DeltaTime;

        if (!InChangeGear && Gearbox.AutomaticGearBox)
            ShiftByItself();
    }

    /// <summary>Negative for a wheel that spins faster than the engine could turn it, which is so held back.</summary>
    private float OverspeedFactor(Wheel wheel)
    {
        // At 6000 rpm and a ratio of 10 a wheel may turn at 600, plus a margin of 40. At 800 the
        // share is 1.25 and the factor -0.25, which brakes it. Neutral, a stopped engine and a
        // wheel turning against the gear give 1.
        float allowed = CurrentRatio == 0f ? 0f : EngineRPM / CurrentRatio;
        if (allowed == 0f || allowed * wheel.RPM < 0f)
            return 1f;

        float share = MathF.Abs(wheel.RPM) / (MathF.Abs(OverspeedMarginRpm / CurrentRatio) + MathF.Abs(allowed));
        return share >= 1f ? 1f - share : 1f;
    }

    private void ShiftByItself()
    {
        (bool isSlipping, bool isGrounded, float totalRpm) = (false, false, 0f);
        foreach (Wheel wheel in _driveWheels)
        {
            isSlipping |= wheel.ForwardSlipNormalized > SlipThatBlocksShifting;
            isGrounded |= wheel.IsGrounded;
            totalRpm += wheel.RPM;
        }

        // Spinning or airborne wheels raise the revs without the car gaining speed, so they must
        // not cause a shift up.
        if (isGrounded && !isSlipping && EngineRPM > Engine.RPMToNextGear && CurrentGear >= Neutral && CurrentGear < TopGear)
            NextGear();
        else if (WouldPullInLowerGear())
            PrevGear();

        // These choices set the gear directly and take no shift time. Math.Min leaves a gearbox
        // without forward gears in neutral, and the last branch drops to neutral when the car
        // stands, or when it coasts in reverse with wheels that no longer turn backwards.
        if (CurrentGear == Neutral && CurrentBrake > 0f)
            CurrentGear = Reverse;
        else if (CurrentGear == Neutral && CurrentAcceleration > 0f)
            CurrentGear = Math.Min(1, TopGear);
        else if (IsCoasting && (VehicleDirection == 0 || (CurrentGear < Neutral && totalRpm >= 0f)))
            CurrentGear = Neutral;
    }

    private bool WouldPullInLowerGear()
    {
        // First gear is held until the revs are 10 or more below idle, as after the engine stops.
        if (CurrentGear < 1 || (CurrentGear == 1 && EngineRPM + StallMarginRpm > MinRPM))
            return false;

        // Works out the revs in the next lower gear. From a ratio of 8 to 12, 3800 rpm becomes
        // 5700, and with the margin of 500 stays under 6500, so it shifts down; 4200 becomes 6300
        // and does not. The margin keeps the gearbox from shifting straight up again.
        return EngineRPM / CurrentRatio * AllGearsRatio[CurrentGearIndex - 1] + Engine.RPMToPrevGearDiff < Engine.RPMToNextGear;
    }

    private float MeanDriveSlip()
    {
        float total = 0f;
        foreach (Wheel wheel in _driveWheels)
            total += wheel.ForwardSlipNormalized;

        return total / Math.Max(_driveWheels.Length, 1);
    }

    private float MeanDriveRpm()
    {
        (float total, int count) = (0f, 0);
        foreach (Wheel wheel in _driveWheels)
        {
            if (wheel.IsEnabled)
                (total, count) = (total + wheel.RPM, count + 1);
        }

        // Switched-off wheels are left out, and with none left the idle speed stands in, which
        // avoids a division by zero.
        return count > 0 ? total / count : MinRPM;
    }
}
