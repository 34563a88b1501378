/*
 * Turns the state of the keyboard, a gamepad or the AI into track commands for one
 * Drive_Control_Unit. Prepare hands over that unit and must run before Drive_Input, which reads
 * its source afresh at each call. The keyboard and stick classes pass a forward and a sideways
 * value through Command, while the trigger and AI classes write the track rates and turning flags
 * on the unit themselves. In those rates the left track runs forwards on negative values and the
 * right one on positive values.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Input;
using static General_Settings_Unit;

/// <summary>Drives a tank straight from one kind of device, or from its AI.</summary>
public abstract class Drive_Control_Input_00_Base_Unit
{
    protected const float KeyBrakingTime = 0.25f;
    protected const float FullReverse = -0.5f;

    protected Drive_Control_Unit Drive { get; private set; } = null!;

    /// <summary>
    /// Left wins while both keys are held.
    /// </summary>
    protected static float KeyTurn => Keyboard.IsHeld(Drive_Left_Key) ? -1f : Keyboard.IsHeld(Drive_Right_Key) ? 1f : 0f;

    public virtual void Prepare(Drive_Control_Unit drive) => Drive = drive;

    public abstract void Drive_Input();

    protected void Command(float vertical, float horizontal, float creep = 1f, float? brakingTime = null) =>
        Drive.Command(ref vertical, ref horizontal, creep, brakingTime);
}

/// <summary>Each press of a key shifts up or down a gear, and the tank keeps going by itself.</summary>
internal sealed class Drive_Control_Input_01_Keyboard_Stepwise_Unit : Drive_Control_Input_00_Base_Unit
{
    private const int forwardStepCount = 4;
    private const int reverseStepCount = 2;

    public override void Drive_Input()
    {
        // Up wins over down, and down over the brake, if they are pressed together. Steps run from
        // -2 to 4, so the speeds passed on below run from -0.5, the same as FullReverse, to 1.
        int step = Keyboard.WentDown(Drive_Up_Key) ? Math.Min(Drive.currentStep + 1, forwardStepCount)
            : Keyboard.WentDown(Drive_Down_Key) ? Math.Max(Drive.currentStep - 1, -reverseStepCount)
            : Keyboard.WentDown(Drive_Brake_Key) ? 0
            : Drive.currentStep;
        if (step != Drive.currentStep)
            Drive.Shift_Gear(step);

        Drive.Apply_Brake = Keyboard.IsHeld(Drive_Brake_Key);
        Command((float)step / forwardStepCount, KeyTurn, creep: 1f / forwardStepCount, KeyBrakingTime);
    }
}

/// <summary>Drives while a key is held.</summary>
internal sealed class Drive_Control_Input_02_Keyboard_Pressing_Unit : Drive_Control_Input_00_Base_Unit
{
    public override void Drive_Input()
    {
        float vertical = Keyboard.IsHeld(Drive_Up_Key) ? 1f : Keyboard.IsHeld(Drive_Down_Key) ? FullReverse : 0f;
        Drive.Apply_Brake = Keyboard.IsHeld(Drive_Brake_Key);
        Command(vertical, KeyTurn, brakingTime: KeyBrakingTime);
    }
}

/// <summary>Drives and steers with the left stick.</summary>
internal class Drive_Control_Input_03_Single_Stick_Unit : Drive_Control_Input_00_Base_Unit
{
    protected virtual Vector2 Stick => Pad.Read(PadStick.LeftStick);

    /// <summary>
    /// Only the backward half is cut: a stick at -1 gives -0.5, and one at 0.7 stays 0.7.
    /// </summary>
    public override void Drive_Input() => Command(MathF.Max(Stick.Y, FullReverse), Stick.X);
}

/// <summary>Drives with the left stick and steers with the right, unless the left bumper lends them to the turret.</summary>
internal sealed class Drive_Control_Input_04_Twin_Sticks_Unit : Drive_Control_Input_03_Single_Stick_Unit
{
    protected override Vector2 Stick => PadControls.IsHeld(PadButton.LeftShoulder)
        ? Vector2.Zero
        : new Vector2(Pad.Read(PadStick.RightStick).X, Pad.Read(PadStick.LeftStick).Y);
}

/// <summary>A trigger drives its track forwards, and a bumper backwards.</summary>
internal sealed class Drive_Control_Input_05_Triggers_Unit : Drive_Control_Input_00_Base_Unit
{
    public override void Drive_Input()
    {
        float left = Pad.Read(PadButton.LeftShoulder) - Pad.Read(PadButton.LeftTrigger);
        float right = Pad.Read(PadButton.RightTrigger) - Pad.Read(PadButton.RightShoulder);
        // True when one side is still and the other runs backwards. With the left bumper alone,
        // left is 1 and right 0, so the brake rate below is 1 + 0 = 1; the left trigger alone
        // gives -(-1) - 0 = 1 too.
        bool backsOnOneTrack = (left == 0f || right == 0f) && (right < 0f || left > 0f);
        Drive.Stop_Flag = left == 0f && right == 0f;
        // Equal rates mean opposite directions, because the signs of the two tracks are mirrored.
        Drive.Pivot_Turn_Flag = left == right && !Drive.Stop_Flag;

        float rate = Drive.Pivot_Turn_Flag ? Drive.Pivot_Turn_Rate : 1f;
        (Drive.L_Input_Rate, Drive.R_Input_Rate) = (left * rate, right * rate);
        Drive.Turn_Brake_Rate = left == right ? 0f : Maths.Clamp(backsOnOneTrack ? left + right : -left - right, -1f, 1f);
    }
}

/// <summary>Carries out the orders of the tank's AI.</summary>
internal sealed class Drive_Control_Input_99_AI_Unit(AI_Unit ai) : Drive_Control_Input_00_Base_Unit
{
    public override void Drive_Input()
    {
        (float vertical, float horizontal) = (ai.Speed_Order, ai.Turn_Order);
        Drive.Stop_Flag = vertical == 0f && horizontal == 0f;
        Drive.Pivot_Turn_Flag = vertical == 0f && horizontal != 0f;
        Drive.Turn_Brake_Rate = Drive.Pivot_Turn_Flag ? 0f : horizontal;
        if (Drive.Pivot_Turn_Flag)
            horizontal *= Drive.Pivot_Turn_Rate;

        // With a speed of 1 and a turn of 0.5, the left rate is -1.5, clamped to -1, and the right
        // is 0.5, so the tank bears right.
        Drive.L_Input_Rate = Maths.Clamp(-vertical - horizontal, -1f, 1f);
        Drive.R_Input_Rate = Maths.Clamp(vertical - horizontal, -1f, 1f);
    }
}
