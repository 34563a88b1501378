namespace Pelloran.Ironrut;

using Tarnwick.Engine.Input;
using static General_Settings_Unit;

/// <summary>Each press of a key shifts up or down a gear, and the tank keeps going by itself.</summary>
internal sealed class Drive_Control_Input_01_Keyboard_Stepwise_Unit : Drive_Control_Input_00_Base_Unit
{
    private const int forwardStepCount = 4;
    private const int reverseStepCount = 2;

    public override void Drive_Input()
    {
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
