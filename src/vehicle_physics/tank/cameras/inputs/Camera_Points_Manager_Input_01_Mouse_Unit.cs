/*
 * Asks for the next camera point in the frame in which Camera_Switch_Key goes down.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Input;
using static General_Settings_Unit;

/// <summary>Switches with a key.</summary>
internal sealed class Camera_Points_Manager_Input_01_Mouse_Unit : Camera_Points_Manager_Input_00_Base_Unit
{
    public override bool WantsNextPoint() => Keyboard.WentDown(Camera_Switch_Key);
}
