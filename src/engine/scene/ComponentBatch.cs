namespace Tarnwick.Engine;

/// <summary>The components of a tree that has just been switched on or off, taken through their hooks in run order.</summary>
internal sealed class ComponentBatch : IDisposable
{
    private static readonly Stack<ComponentBatch> Spare = [];

    private readonly List<(int Order, int Place, Component Component)> _entries = [];

    public static ComponentBatch Rent() => Spare.TryPop(out ComponentBatch? batch) ? batch : new ComponentBatch();

    public void Add(ReadOnlySpan<Component> components)
    {
        foreach (Component component in components)
            _entries.Add((component.Traits.Order, _entries.Count, component));
    }

    public void CatchUp(bool activated)
    {
        // Early classes, such as bodies and colliders, are the first to come and the last to go.
        if (activated)
            _entries.Sort(static (a, b) => (a.Order, a.Place).CompareTo((b.Order, b.Place)));
        else
            _entries.Sort(static (a, b) => (b.Order, a.Place).CompareTo((a.Order, b.Place)));

        for (int first = 0, end = 0; first < _entries.Count; first = end)
        {
            for (; end < _entries.Count && _entries[end].Order == _entries[first].Order; end++)
                _entries[end].Component.CreateIfDue();
            for (int i = first; i < end; i++)
                _entries[i].Component.CatchUp();
        }
    }

    public void Dispose()
    {
        _entries.Clear();
        Spare.Push(this);
    }
}
