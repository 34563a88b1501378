/// <summary>Something that sharp things stick in.</summary>
public interface IPirceable
{
    Transform PierceParent { get; }

    IReadOnlyList<IPiercer> AttachedPiercers { get; }

    void AddPiercer(IPiercer piercer);

    void UnpierceAll();
}
