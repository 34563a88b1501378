namespace Game.ExplodeableSystem;

/// <summary>A charge whose effects are components.</summary>
public interface IExplodeable
{
    event Action<ExplosionData>? Exploded;

    void Explode();
}
