/*
 * Looks up the ragdoll bone that owns the struck collider and ignores hits on anything else.
 */
namespace CodeBase.Infrastructure.Systems.HitSystem.Reactors;

using Game.HitReactionSystem;
using Tarnwick.Toolkit.Ragdolls;

/// <summary>Knocks down the ragdoll whose bone was struck.</summary>
public sealed class KnockoutAfterHit : HitReactor
{
    private const float ImpactSeconds = 0.01f;

    [Authored] internal float _hitForce = 100f;

    public override string Name => "KNOCKOUT";

    public override void ReactOnHit(HitData reactData)
    {
        // The normal is negated to push into the struck surface: (0, 0, 1) gives (0, 0, -100) at
        // the default force.
        if (RagdollBone.Of(reactData.Collider) is { } bone)
            bone.Rig.KnockDown(-reactData.HitNormal * _hitForce, seconds: ImpactSeconds, struck: bone.Body);
    }
}
