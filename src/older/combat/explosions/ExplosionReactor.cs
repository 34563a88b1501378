/*
 * Ties a reactor to one charge, from Init until Dispose. Pair the calls, or ExplodedReact runs
 * twice for a blast; Dispose before Init does nothing.
 */
namespace Game.ExplodeableSystem;

/// <summary>One thing that a blast does, as a component.</summary>
public abstract class ExplosionReactor : Component, IReactor<IExplodeable>
{
    private IExplodeable? _explodeable;

    public abstract string Name { get; }

    public void Init(IExplodeable reactSource)
    {
        _explodeable = reactSource;
        _explodeable.Exploded += ExplodedReact;
    }

    public void Dispose() => _explodeable?.Exploded -= ExplodedReact;

    public abstract void ExplodedReact(ExplosionData explosion);
}
