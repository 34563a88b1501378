namespace Pelloran.Ironrut;

using Tarnwick.Engine.Input;
using static General_Settings_Unit;

/// <summary>Reads the wish for the next camera point from one kind of device.</summary>
public abstract class Camera_Points_Manager_Input_00_Base_Unit
{
    public abstract bool WantsNextPoint();
}

/// <summary>Switches with a key.</summary>
internal sealed class Camera_Points_Manager_Input_01_Mouse_Unit : Camera_Points_Manager_Input_00_Base_Unit
{
    public override bool WantsNextPoint() => Keyboard.WentDown(Camera_Switch_Key);
}

/// <summary>Switches with the directional pad.</summary>
internal sealed class Camera_Points_Manager_Input_02_Gamepad_Unit : Camera_Points_Manager_Input_00_Base_Unit
{
    private PressEdge press;

    public override bool WantsNextPoint() => press.Rises(PadControls.IsHeld(Camera_Switch_Pad_Axis, Camera_Switch_Pad_Axis_Direction));
}
