/*
 * Turns held keys into a throttle of 1, -0.5 or 0 each frame; forwards wins if both keys are held,
 * and letting go of both commands 0.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Input;
using static General_Settings_Unit;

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
