/*
 * Sets both track rates straight from the pad, without Command. Forwards is negative on the left
 * track and positive on the right, so equal values other than 0 mean a turn on the spot.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Input;
using static General_Settings_Unit;

/// <summary>A trigger drives its track forwards, and a bumper backwards.</summary>
internal sealed class Drive_Control_Input_05_Triggers_Unit : Drive_Control_Input_00_Base_Unit
{
    public override void Drive_Input()
    {
        float left = Pad.Read(PadButton.LeftShoulder) - Pad.Read(PadButton.LeftTrigger);
        float right = Pad.Read(PadButton.RightTrigger) - Pad.Read(PadButton.RightShoulder);
        bool backsOnOneTrack = (left == 0f || right == 0f) && (right < 0f || left > 0f);
        Drive.Stop_Flag = left == 0f && right == 0f;
        Drive.Pivot_Turn_Flag = left == right && !Drive.Stop_Flag;

        float rate = Drive.Pivot_Turn_Flag ? Drive.Pivot_Turn_Rate : 1f;
        (Drive.L_Input_Rate, Drive.R_Input_Rate) = (left * rate, right * rate);
        // The left trigger alone makes left -1 and gives 1; the left bumper alone makes left 1,
        // and the sum gives 1 again.
        Drive.Turn_Brake_Rate = left == right ? 0f : Maths.Clamp(backsOnOneTrack ? left + right : -left - right, -1f, 1f);
    }
}
