/*
 * Gives full lock or none, with no easing, and left wins when both keys are held.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Input;

/// <summary>Steers with the drive keys.</summary>
internal sealed class Steer_Wheel_Input_01_Mouse_Unit : Steer_Wheel_Input_00_Base_Unit
{
    public override float Read() =>
        Keyboard.IsHeld(General_Settings_Unit.Drive_Left_Key) ? -1f : Keyboard.IsHeld(General_Settings_Unit.Drive_Right_Key) ? 1f : 0f;
}
