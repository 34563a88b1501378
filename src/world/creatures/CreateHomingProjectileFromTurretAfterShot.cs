/*
 * Gives a newly launched projectile the target its turret is attacking. A null projectile, or one
 * without a HomingProjectile, is logged as an error; a turret without a valid target just leaves
 * the missile's aim unset here.
 */
using Core.Systems.InteractableSystem;

/// <summary>Launches a projectile that chases whatever its turret is attacking.</summary>
public sealed class CreateHomingProjectileFromTurretAfterShot : CreateProjectileAfterShot
{
    [Authored] internal Turret _turret = null!;

    public override string Name => "CREATE HOMING PROJECTILE";

    protected override void OnProjectileCreated(Game.InteractiveSystem.InteractableObject? projectile)
    {
        if (projectile?.GetInteractive<HomingProjectile>() is not { } missile)
            Log.Error("No HomingProjectile interactive found.");
        else if (_turret.AttackAimTarget.IsValid())
            missile.SetAimTarget(_turret.AttackAimTarget);
    }
}
