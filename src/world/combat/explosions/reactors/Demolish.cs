/*
 * Looks upwards from each collider in range for something demolishable, so a piece with several
 * colliders gets a Demolish call for each one still alive.
 */
namespace Game.ExplosionSystem;

using CodeBase.Gameplay.Entities.Building;

/// <summary>Breaks the building pieces and props that are near enough.</summary>
public sealed class Demolish : ScalableExplodeReactor
{
    [Authored] internal float _demolishDistance = 1f;

    public override string Name => "Demolish";

    public override void ReactOnExplode(ExplosionData explosionData)
    {
        foreach (ExplosionContact contact in explosionData.ExplosionContacts)
        {
            // The limit itself counts as near enough, unlike in DealDamage.
            if (contact.DistanceToExplosionCenter <= _demolishDistance)
                contact.Collider.IfAlive()?.GetInParents<IDemolishionable>()?.Demolish(withExplode: true);
        }
    }

    protected override void Grow(float ratio) => _demolishDistance *= ratio;
}
