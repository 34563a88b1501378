/*
 * Turns wheel movement into a zoom share, negated so that a positive reading narrows the view.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Input;

/// <summary>Zooms with the wheel.</summary>
internal sealed class Camera_Zoom_Input_01_Mouse_Unit : Camera_Zoom_Input_00_Base_Unit
{
    private const float Gain = -2f;

    public override float Read() => InputAxes.Read("Mouse ScrollWheel") * Gain;
}
