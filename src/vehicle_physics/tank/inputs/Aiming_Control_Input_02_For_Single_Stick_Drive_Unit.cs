/*
 * Replaces the mouse and keyboard readings of the base class with those of a pad, leaving its
 * modes and aiming as they are.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Input;
using static General_Settings_Unit;

/// <summary>Aims by the view as the mouse does, with the pad's buttons.</summary>
public sealed class Aiming_Control_Input_02_For_Single_Stick_Drive_Unit : Aiming_Control_Input_01_Mouse_Keyboard_Unit
{
    private const float FullSpeedFOV = 10f;

    private PressEdge lockOn;

    protected override bool IsModeSwitchHeld => PadControls.IsHeld(Aim_Mode_Switch_Pad_Button);

    protected override bool IsCancelHeld => PadControls.IsHeld(Turret_Cancel_Pad_Button);

    protected override Vector2 ReadAdjustment(float fieldOfView) =>
        Pad.Read(PadStick.RightStick) * new Vector2(1f, 0.5f) * Maths.Lerp(0.05f, 1f, fieldOfView / FullSpeedFOV);

    protected override int? ReadLockDirection() =>
        lockOn.Rises(PadControls.IsHeld(Aim_Lock_On_Front_Pad_Axis, Aim_Lock_On_Front_Pad_Axis_Direction))
            ? Aiming_Control_Unit.LockFront
            : null;
}
