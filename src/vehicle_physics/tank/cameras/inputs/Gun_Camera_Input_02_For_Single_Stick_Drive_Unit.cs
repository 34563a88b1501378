/*
 * Reads the sight's switch from Gun_Camera_Switch_Pad_Button; whether it is held or toggled is
 * left to the base class.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Input;
using static General_Settings_Unit;

/// <summary>With a bumper.</summary>
internal sealed class Gun_Camera_Input_02_For_Single_Stick_Drive_Unit()
    : Gun_Camera_Input_00_Base_Unit(new Camera_Zoom_Input_02_GamePad_Unit())
{
    protected override bool IsSwitchHeld => PadControls.IsHeld(Gun_Camera_Switch_Pad_Button);
}
