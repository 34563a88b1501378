namespace CodeBase.Infrastructure.Systems.HitSystem.Reactors;

using Game.HitReactionSystem;

/// <summary>Tells what was struck about the hit, so that it can flinch.</summary>
public sealed class StunAfterHit : HitReactor
{
    public override string Name => "STUN";

    public override void ReactOnHit(HitData reactData) => reactData.Collider.Get<IHittable>()?.Hit(reactData);
}
