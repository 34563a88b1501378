namespace Game.HitReactionSystem;

/// <summary>Something that wants to know when it is struck.</summary>
public interface IHittable
{
    event Action<IHittable, HitData>? Hitted;

    void Hit(HitData hitData);
}
