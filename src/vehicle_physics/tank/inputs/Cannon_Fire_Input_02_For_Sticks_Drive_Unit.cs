namespace Pelloran.Ironrut;

using Tarnwick.Engine.Input;

/// <summary>Fires with the pad, wherever the turret points.</summary>
public class Cannon_Fire_Input_02_For_Sticks_Drive_Unit : Cannon_Fire_Input_00_Base_Unit
{
    protected override bool WantsToFire => Pad.Read(General_Settings_Unit.Fire_Pad_Button) > 0f;

    protected override bool IsSwitchHeld => Pad.Read(General_Settings_Unit.Switch_Bullet_Pad_Button) > 0f;
}
