/*
 * Looks for a being among the struck collider's parents and takes its balance, if layer and limb
 * allow it.
 */
namespace Game.WeaponSystem;

using CodeBase.Gameplay.Entities.Beings;
using Core.Systems.InteractableSystem;

/// <summary>Knocks the struck being over. It may get up again.</summary>
public sealed class RelaxRagdoll : HitReactor
{
    [Authored] internal LayerMask _layerMask;

    public override string Name => "RELAX RAGDOLL";

    public override void ReactOnHit(HitData hitData)
    {
        // A collider without a LimbPart passes the last test, as only a limb with KnockoutBlocked
        // set is refused.
        if (hitData.Collider.IfAlive() is { } collider && _layerMask.Contains(collider.SceneObject.Layer)
            && collider.Get<LimbPart>() is not { KnockoutBlocked: true })
            collider.GetInParents<Being>()?.LoseBalance(canGetUp: true);
    }
}
