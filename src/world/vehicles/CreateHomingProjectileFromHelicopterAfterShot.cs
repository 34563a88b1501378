/*
 * Prepares each missile that the base class creates: OnProjectileCreated finds its
 * HomingProjectile, lets it pass through the helicopter if so configured, and gives it the locked
 * target.
 */
using Tarnwick.Engine.Physics;
using Helicopter = Core.Systems.InteractableSystem.Helicopter;

/// <summary>Launches a missile at whatever its helicopter has locked on.</summary>
public sealed class CreateHomingProjectileFromHelicopterAfterShot : CreateProjectileAfterShot
{
    [Authored] internal Helicopter _helicopter = null!;
    [Authored] internal bool _ignoreOwnerCollidersIsEnabled = true;

    public override string Name => "CREATE HOMING PROJECTILE";

    protected override void OnProjectileCreated(Game.InteractiveSystem.InteractableObject? projectile)
    {
        if (projectile?.GetInteractive<HomingProjectile>() is not { } missile)
        {
            Log.Error("No HomingProjectile interactive found.");
            return;
        }

        if (_ignoreOwnerCollidersIsEnabled)
            LetThrough(missile.Rigidbody);

        // Without a valid lock the missile still flies, but is given no target here.
        if (_helicopter.AttackTargetFrame is { IsValid: true } frame)
            missile.SetAimTarget(frame.Target);
    }

    private void LetThrough(Body missile)
    {
        // Pairs each missile collider with each of the helicopter's: 2 against 10 makes 20 calls.
        // Inactive ones on the missile are included, in case they are switched on later.
        foreach (Collider solid in missile.GetAllInChildren<Collider>(includeInactive: true))
            _helicopter.GetAllInChildren<Collider>().ForEach(own => PhysicsWorld.IgnorePair(own, solid));
    }
}
