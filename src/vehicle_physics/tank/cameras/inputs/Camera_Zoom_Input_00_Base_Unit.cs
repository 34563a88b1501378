namespace Pelloran.Ironrut;

using Tarnwick.Engine.Input;

/// <summary>Reads from one kind of device by what share the view is to widen in this frame.</summary>
public abstract class Camera_Zoom_Input_00_Base_Unit
{
    public static Camera_Zoom_Input_00_Base_Unit? For(int inputType) =>
        InputTypes.UsesMouse(inputType) ? new Camera_Zoom_Input_01_Mouse_Unit()
        : InputTypes.UsesPad(inputType) ? new Camera_Zoom_Input_02_GamePad_Unit()
        : null;

    public abstract float Read();
}
