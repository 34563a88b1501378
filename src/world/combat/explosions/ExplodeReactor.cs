namespace Game.ExplosionSystem;

/// <summary>One thing that an explosion does.</summary>
public abstract class ExplodeReactor : IReactor<IExplodeable>
{
    private IExplodeable? _explodeable;

    public abstract string Name { get; }

    /// <summary>Starts listening. A second call moves the reactor rather than making it react twice.</summary>
    public virtual void Init(IExplodeable reactSource)
    {
        _explodeable?.Exploded -= ReactOnExplode;
        _explodeable = reactSource;
        _explodeable.Exploded += ReactOnExplode;
    }

    public virtual void Dispose() => _explodeable?.Exploded -= ReactOnExplode;

    public abstract void ReactOnExplode(ExplosionData explosionData);
}
