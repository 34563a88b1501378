/*
 * Ties ReactOnHit to a striker's Hit event from Init until Dispose; overrides of either must call
 * the base, or that link is not made or not undone.
 */
namespace Game.HitReactionSystem;

/// <summary>One consequence of a striker's hits.</summary>
public abstract class HitReactor : IReactor<IHitter>
{
    private IHitter? _hitter;

    public abstract string Name { get; }

    public virtual void Init(IHitter reactSource)
    {
        _hitter = reactSource;
        _hitter.Hit += ReactOnHit;
    }

    /// <summary>
    /// Does nothing if Init has not run.
    /// </summary>
    public virtual void Dispose() => _hitter?.Hit -= ReactOnHit;

    public abstract void ReactOnHit(HitData reactData);
}
