namespace Pelloran.Ironrut;

using Tarnwick.Engine.Input;
using static General_Settings_Unit;

/// <summary>Switches, zooms and turns the remote camera from one kind of device.</summary>
public abstract class RC_Camera_Input_00_Base_Unit(Camera_Zoom_Input_00_Base_Unit zoom)
{
    private const float FullSpeedFOV = 50f;

    protected RC_Camera_Unit Remote { get; private set; } = null!;

    public virtual void Prepare(RC_Camera_Unit remote) => Remote = remote;

    public void Get_Input()
    {
        if (WantsToSwitch())
            Remote.Switch_RC_Camera();

        Vector2? turn = ReadTurn(Remote.RC_Camera.FieldOfView / FullSpeedFOV);
        (Remote.Zoom_Input, Remote.Is_Turning) = (zoom.Read(), turn is not null);
        (Remote.Horizontal_Input, Remote.Vertical_Input) = (turn?.X ?? 0f, turn?.Y ?? 0f);
    }

    protected abstract bool WantsToSwitch();

    /// <returns>Null while the camera is to follow the tank.</returns>
    protected abstract Vector2? ReadTurn(float widthOfView);
}

/// <summary>Turns with the mouse while a key is held.</summary>
internal sealed class RC_Camera_Input_01_Mouse_Unit() : RC_Camera_Input_00_Base_Unit(new Camera_Zoom_Input_01_Mouse_Unit())
{
    public override void Prepare(RC_Camera_Unit remote)
    {
        base.Prepare(remote);
        remote.Use_Analog_Stick = false;
    }

    protected override bool WantsToSwitch() => Keyboard.WentDown(RC_Camera_Switch_Key);

    protected override Vector2? ReadTurn(float widthOfView) => Keyboard.IsHeld(RC_Camera_Rotate_Key)
        ? new Vector2(InputAxes.Read("Mouse X"), InputAxes.Read("Mouse Y")) * Maths.Lerp(0.2f, 4f, widthOfView)
        : null;
}

/// <summary>Turns with the right stick, finely near its middle.</summary>
internal class RC_Camera_Input_02_For_Single_Stick_Drive_Unit() : RC_Camera_Input_00_Base_Unit(new Camera_Zoom_Input_02_GamePad_Unit())
{
    private PressEdge press;

    protected virtual Vector2 Stick => Pad.Read(PadStick.RightStick) * Vector2.Abs(Pad.Read(PadStick.RightStick));

    protected override bool WantsToSwitch() =>
        press.Rises(PadControls.IsHeld(RC_Camera_Switch_Pad_Axis, RC_Camera_Switch_Pad_Axis_Direction));

    protected override Vector2? ReadTurn(float widthOfView) => Stick == Vector2.Zero ? null : Stick * Maths.Lerp(0.01f, 1f, widthOfView);
}

/// <summary>Turns with the two axes that do not drive.</summary>
internal sealed class RC_Camera_Input_03_For_Twin_Sticks_Drive_Unit : RC_Camera_Input_02_For_Single_Stick_Drive_Unit
{
    protected override Vector2 Stick => PadControls.SpareAxes();
}
