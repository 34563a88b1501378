namespace Pelloran.Ironrut;

using Tarnwick.Engine.Input;
using static General_Settings_Unit;

/// <summary>Turns with the two axes that do not drive.</summary>
internal sealed class RC_Camera_Input_03_For_Twin_Sticks_Drive_Unit : RC_Camera_Input_02_For_Single_Stick_Drive_Unit
{
    protected override Vector2 Stick => PadControls.SpareAxes();
}
