namespace Pelloran.Ironrut;

using Tarnwick.Engine.Input;

/// <summary>Steers with the stick that also drives.</summary>
internal sealed class Steer_Wheel_Input_02_For_Single_Stick_Drive_Unit : Steer_Wheel_Input_00_Base_Unit
{
    public override float Read() => Pad.Read(PadStick.LeftStick).X;
}
