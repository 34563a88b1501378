/*
 * Calls Explode on the IExplodeable above each collider in range, which carries a blast from one
 * thing to the next. Scaling widens the trigger distance.
 */
namespace Game.ExplosionSystem;

using CodeBase.Gameplay.Entities._Base;

/// <summary>Sets off the vehicles and turrets that are near enough, at once.</summary>
public sealed class ExplodeOtherExplodeables : ScalableExplodeReactor
{
    [Authored] internal float _triggerDistance = 1f;
    [Authored] internal bool _piercesArmour = true;

    public override string Name => "Explode other";

    public override void ReactOnExplode(ExplosionData explosionData)
    {
        foreach (ExplosionContact contact in explosionData.ExplosionContacts)
        {
            // An earlier target's explosion can remove colliders still to come, hence IfAlive.
            // With _piercesArmour off, tanks alone are passed over.
            if (contact.DistanceToExplosionCenter <= _triggerDistance
                && contact.Collider.IfAlive()?.GetInParents<IExplodeable>() is { } target && (_piercesArmour || target is not Tank))
                target.Explode();
        }
    }

    protected override void Grow(float ratio) => _triggerDistance *= ratio;
}
