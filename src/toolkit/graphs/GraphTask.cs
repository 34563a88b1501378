namespace Tarnwick.Toolkit.Graphs;

/// <summary>What actions and conditions share. Every owner has instances of its own, so a task may keep state in fields.</summary>
public abstract class GraphTask : GraphNode
{
    private protected GraphTask()
    {
    }

    /// <summary>What the task does, for logs.</summary>
    public virtual string Description => GetType().Name;

    protected GraphOwner Owner { get; private set; } = null!;

    /// <summary>Once, before the task is first used.</summary>
    protected virtual void WhenInitialized() { }

    private protected void Prepare(GraphOwner owner)
    {
        if (Owner is not null)
            return;

        Owner = owner;
        WhenInitialized();
    }

    private protected T FindAgent<T>() where T : class => Owner.GetInChildren<T>(includeInactive: true) ?? Owner.GetInParents<T>()
        ?? throw new InvalidOperationException($"{GetType().Name} needs a {typeof(T).Name} on \"{Owner.SceneObject.Path}\".");
}
