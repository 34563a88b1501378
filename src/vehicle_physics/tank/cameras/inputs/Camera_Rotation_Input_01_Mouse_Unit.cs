/*
 * Hands the mouse's movement on both axes to Scaled, which fits it to the current field of view.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Input;

/// <summary>Looks with the mouse.</summary>
internal sealed class Camera_Rotation_Input_01_Mouse_Unit : Camera_Rotation_Input_00_Base_Unit
{
    public override (float, float) Read(Camera_Rotation_Unit rotation, float fieldOfView) =>
        Scaled(new Vector2(InputAxes.Read("Mouse X"), InputAxes.Read("Mouse Y")), fieldOfView);
}
