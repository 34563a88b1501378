/// <summary>A surface in which sharp things stick for good.</summary>
public sealed class SimplePirceable : Component, IPirceable
{
    [Authored] internal Transform? _pierceParent;

    private readonly List<IPiercer> _attachedPiercers = [];

    /// <summary>
    /// Falls back to the component's own transform when no parent was authored.
    /// </summary>
    public Transform PierceParent => _pierceParent ?? Transform;

    public IReadOnlyList<IPiercer> AttachedPiercers => _attachedPiercers;

    public void AddPiercer(IPiercer piercer) => _attachedPiercers.Add(piercer);

    /// <summary>
    /// Does nothing, so what AddPiercer put in the list stays there.
    /// </summary>
    void IPirceable.UnpierceAll()
    {
    }
}
