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

/// <summary>Zooms with the wheel.</summary>
internal sealed class Camera_Zoom_Input_01_Mouse_Unit : Camera_Zoom_Input_00_Base_Unit
{
    private const float Gain = -2f;

    public override float Read() => InputAxes.Read("Mouse ScrollWheel") * Gain;
}

/// <summary>Zooms while one of two buttons is held.</summary>
internal sealed class Camera_Zoom_Input_02_GamePad_Unit : Camera_Zoom_Input_00_Base_Unit
{
    private const float ShareAFrame = 0.05f;

    public override float Read() =>
        PadControls.IsHeld(General_Settings_Unit.Camera_Zoom_In_Pad_Button) ? -ShareAFrame
        : PadControls.IsHeld(General_Settings_Unit.Camera_Zoom_Out_Pad_Button) ? ShareAFrame
        : 0f;
}
