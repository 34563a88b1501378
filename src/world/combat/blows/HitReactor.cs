namespace Game.WeaponSystem;

/// <summary>One thing that a blow does. A weapon starts its reactors in the order in which they are to act.</summary>
public abstract class HitReactor : IReactor<IHittable>
{
    private IHittable? _hittable;

    public abstract string Name { get; }

    public virtual void Init(IHittable reactSource)
    {
        _hittable = reactSource;
        _hittable.Hitted += ReactOnHit;
    }

    public virtual void Dispose() => _hittable?.Hitted -= ReactOnHit;

    public abstract void ReactOnHit(HitData hitData);
}
