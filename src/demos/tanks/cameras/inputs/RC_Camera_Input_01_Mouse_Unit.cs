/*
 * Reads the mouse and keyboard for the remote camera, and marks the camera as not driven by a
 * stick.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Input;
using static General_Settings_Unit;

/// <summary>Turns with the mouse while a key is held.</summary>
internal sealed class RC_Camera_Input_01_Mouse_Unit() : RC_Camera_Input_00_Base_Unit(new Camera_Zoom_Input_01_Mouse_Unit())
{
    public override void Prepare(RC_Camera_Unit remote)
    {
        base.Prepare(remote);
        remote.Use_Analog_Stick = false;
    }

    protected override bool WantsToSwitch() => Keyboard.WentDown(RC_Camera_Switch_Key);

    /// <summary>
    /// A held key with a still mouse gives zero, not null, so the view stays where it was turned.
    /// The factor shrinks with the zoom: half the full width gives 2.1.
    /// </summary>
    protected override Vector2? ReadTurn(float widthOfView) => Keyboard.IsHeld(RC_Camera_Rotate_Key)
        ? new Vector2(InputAxes.Read("Mouse X"), InputAxes.Read("Mouse Y")) * Maths.Lerp(0.2f, 4f, widthOfView)
        : null;
}
