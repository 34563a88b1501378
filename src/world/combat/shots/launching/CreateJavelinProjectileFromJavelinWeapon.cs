/*
 * Extends the base launch through OnProjectileCreated, which runs inside ReactOnShot once the copy
 * exists, but before it is scaled and announced.
 */
namespace Core.Systems.InteractableSystem;

/// <summary>Launches a guided missile at the launcher's locked target, or else at a point ahead.</summary>
public sealed class CreateJavelinProjectileFromJavelinWeapon : CreateProjectileAfterShot
{
    [Authored] internal JavelinWeapon _weapon = null!;
    [Authored] internal float _backupDistance;

    public override string Name => "CREATE JAVELIN PROJECTILE";

    protected override void OnProjectileCreated(Game.InteractiveSystem.InteractableObject? projectile)
    {
        // A projectile without an InteractableObject ends up here too, and flies on without a
        // target.
        if (projectile?.GetInteractive<JavelinProjectile>() is not { } missile)
        {
            Log.Error("No JavelinProjectile interactive found.");
            return;
        }

        missile.BackupTargetPosition = _weapon.Transform.Position + _weapon.Transform.Forward.Horizontal.Normalized * _backupDistance;
        // Null when the launcher has no lock, so the backup point is set beforehand in either
        // case.
        missile.SetAimTarget(_weapon.LockOnAimTargetFrame?.Target);
    }
}
