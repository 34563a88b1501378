/*
 * Passes the stick to Command with backward travel cut at FullReverse, so a stick at -0.8 gives
 * -0.5; a subclass can replace Stick alone.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Input;
using static General_Settings_Unit;

/// <summary>Drives and steers with the left stick.</summary>
internal class Drive_Control_Input_03_Single_Stick_Unit : Drive_Control_Input_00_Base_Unit
{
    protected virtual Vector2 Stick => Pad.Read(PadStick.LeftStick);

    public override void Drive_Input() => Command(MathF.Max(Stick.Y, FullReverse), Stick.X);
}
