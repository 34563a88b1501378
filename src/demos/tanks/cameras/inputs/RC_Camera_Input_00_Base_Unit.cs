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
