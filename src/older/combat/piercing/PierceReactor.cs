/// <summary>One thing that happens when something sharp goes in.</summary>
public abstract class PierceReactor : IReactor<IPiercer>
{
    private IPiercer? _piercer;

    public abstract string Name { get; }

    public virtual void Init(IPiercer reactSource)
    {
        _piercer = reactSource;
        _piercer.Pierce += ReactOnPierce;
    }

    public void Dispose() => _piercer?.Pierce -= ReactOnPierce;

    public abstract void ReactOnPierce(PierceData pierceData);
}
