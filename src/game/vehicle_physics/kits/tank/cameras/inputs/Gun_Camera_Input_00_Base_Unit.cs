namespace Pelloran.Ironrut;

using Tarnwick.Engine.Input;
using static General_Settings_Unit;

/// <summary>Opens, closes and zooms the gunner's sight from one kind of device.</summary>
public abstract class Gun_Camera_Input_00_Base_Unit(Camera_Zoom_Input_00_Base_Unit zoom)
{
    private PressEdge press;

    protected abstract bool IsSwitchHeld { get; }

    protected virtual bool MustBeHeld => Gun_Camera_While_Pressing;

    public void Get_Input(Gun_Camera_Unit sight)
    {
        bool isOn = sight.Gun_Camera.IsEnabled;
        if (MustBeHeld ? IsSwitchHeld != isOn : press.Rises(IsSwitchHeld))
            sight.Switch_Mode(isOn ? Gun_Camera_Unit.HandedBack : Gun_Camera_Unit.Sighting);

        sight.Zoom_Input = sight.Gun_Camera.IsEnabled ? zoom.Read() : 0f;
    }
}

/// <summary>With a mouse button and the wheel.</summary>
internal sealed class Gun_Camera_Input_01_Mouse_Unit() : Gun_Camera_Input_00_Base_Unit(new Camera_Zoom_Input_01_Mouse_Unit())
{
    protected override bool IsSwitchHeld => Mouse.IsHeld(Gun_Camera_Switch_Key) || Mouse.WentDown(Gun_Camera_Switch_Key);
}

/// <summary>With a bumper.</summary>
internal sealed class Gun_Camera_Input_02_For_Single_Stick_Drive_Unit()
    : Gun_Camera_Input_00_Base_Unit(new Camera_Zoom_Input_02_GamePad_Unit())
{
    protected override bool IsSwitchHeld => PadControls.IsHeld(Gun_Camera_Switch_Pad_Button);
}

/// <summary>With a press of the left stick, for layouts in which the bumper is busy.</summary>
internal sealed class Gun_Camera_Input_03_For_Twin_Stick_Drive_Unit()
    : Gun_Camera_Input_00_Base_Unit(new Camera_Zoom_Input_02_GamePad_Unit())
{
    protected override bool IsSwitchHeld => PadControls.IsHeld(PadButton.LeftStickPress);

    protected override bool MustBeHeld => false;
}
