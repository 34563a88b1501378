namespace Pelloran.Ironrut;

using Tarnwick.Engine.Input;

/// <summary>Aims by the view as the mouse does, with the pad's buttons.</summary>
public sealed class Aiming_Control_Input_02_For_Single_Stick_Drive_Unit : Aiming_Control_Input_01_Mouse_Keyboard_Unit
{
    protected override bool IsModeSwitchHeld => Pad.Read(General_Settings_Unit.Aim_Mode_Switch_Pad_Button) > 0f;

    protected override bool IsCancelHeld => Pad.Read(General_Settings_Unit.Turret_Cancel_Pad_Button) > 0f;
}
