/// <summary>One thing that happens when an empty gun's trigger is pulled.</summary>
public abstract class ShotNoAmmoReactor : IReactor<IShootable>
{
    private IShootable? _shootable;

    public abstract string Name { get; }

    public virtual void Init(IShootable reactSource)
    {
        _shootable = reactSource;
        _shootable.ShottedWithNoAmmo += ReactOnShotAttempt;
    }

    public void Dispose() => _shootable?.ShottedWithNoAmmo -= ReactOnShotAttempt;

    public abstract void ReactOnShotAttempt();
}
