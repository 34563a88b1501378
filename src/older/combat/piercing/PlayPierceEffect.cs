using Tarnwick.Toolkit.Impacts;

/// <summary>Lets the pierced surface answer with its own sound and debris.</summary>
public sealed class PlayPierceEffect : PierceReactor
{
    [Authored] internal ImpactKind _pierceTag = ImpactKind.Blade;

    public override string Name => "PLAY HIT EFFECT";

    public override void ReactOnPierce(PierceData pierceData) =>
        ImpactPlayer.Play(_pierceTag, pierceData.PiercedCollider, pierceData.PiercePoint, -pierceData.PierceDirection);
}
