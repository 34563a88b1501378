namespace Tarnwick.Engine.Physics;

/// <summary>The few items of a shared loop that the main thread has to see to, in an order that owes nothing to the threads.</summary>
internal sealed class Shortlist<T>(Comparison<T> order)
{
    private readonly List<T> _items = [];
    private readonly Lock _gate = new();

    public void Add(T item)
    {
        lock (_gate)
            _items.Add(item);
    }

    public void Drain(Action<T> seeTo)
    {
        try
        {
            _items.Sort(order);
            _items.ForEach(seeTo);
        }
        finally
        {
            _items.Clear();
        }
    }
}
