namespace Pelloran.Ironrut;

using Tarnwick.Engine.Input;

/// <summary>Turns turret and gun by hand with the left stick, which is free when the triggers drive.</summary>
public sealed class Aiming_Control_Input_04_For_Triggers_Drive_Unit : Aiming_Control_Input_00_Base_Unit
{
    public override void Get_Input()
    {
        Vector2 stick = Pad.Read(PadStick.LeftStick);
        (Aiming.Turret_Turn_Rate, Aiming.Cannon_Turn_Rate) = (stick.X, -stick.Y);
    }
}
