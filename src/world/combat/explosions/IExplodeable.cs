namespace Game.ExplosionSystem;

/// <summary>Anything that can be set off.</summary>
public interface IExplodeable
{
    event Action<ExplosionData>? Exploded;

    bool IsExploded { get; }

    void Explode();
}
