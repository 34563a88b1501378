namespace Tarnwick.Engine.Input;

/// <summary>The handlers of one phase of an action, each at most once. A change makes a new array, so a snapshot costs nothing.</summary>
internal sealed class HandlerList
{
    public Action<ActionContext>[] Snapshot { get; private set; } = [];

    public bool Contains(Action<ActionContext> handler) => Array.IndexOf(Snapshot, handler) >= 0;

    public void Add(Action<ActionContext> handler)
    {
        if (!Contains(handler))
            Snapshot = [.. Snapshot, handler];
    }

    public void Remove(Action<ActionContext> handler) => Snapshot = Array.FindAll(Snapshot, other => other != handler);
}
