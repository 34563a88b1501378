namespace Pelloran.Ironrut;

using Tarnwick.Engine.Input;
using static General_Settings_Unit;

/// <summary>Drives with the left stick and steers with the right, unless the left bumper lends them to the turret.</summary>
internal sealed class Drive_Control_Input_04_Twin_Sticks_Unit : Drive_Control_Input_03_Single_Stick_Unit
{
    protected override Vector2 Stick => PadControls.IsHeld(PadButton.LeftShoulder)
        ? Vector2.Zero
        : new Vector2(Pad.Read(PadStick.RightStick).X, Pad.Read(PadStick.LeftStick).Y);
}
