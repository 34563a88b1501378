/*
 * Works the sight with a mouse button and the wheel.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Input;
using static General_Settings_Unit;

/// <summary>With a mouse button and the wheel.</summary>
internal sealed class Gun_Camera_Input_01_Mouse_Unit() : Gun_Camera_Input_00_Base_Unit(new Camera_Zoom_Input_01_Mouse_Unit())
{
    /// <summary>
    /// The frame of the press counts as held, whatever IsHeld says.
    /// </summary>
    protected override bool IsSwitchHeld => Mouse.IsHeld(Gun_Camera_Switch_Key) || Mouse.WentDown(Gun_Camera_Switch_Key);
}
