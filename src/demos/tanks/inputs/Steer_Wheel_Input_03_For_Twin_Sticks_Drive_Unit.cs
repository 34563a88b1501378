/*
 * Passes on the stick's horizontal reading as it is, without scaling or smoothing.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Input;

/// <summary>Steers with the right stick.</summary>
internal sealed class Steer_Wheel_Input_03_For_Twin_Sticks_Drive_Unit : Steer_Wheel_Input_00_Base_Unit
{
    public override float Read() => Pad.Read(PadStick.RightStick).X;
}
