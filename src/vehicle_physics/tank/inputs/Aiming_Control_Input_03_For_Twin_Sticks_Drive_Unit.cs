namespace Pelloran.Ironrut;

using Tarnwick.Engine.Input;

/// <summary>Turns turret and gun by hand with the right stick, while the left bumper keeps it from steering.</summary>
public sealed class Aiming_Control_Input_03_For_Twin_Sticks_Drive_Unit : Aiming_Control_Input_00_Base_Unit
{
    public override void Get_Input()
    {
        Vector2 stick = Pad.Read(PadStick.RightStick) * Pad.Read(PadButton.LeftShoulder);
        (Aiming.Turret_Turn_Rate, Aiming.Cannon_Turn_Rate) = (stick.X, -stick.Y);
    }
}
