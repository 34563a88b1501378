/*
 * Resolves each shot at once with a thin sphere cast along the aim, without launching anything.
 * Fire looks for a hit and Land applies it: damage to the collider, force and wear to its body,
 * then the impact effect. The shot is reported afterwards, so listeners to Shot find the target
 * already struck.
 */
using Game.DismembermentSystem;
using Game.WeaponSystem;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Impacts;

/// <summary>Hurts, pushes, loosens and marks what is under the crosshair, all by itself.</summary>
public sealed class RaycastFirearm : Firearm
{
    [Authored] internal DamageParameters _hitDamageParameters = null!;

    /// <summary>Its mode serves for limbs as well.</summary>
    [Authored] internal ForceParameters _hitPhysicalObjectForceParameters = null!;
    [Authored] internal ForceParameters _hitRagdollObjectForceParameters = null!;
    [Authored] internal int _detachCount;
    [Authored] internal ImpactKind _bulletTag = ImpactKind.Bullet;
    [Authored] internal float _raycastRadius = 0.01f;

    protected override void Fire(Pose muzzle, Ray aim)
    {
        bool isHit = Cast.Sphere(aim.Origin, _raycastRadius, aim.Direction, out RayHit hit, Range, StrikeSweep.Strikable, Triggers.Ignore);
        if (isHit)
            Land(hit, aim.Direction);

        // A miss is still reported, with an empty array.
        NotifyAboutShot(new FirearmRaycastShot(this, isHit ? [hit] : [], aim.Direction));
    }

    private void Land(in RayHit hit, Vector3 direction)
    {
        hit.Collider.Get<IDamageable>()
            ?.TakeDamage(new Damage(_hitDamageParameters.DamageCount, Transform, hit.Collider, DamageType.Hit, null, hit.Point, hit.Normal));
        if (hit.Body is { } body)
        {
            ForceParameters push = body.Get<OldLimb>() is null ? _hitPhysicalObjectForceParameters : _hitRagdollObjectForceParameters;
            body.AddForceAt(direction * push.Force, hit.Point, _hitPhysicalObjectForceParameters.ForceMode);
            // With an attach amount of 3 and a count of 1, an OldLimb goes from 3 to 2 to 1 to 0
            // and comes off at the third bullet.
            body.Get<IDetachable>()?.ReduceAttach(_detachCount, DetachType.Smash);
        }

        ImpactPlayer.Play(_bulletTag, hit);
    }
}
