namespace Pelloran.Ironrut;

using Tarnwick.Engine.Input;
using static General_Settings_Unit;

/// <summary>With a press of the left stick, for layouts in which the bumper is busy.</summary>
internal sealed class Gun_Camera_Input_03_For_Twin_Stick_Drive_Unit()
    : Gun_Camera_Input_00_Base_Unit(new Camera_Zoom_Input_02_GamePad_Unit())
{
    protected override bool IsSwitchHeld => PadControls.IsHeld(PadButton.LeftStickPress);

    protected override bool MustBeHeld => false;
}
