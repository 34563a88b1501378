/*
 * Splits the AI's speed and turn orders into track rates, where forwards is negative on the left
 * and positive on the right. A turn without speed becomes a pivot, scaled by Pivot_Turn_Rate.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Input;
using static General_Settings_Unit;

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

        // Speed 1 with turn 0.5 gives -1.5, cut to -1, on the left and 0.5 on the right.
        Drive.L_Input_Rate = Maths.Clamp(-vertical - horizontal, -1f, 1f);
        Drive.R_Input_Rate = Maths.Clamp(vertical - horizontal, -1f, 1f);
    }
}
