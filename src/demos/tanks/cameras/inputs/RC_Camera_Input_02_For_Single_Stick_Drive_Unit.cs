/*
 * Reads the gamepad for the remote camera; a subclass changes only which stick turns it.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Input;
using static General_Settings_Unit;

/// <summary>Turns with the right stick, finely near its middle.</summary>
internal class RC_Camera_Input_02_For_Single_Stick_Drive_Unit() : RC_Camera_Input_00_Base_Unit(new Camera_Zoom_Input_02_GamePad_Unit())
{
    private PressEdge press;

    /// <summary>
    /// Each axis is multiplied by its own size, which keeps the sign: 0.5 becomes 0.25 and -0.5
    /// becomes -0.25.
    /// </summary>
    protected virtual Vector2 Stick => Pad.Read(PadStick.RightStick) * Vector2.Abs(Pad.Read(PadStick.RightStick));

    protected override bool WantsToSwitch() =>
        press.Rises(PadControls.IsHeld(RC_Camera_Switch_Pad_Axis, RC_Camera_Switch_Pad_Axis_Direction));

    protected override Vector2? ReadTurn(float widthOfView) => Stick == Vector2.Zero ? null : Stick * Maths.Lerp(0.01f, 1f, widthOfView);
}
