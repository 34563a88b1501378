namespace Game.WeaponSystem;

using Tarnwick.Toolkit.Impacts;

/// <summary>Lets the struck thing answer with its own sound and debris, if it says what it is made of.</summary>
public sealed class PlayEffect : HitReactor
{
    [Authored] internal ImpactKind _impactTagMask = ImpactKind.Blunt;

    public override string Name => "PLAY EFFECT";

    public override void ReactOnHit(HitData hitData)
    {
        if (hitData.Collider.IfAlive()?.GetInParents<ImpactSurface>() is not null)
            ImpactPlayer.Play(_impactTagMask, hitData.Collider, hitData.Point, hitData.Normal);
    }
}
