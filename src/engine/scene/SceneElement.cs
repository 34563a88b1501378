namespace Tarnwick.Engine;

using System.Diagnostics.CodeAnalysis;

/// <summary>
/// What objects, transforms and components share: a place in a tree, and searches from there by class or interface.
/// A search always looks at the object it starts on, and beyond it only at active objects unless asked otherwise.
/// </summary>
public abstract class SceneElement
{
    private protected SceneElement()
    {
    }

    public SceneObject SceneObject { get; internal set; } = null!;

    public Transform Transform { get; internal set; } = null!;

    internal bool IsGone { get; set; }

    public T? Get<T>() where T : class
    {
        foreach (Component component in SceneObject.Components)
        {
            if (component is T found && !component.IsGone)
                return found;
        }

        return null;
    }

    public bool TryGet<T>([NotNullWhen(true)] out T? component) where T : class => (component = Get<T>()) is not null;

    /// <summary>For a component that the object cannot work without.</summary>
    public T Require<T>() where T : class =>
        Get<T>() ?? throw new InvalidOperationException($"\"{SceneObject.Path}\" has no {typeof(T).Name}.");

    public List<T> GetAll<T>() where T : class
    {
        List<T> found = [];
        CollectOwn(found);
        return found;
    }

    public T? GetInParents<T>(bool includeInactive = false) where T : class
    {
        for (Transform? at = Transform; at is not null; at = at.Parent)
        {
            if ((includeInactive || at == Transform || at.SceneObject.IsActive) && at.Get<T>() is { } found)
                return found;
        }

        return null;
    }

    public List<T> GetAllInParents<T>(bool includeInactive = false) where T : class
    {
        List<T> found = [];
        for (Transform? at = Transform; at is not null; at = at.Parent)
        {
            if (includeInactive || at == Transform || at.SceneObject.IsActive)
                at.CollectOwn(found);
        }

        return found;
    }

    /// <summary>The first match, depth first.</summary>
    public T? GetInChildren<T>(bool includeInactive = false) where T : class
    {
        if (Get<T>() is { } own)
            return own;

        foreach (Transform child in Transform.ChildSpan)
        {
            if ((includeInactive || child.SceneObject.IsActive) && child.GetInChildren<T>(includeInactive) is { } found)
                return found;
        }

        return null;
    }

    public List<T> GetAllInChildren<T>(bool includeInactive = false) where T : class
    {
        List<T> found = [];
        CollectInChildren(found, includeInactive);
        return found;
    }

    /// <summary>Adds the matches, depth first, to a list of the caller's.</summary>
    public void CollectInChildren<T>(List<T> found, bool includeInactive = false) where T : class
    {
        CollectOwn(found);
        foreach (Transform child in Transform.ChildSpan)
        {
            if (includeInactive || child.SceneObject.IsActive)
                child.CollectInChildren(found, includeInactive);
        }
    }

    public override string ToString() => $"{SceneObject?.Name} ({GetType().Name})";

    private void CollectOwn<T>(List<T> found) where T : class
    {
        foreach (Component component in SceneObject.Components)
        {
            if (component is T match && !component.IsGone)
                found.Add(match);
        }
    }
}
