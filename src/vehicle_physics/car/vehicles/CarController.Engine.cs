/*
 * Turns the driver's pedals and the speed of the drive wheels into engine revs, load, turbo and
 * boost. StepEngine runs once in a physics step, ahead of the gearbox and the brakes, which read
 * the CurrentAcceleration, CurrentBrake and CurrentMotorTorque that it leaves behind. While the
 * engine is off, AwaitIgnition waits for the throttle and the Crank routine brings the revs up to
 * idle. Once it runs, the revs follow the wheels, except while the limiter holds them down.
 */
namespace Kestrow;

/// <content>The engine: starting, revs, the limiter, turbo and boost.</content>
public partial class CarController
{
    private const float ThrottleToStart = 0.5f;
    private const float LightThrottle = 0.1f;
    private const float ThrottleForTurbo = 0.2f;
    private const float FreeRevRise = 1000f;
    private const float RpmGapAtFullLoad = 300f;

    public bool StartEngineInAwake;
    public float StartEngineDellay = 0.5f;
    public EngineConfig Engine = new();

    /// <summary>The engine block. Its health scales the power and the chance to start.</summary>
    public DamageableObject? EngineDamageableObject;

    private float _torquePerWheel;
    private float _cutOffTimer;
    private Routine? _starting;

    /// <summary>Raised with the seconds that the start will take.</summary>
    public event Action<float>? OnStartEngineAction;

    public event Action? OnStopEngineAction;

    public event Action? BackFireAction;

    public bool EngineIsOn { get; private set; }

    public float EngineRPM { get; private set; }

    public float TargetRPM { get; private set; }

    /// <summary>From -1, pushed by the wheels, to 1, pulling hard.</summary>
    public float EngineLoad { get; private set; }

    public bool InCutOff { get; private set; }

    /// <summary>
    /// The throttle after the swap for reverse and after scaling by engine health, so a damaged
    /// engine does not reach 1.
    /// </summary>
    public float CurrentAcceleration { get; private set; }

    public float CurrentBrake { get; private set; }

    public float CurrentTurbo { get; private set; }

    /// <summary>The seconds of boost that are left.</summary>
    public float BoostAmount { get; private set; }

    public bool InBoost { get; private set; }

    /// <summary>
    /// 1 leaves the torque whole and 0 removes it; ReadPedals works it out from the slip of the
    /// drive wheels.
    /// </summary>
    public float TCSMultiplayer { get; private set; } = 1f;

    public float MaxRPM => Engine.MaxRPM;

    public float MinRPM => Engine.MinRPM;

    public float EngineHealth => EngineDamageableObject?.HealthPercent ?? 1f;

    /// <summary>As a share of the engine's rated torque.</summary>
    public float CurrentMotorTorque =>
        Engine.MotorTorqueFromRpmCurve.Evaluate(EngineRPM / 1000f)
        * (1f + CurrentTurbo * Engine.TurboAdditionalTorque)
        * (InBoost ? 1f + Engine.BoostAdditionalPower : 1f)
        * TCSMultiplayer
        * (Engine.SpeedLimit > 0f ? Maths.InverseLerp(Engine.SpeedLimit, Engine.SpeedLimit / 2f, CurrentSpeed) : 1f);

    private bool IsStarting => _starting is { IsRunning: true };

    public void StartEngine()
    {
        if (!IsStarting)
            _starting = StartRoutine(Crank());
    }

    public void StopEngine()
    {
        // A start still under way has to end first, or Crank would go on and switch the engine on
        // again.
        _starting?.Stop();
        (EngineIsOn, EngineRPM) = (false, 0f);
        OnStopEngineAction.SafeInvoke();
    }

    private void SetUpEngine()
    {
        BoostAmount = Engine.BoostAmount;
        // The rated torque is split evenly between the drive wheels. The floor of 1 avoids a
        // division by zero on a car that has none.
        _torquePerWheel = Engine.MaxMotorTorque / Math.Max(_driveWheels.Length, 1);
        if (StartEngineInAwake)
            (EngineIsOn, EngineRPM) = (true, MinRPM);
    }

    /// <summary>
    /// The revs rise with the square of the time: halfway through, with an idle of 700, they stand
    /// at 0.25 * 700 = 175. A delay of zero skips the loop, so progress is never divided by zero.
    /// </summary>
    private IEnumerator<Wait> Crank()
    {
        OnStartEngineAction.SafeInvoke(StartEngineDellay);
        EngineRPM = 0f;
        for (float time = 0f; time < StartEngineDellay;)
        {
            yield return Wait.NextFrame;
            time += Clock.DeltaTime;
            float progress = Maths.Clamp01(time / StartEngineDellay);
            EngineRPM = MinRPM * progress * progress;
        }

        EngineRPM = MinRPM;
        // A draw above the engine's health fails the start. AwaitIgnition then drops the revs to
        // zero and cranks again if the throttle is still held.
        EngineIsOn = EngineDamageableObject is null || EngineHealth >= Chance.Value;
    }

    private void StepEngine()
    {
        if (!EngineIsOn)
        {
            AwaitIgnition();
            return;
        }

        ReadPedals();
        // The limiter goes first because it may end the cut-off here, which lets FollowWheels take
        // over in the same step.
        if (InCutOff)
            StepLimiter();

        EngineLoad = 0f;
        if (!InCutOff)
            FollowWheels();

        // This is also tested during a cut-off, so the timer starts afresh while the revs are
        // still too high. With the default tuning and a step of 0.02 s, 7000 falls to 6820 and
        // restarts it, and the next step gets below 6800.
        if (EngineRPM >= Engine.CutOffRPM)
        {
            TryBackFire();
            (InCutOff, _cutOffTimer) = (true, Engine.CutOffTime);
        }

        if (Engine.EnableTurbo)
            StepTurbo();

        InBoost = Engine.EnableBoost && Driver is { Boost: true } && BoostAmount > 0f;
        if (InBoost)
            BoostAmount = MathF.Max(BoostAmount - Clock.DeltaTime, 0f);
    }

    private void AwaitIgnition()
    {
        // Crank owns the revs while it runs; clearing them here would undo its climb.
        if (IsStarting)
            return;

        EngineRPM = CurrentAcceleration = CurrentTurbo = CurrentBrake = 0f;
        if (CarControl?.Acceleration > ThrottleToStart)
            StartEngine();
    }

    private void ReadPedals()
    {
        (float throttle, float brake) = (Driver?.Acceleration ?? 0f, Driver?.BrakeReverse ?? 0f);
        // The swap comes before traction control, which must judge the pedal that really drives
        // the car.
        if (Gearbox.AutomaticGearBox && CurrentGear < Neutral)
            (throttle, brake) = (brake, throttle);

        // Torque is whole up to a mean slip of 1.5 - TCS / 2 and gone at 2 - TCS / 2. With TCS at
        // 1, a slip of 1 gives 1, 1.25 gives 0.5 and 1.5 gives 0.
        TCSMultiplayer = Steer.TCS > 0f && throttle > LightThrottle ? Maths.Clamp01((Steer.TCS / 2f + MeanDriveSlip() - 2f) * -2f) : 1f;
        (CurrentAcceleration, CurrentBrake) = (throttle * EngineHealth, brake);
    }

    private void StepLimiter()
    {
        if (_cutOffTimer > 0f)
        {
            _cutOffTimer -= Clock.DeltaTime;
            EngineRPM = Maths.Lerp(EngineRPM, Engine.TargetCutOffRPM, Engine.RPMEngineToRPMWheelsFast * Clock.DeltaTime);
        }
        else
        {
            (EngineRPM, InCutOff) = (Engine.TargetCutOffRPM, false);
        }
    }

    private void FollowWheels()
    {
        float wheelRpm = MeanDriveRpm();
        // The wheels turn the engine when they spin the way the gear drives: -200 rpm in gear -1
        // gives 200, which is above zero. Otherwise the engine revs freely, unless the hand brake
        // is on.
        bool isCoupled = wheelRpm * CurrentGear > 0f || InHandBrake;
        // Free revs chase a target ahead of themselves: from 3000, full throttle aims at 4000,
        // while half throttle aims at 2000 and lets them fall.
        float wanted =
            IsInMissingGear ? 0f : isCoupled ? MathF.Abs(wheelRpm * CurrentRatio) : (EngineRPM + FreeRevRise) * CurrentAcceleration;
        TargetRPM = Maths.Clamp(wanted, MinRPM, MaxRPM);

        bool isRevvingUp = MathF.Abs(CurrentAcceleration) > LightThrottle && TargetRPM > EngineRPM;
        float rate = isRevvingUp ? Engine.RPMEngineToRPMWheelsFast : Engine.RPMEngineToRPMWheelsSlow;
        // Taken before the revs move, while the gap is still whole. A gap of 150 rpm at a throttle
        // of 0.8 gives 0.5 * 0.8 = 0.4.
        EngineLoad = Maths.Clamp((TargetRPM - EngineRPM) / RpmGapAtFullLoad, -1f, 1f) * CurrentAcceleration;
        EngineRPM = Maths.Lerp(EngineRPM, TargetRPM, rate * Clock.DeltaTime);
    }

    private void StepTurbo()
    {
        float revs = Maths.Clamp01(EngineRPM / Engine.CutOffRPM);
        float target = InChangeGear || CurrentAcceleration < ThrottleForTurbo ? 0f : revs;
        // The turbo builds up faster at high revs: at half of CutOffRPM it aims at 0.5 and climbs
        // at half of TurboIncreaseSpeed. Its fall does not depend on the revs.
        float rate = target > CurrentTurbo ? revs * Engine.TurboIncreaseSpeed : Engine.TurboDecreaseSpeed;
        CurrentTurbo = Maths.Lerp(CurrentTurbo, target, rate * Clock.DeltaTime);
    }

    private void TryBackFire()
    {
        if (Engine.ProbabilityBackfire >= Chance.Value)
            BackFireAction.SafeInvoke();
    }
}
