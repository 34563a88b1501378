using Tarnwick.Toolkit.Impacts;

/// <summary>Lets the struck surface answer with its own sound, debris and mark.</summary>
public sealed class PlayHitEffectAfterShot : ShotReactor
{
    [Authored] internal ImpactKind _bulletTag = ImpactKind.Bullet;

    public override string Name => "PLAY HIT EFFECT";

    public override void ReactOnShot(ShotData shotData) => ImpactPlayer.Play(_bulletTag, shotData.RaycastHit);
}
