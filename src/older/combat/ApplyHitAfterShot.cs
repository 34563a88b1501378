using Game.HitReactionSystem;

/// <summary>Makes the struck body react as it does to a blow.</summary>
public sealed class ApplyHitAfterShot : ShotReactor
{
    [Authored] internal HitForce _hitForce;

    public override string Name => "APPLY HIT";

    public override void ReactOnShot(ShotData shotData) =>
        shotData.ShotBody?.Get<IHittable>()
            ?.Hit(new HitData(_hitForce, shotData.ShotPoint, shotData.ShotNormal, shotData.ShotCollider!, null));
}
