/// <summary>Something sharp, which sticks in what it hits.</summary>
public interface IPiercer
{
    event Action<PierceData>? Pierce;

    event Action<IPiercer, IPirceable>? Unpierce;

    IPirceable? PiercedObject { get; }

    void PierceTo(IPirceable pirceable);

    void UnpierceFrom(IPirceable pirceable);
}
