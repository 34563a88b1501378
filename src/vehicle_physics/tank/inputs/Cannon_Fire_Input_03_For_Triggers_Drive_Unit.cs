namespace Pelloran.Ironrut;

using Tarnwick.Engine.Input;

/// <summary>Fires with a face button, as the bumpers are busy driving.</summary>
public sealed class Cannon_Fire_Input_03_For_Triggers_Drive_Unit : Cannon_Fire_Input_02_For_Sticks_Drive_Unit
{
    protected override bool WantsToFire => Pad.Read(PadButton.ButtonEast) > 0f;
}
