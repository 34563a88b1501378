/*
 * Fires while the mouse button is held or in the frame it goes down, but only if the turret that
 * Prepare looks for above the gun is there and ready; with no turret, this input does not fire.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Input;

/// <summary>Fires with the mouse, once the turret has come round.</summary>
public sealed class Cannon_Fire_Input_01_Mouse_Unit : Cannon_Fire_Input_00_Base_Unit
{
    private Turret_Horizontal_Unit? turretScript;

    protected override bool WantsToFire =>
        (Mouse.IsHeld(General_Settings_Unit.Fire_Key) || Mouse.WentDown(General_Settings_Unit.Fire_Key))
        && turretScript is { Is_Ready: true };

    protected override bool IsSwitchHeld => Keyboard.IsHeld(General_Settings_Unit.Switch_Bullet_Key);

    public override void Prepare(Cannon_Fire_Unit cannonFire)
    {
        base.Prepare(cannonFire);
        turretScript = cannonFire.GetInParents<Turret_Horizontal_Unit>();
    }
}
