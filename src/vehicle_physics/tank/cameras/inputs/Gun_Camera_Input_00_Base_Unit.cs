/*
 * Works the sight from a switch that subclasses read, either open while held or toggled by each
 * press.
 */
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
        // When holding, it acts only if switch and sight disagree.
        if (MustBeHeld ? IsSwitchHeld != isOn : press.Rises(IsSwitchHeld))
            sight.Switch_Mode(isOn ? Gun_Camera_Unit.HandedBack : Gun_Camera_Unit.Sighting);

        // Checked again, as Switch_Mode may just have closed the sight.
        sight.Zoom_Input = sight.Gun_Camera.IsEnabled ? zoom.Read() : 0f;
    }
}
