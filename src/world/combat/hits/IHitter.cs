namespace Game.HitReactionSystem;

/// <summary>A striker. Its reactors decide what its hits do.</summary>
public interface IHitter
{
    event Action<HitData>? Hit;

    void DoHit(HitData hitData);
}
