/*
 * Asks for the next camera point when the set pad direction becomes held, so holding it doesn't
 * run through the points.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Input;
using static General_Settings_Unit;

/// <summary>Switches with the directional pad.</summary>
internal sealed class Camera_Points_Manager_Input_02_Gamepad_Unit : Camera_Points_Manager_Input_00_Base_Unit
{
    private PressEdge press;

    public override bool WantsNextPoint() => press.Rises(PadControls.IsHeld(Camera_Switch_Pad_Axis, Camera_Switch_Pad_Axis_Direction));
}
