namespace Pelloran.Ironrut;

using Tarnwick.Engine.Input;

/// <summary>Looks with the two axes that do not drive.</summary>
internal sealed class Camera_Rotation_Input_03_For_Twin_Sticks_Drive_Unit : Camera_Rotation_Input_02_For_Single_Stick_Drive_Unit
{
    protected override Vector2 Stick => PadControls.SpareAxes();
}
