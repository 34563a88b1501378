/*
 * Turns the input rates for the two tracks into what the wheels need: torques, brake drags and
 * Speed_Rate, the cap on their spin. Each frame the input scripts write the rates and flags while
 * TakesOrders holds, and Set_Driving_Values then brings leftSpeedRate and rightSpeedRate to them,
 * at once or along a ramp. These two are positive forwards on both sides, unlike the inputs, whose
 * left side is mirrored. The parking brake, which runs in the physics step, sets them to zero when
 * it takes hold.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Physics;

/// <summary>On the hull: turns the commands for the two tracks into torques, brake drags and a cap on the wheels' spin.</summary>
public sealed partial class Drive_Control_Unit : ControlledUnit
{
    private const float HardBraking = 10f;
    private const float SynchronizingRate = 40f;
    private const float LevelPitch = 5f;

    public float Torque = 2000f;
    public float Max_Speed = 8f;
    public float Turn_Brake_Drag = 150f;
    public float Switch_Direction_Lag = 0.5f;
    public bool Allow_Pivot_Turn;
    public float Pivot_Turn_Rate = 0.3f;
    public bool Acceleration_Flag;
    public float Acceleration_Time = 4f;
    public float Deceleration_Time = 0.1f;
    public Curve Acceleration_Curve = Curve.Empty;

    /// <summary>Keeps a blocked tank from commanding more speed than it has.</summary>
    public bool Sync_Speed_Rate;

    public float Actual_Speed_Offset_Rate = 1f;
    public float Actual_Speed_Tolerance_Rate = 0.2f;

    public bool Stop_Flag = true;

    /// <summary>Negative is forwards: the left wheels are mirrored.</summary>
    public float L_Input_Rate;

    public float R_Input_Rate;

    /// <summary>Negative brakes the left track.</summary>
    public float Turn_Brake_Rate;

    public bool Pivot_Turn_Flag;
    public bool Apply_Brake;

    private Body body = null!;
    private Drive_Control_Input_00_Base_Unit? deviceInput;
    private float leftSpeedRate;
    private float rightSpeedRate;
    private bool switchDirectionTimerFlag;

    /// <summary>The share of the top speed at which the wheels may spin.</summary>
    public float Speed_Rate { get; private set; }

    /// <summary>The gear, for a tank that is driven in steps.</summary>
    public int currentStep { get; private set; }

    /// <summary>
    /// The clamp drops the sign that belongs to the other side: a rate of -0.5 gives the left track
    /// half of Turn_Brake_Drag and the right track none.
    /// </summary>
    public float L_Brake_Drag => Maths.Clamp01(-Turn_Brake_Rate) * Turn_Brake_Drag;

    public float R_Brake_Drag => Maths.Clamp01(Turn_Brake_Rate) * Turn_Brake_Drag;

    /// <summary>
    /// Only the sign of the speed rate counts, so even a slow command gets the full torque and the
    /// cap on the spin does the governing. The minus mirrors the left wheels, and a rate of zero
    /// gives no torque.
    /// </summary>
    public float Left_Torque => -MathF.Sign(leftSpeedRate) * Torque;

    public float Right_Torque => MathF.Sign(rightSpeedRate) * Torque;

    /// <summary>Positive with the nose up.</summary>
    private float Pitch => -Maths.DeltaAngle(0f, Transform.Angles.X);

    public static Curve Create_Curve() => Curve.Linear((0f, 0f), (1f, 1f));

    public void Shift_Gear(int step)
    {
        currentStep = step;
        UI_Speed_Indicator_Control_Unit.Instance?.Get_Current_Step(step);
    }

    public void Call_Indicator() => UI_Speed_Indicator_Control_Unit.Instance?.Get_Drive_Script(
        this, General_Settings_Unit.Input_Type == InputTypes.KeyboardStepwise, currentStep);

    public override void Selected(bool isSelected)
    {
        base.Selected(isSelected);
        if (isSelected)
            Call_Indicator();
    }

    public override void Set_Input_Script(int type)
    {
        base.Set_Input_Script(type);
        // An unknown type, or the AI type while aiScript is missing, leaves no device, and
        // EachFrame then reads none.
        deviceInput = type switch
        {
            InputTypes.KeyboardStepwise => new Drive_Control_Input_01_Keyboard_Stepwise_Unit(),
            InputTypes.KeyboardPressing => new Drive_Control_Input_02_Keyboard_Pressing_Unit(),
            InputTypes.SingleStick => new Drive_Control_Input_03_Single_Stick_Unit(),
            InputTypes.TwinSticks => new Drive_Control_Input_04_Twin_Sticks_Unit(),
            InputTypes.Triggers => new Drive_Control_Input_05_Triggers_Unit(),
            InputTypes.AI when aiScript is not null => new Drive_Control_Input_99_AI_Unit(aiScript),
            _ => null,
        };
        deviceInput?.Prepare(this);
    }

    public void MainBody_Destroyed_Linkage()
    {
        inputScript?.DestroyComponent();
        DestroyComponent();
    }

    protected override void WhenStarted()
    {
        body = Require<Body>();
        // Kept before Limit_Torque first overwrites Torque, which it works out anew from this
        // value.
        defaultTorque = Torque;
        if (Use_Downforce)
            Downforce_Curve = Checked(Downforce_Curve);
        if (Acceleration_Flag)
            Acceleration_Curve = Checked(Acceleration_Curve);

        BindInput();
        inputScript?.DriveControlPrepare(this);
    }

    protected override void EachFrame()
    {
        if (TakesOrders)
        {
            inputScript?.DriveControlUpdate();
            deviceInput?.Drive_Input();
        }

        // Runs without orders too, so the speed rates go on following the last commands.
        Set_Driving_Values();
    }

    private static Curve Checked(Curve curve)
    {
        // A curve with fewer than two keys is replaced by a straight line from (0, 0) to (1, 1).
        if (curve.Keys.Count >= 2)
            return curve;

        Log.Warning("'Curve' is not set correctly in 'Drive_Control_Unit'.");
        return Create_Curve();
    }

    private void Set_Driving_Values()
    {
        if (Acceleration_Flag)
            RampSpeedRates();
        else
            (leftSpeedRate, rightSpeedRate) = (-L_Input_Rate, R_Input_Rate);

        // The faster track decides for both, because in a brake turn the inner one is commanded to
        // zero. The limit for a pivot comes after the curve, so the curve cannot lift it.
        Speed_Rate = Acceleration_Curve.Evaluate(MathF.Max(MathF.Abs(leftSpeedRate), MathF.Abs(rightSpeedRate)));
        if (Pivot_Turn_Flag)
            Speed_Rate = Maths.Clamp(Speed_Rate, 0f, Pivot_Turn_Rate);
    }

    private void RampSpeedRates()
    {
        // Comes before the ramps, so that they start from the corrected rates.
        if (Sync_Speed_Rate)
            Synchronize_Speed_Rate();

        leftSpeedRate = Calculate_Speed_Rate(leftSpeedRate, -L_Input_Rate);
        rightSpeedRate = Calculate_Speed_Rate(rightSpeedRate, R_Input_Rate);
        // Equal and opposite inputs mean straight ahead or back. The AI's tracks then share their
        // mean, for example 0.6 for 0.8 and 0.4, so a difference left by a turn does not keep
        // pulling the tank aside.
        if (inputType == InputTypes.AI && !Stop_Flag && L_Input_Rate == -R_Input_Rate)
            leftSpeedRate = rightSpeedRate = (leftSpeedRate + rightSpeedRate) / 2f;
    }

    private float Calculate_Speed_Rate(float current, float target)
    {
        if (switchDirectionTimerFlag)
            return 0f;

        bool isReversal = !Apply_Brake && target != 0f && Maths.Sign(current) != Maths.Sign(target);
        // The seconds are for a change of a whole 1. With the defaults, speeding up from 0 to 1
        // takes 4 seconds and slowing down 0.1, while braking or reversing is ten times as quick,
        // at 0.01.
        float seconds = Apply_Brake || isReversal ? Deceleration_Time / HardBraking
            : MathF.Abs(target) > MathF.Abs(current) ? Acceleration_Time : Deceleration_Time;
        // A time of zero means an immediate change and must not reach the division.
        float rate = seconds > 0f ? Maths.MoveTowards(current, target, Clock.DeltaTime / seconds) : target;
        // The lag starts in the frame where the rate changes between positive and not positive,
        // not while the tank is still slowing down for the reversal. The AI reverses without it.
        if (isReversal && current > 0f != rate > 0f && inputType != InputTypes.AI)
            StartRoutine(Switch_Direction_Timer());

        return rate;
    }

    /// <summary>
    /// While the flag is set, Calculate_Speed_Rate returns 0 for both tracks, so the reversal of
    /// one holds up the other too.
    /// </summary>
    private IEnumerator<Wait> Switch_Direction_Timer()
    {
        switchDirectionTimerFlag = true;
        yield return Wait.Seconds(Switch_Direction_Lag);
        switchDirectionTimerFlag = false;
    }

    private void Synchronize_Speed_Rate()
    {
        float actual = Current_Velocity / Max_Speed;
        // With the default offset and tolerance, a Speed_Rate of 0.9 at an actual share of 0.25 is
        // 0.65 too much and counts as blocked. Turns and slopes of 5 degrees or more are left out
        // below, as a gap is no sign of an obstacle there.
        bool isBlocked = Speed_Rate * Actual_Speed_Offset_Rate - actual > Actual_Speed_Tolerance_Rate;
        if (Stop_Flag || Pivot_Turn_Flag || Turn_Brake_Rate != 0f || !isBlocked || MathF.Abs(Pitch) >= LevelPitch)
            return;

        float step = SynchronizingRate * Clock.DeltaTime;
        // Each rate keeps its sign, so a tank in reverse stays in reverse. At 40 per second a
        // frame of 0.02 seconds allows a change of 0.8, which closes most gaps at once.
        leftSpeedRate = Maths.MoveTowards(leftSpeedRate, MathF.Sign(leftSpeedRate) * actual, step);
        rightSpeedRate = Maths.MoveTowards(rightSpeedRate, MathF.Sign(rightSpeedRate) * actual, step);
    }
}
