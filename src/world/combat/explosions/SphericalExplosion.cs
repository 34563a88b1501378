/*
 * Collects one contact for each collider on the explode mask inside the scaled radius, leaving out
 * triggers and any collider whose Humanoid parent is under armour. The resulting array is what the
 * reactors loop over.
 */
namespace Game.ExplosionSystem;

using CodeBase.Gameplay.Entities._Base;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Physics;

/// <summary>A blast that reaches every solid collider within its radius, walls notwithstanding. Only a sound tank shields its driver.</summary>
public sealed class SphericalExplosion : Explodeable
{
    public override string Name => "SPHERICAL EXPLOSION";

    protected override ExplosionContact[] GetExplosionContactsWhenExplode()
    {
        Vector3 centre = _explodePosition.Position;
        return
        [
            .. Overlap.Sphere(centre, ScaledRadius, _explosionParameters.ExplodeLayerMask, Triggers.Ignore)
                .Where(collider => collider.GetInParents<Humanoid>() is not { IsUnderArmour: true })
                .Select(Reach),
        ];

        ExplosionContact Reach(Collider collider)
        {
            // The normal runs from the collider towards the centre and keeps its length, so 3
            // units away gives a normal of length 3.
            Vector3 closest = collider.ClosestPoint(centre);
            return new ExplosionContact(collider.Body, collider, closest, centre - closest, centre, Vector3.Distance(closest, centre));
        }
    }
}
