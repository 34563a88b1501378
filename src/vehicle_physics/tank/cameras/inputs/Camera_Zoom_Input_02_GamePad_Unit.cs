/*
 * Gives the same share in each frame a button is held, so 20 narrows to 19; zooming in wins if
 * both are held.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Input;

/// <summary>Zooms while one of two buttons is held.</summary>
internal sealed class Camera_Zoom_Input_02_GamePad_Unit : Camera_Zoom_Input_00_Base_Unit
{
    private const float ShareAFrame = 0.05f;

    public override float Read() =>
        PadControls.IsHeld(General_Settings_Unit.Camera_Zoom_In_Pad_Button) ? -ShareAFrame
        : PadControls.IsHeld(General_Settings_Unit.Camera_Zoom_Out_Pad_Button) ? ShareAFrame
        : 0f;
}
