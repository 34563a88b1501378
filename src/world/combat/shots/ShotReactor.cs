/// <summary>One thing that happens when a gun fires. A gun starts its reactors in the order in which they are to act.</summary>
public abstract class ShotReactor : IReactor<IShootable>
{
    private IShootable? _shootable;

    public abstract string Name { get; }

    /// <summary>Starts listening. A second call moves the reactor rather than making it react twice.</summary>
    public virtual void Init(IShootable reactSource)
    {
        _shootable?.Shoted -= ReactOnShot;
        _shootable = reactSource;
        _shootable.Shoted += ReactOnShot;
    }

    public virtual void Dispose() => _shootable?.Shoted -= ReactOnShot;

    public abstract void ReactOnShot(ShotData shotData);
}
