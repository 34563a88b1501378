namespace CodeBase.Infrastructure.Systems.HitSystem.Reactors;

using Game.HitReactionSystem;
using Tarnwick.Toolkit.Ragdolls;

/// <summary>Knocks down the ragdoll whose bone was struck.</summary>
public sealed class KnockoutAfterHit : HitReactor
{
    private const float ImpactSeconds = 0.01f;

    /// <summary>However light the victim and heavy the blow, or a giant's kick would send a small creature out of the world.</summary>
    private const float FastestFlight = 20f;

    [Authored] internal float _hitForce = 100f;

    public override string Name => "KNOCKOUT";

    public override void ReactOnHit(HitData reactData)
    {
        if (RagdollBone.Of(reactData.Collider) is { } bone && !reactData.IsTrifleTo(bone.Rig.Root))
        {
            Vector3 impulse = (-reactData.HitNormal * _hitForce).ClampedTo(FastestFlight * bone.Rig.TotalMass);
            bone.Rig.KnockDown(impulse, seconds: ImpactSeconds, struck: bone.Body);
        }
    }
}
