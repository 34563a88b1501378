namespace Game.WeaponSystem;

using Reactions = Game.HitReactionSystem;

/// <summary>Makes the struck body react as it does to a punch. It is on no template.</summary>
public sealed class ApplyHit : HitReactor
{
    [Authored] internal Reactions.HitForce _hitForce;

    public override string Name => "APPLY HIT";

    public override void ReactOnHit(HitData hitData) => hitData.Body?.Get<Reactions.IHittable>()
        ?.Hit(new Reactions.HitData(_hitForce, hitData.Point, hitData.Normal, hitData.Collider!, null));
}
