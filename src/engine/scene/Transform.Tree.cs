/*
 * Holds the tree side of a transform: its parent, its children and the watchers that follow its
 * moves. SetParent is the full re-parenting, with cycle check, kept world pose, dormancy and
 * hooks, built on Link and Unlink, which only keep the child lists, root list and watcher counts
 * in step. A move marks the subtree stale and tells its watchers, and _watchersInTree lets that
 * walk skip branches where nobody listens.
 */
namespace Tarnwick.Engine;

using System.Runtime.InteropServices;

public sealed partial class Transform
{
    private readonly List<Transform> _children = [];
    private ITransformWatcher[] _watchers = [];
    /// <summary>
    /// Watchers on this transform and all below it. Watch, Unwatch, Link and Unlink must each pass
    /// their change up the parents, or MarkMoved may skip a watcher.
    /// </summary>
    private int _watchersInTree;

    public Transform? Parent { get; private set; }

    public Transform Root => Parent?.Root ?? this;

    /// <summary>The live list: copy it before re-parenting or destroying children at once while walking it.</summary>
    public IReadOnlyList<Transform> Children => _children;

    /// <summary>The children, for walks that must not allocate.</summary>
    public ReadOnlySpan<Transform> ChildSpan => CollectionsMarshal.AsSpan(_children);

    /// <summary>The place among the parent's children. A value beyond the end means last.</summary>
    public int SiblingIndex
    {
        get => Parent?._children.IndexOf(this) ?? 0;
        set
        {
            if (Parent is null || !Parent._children.Remove(this))
                return;

            // The clamp comes after the removal, so Count leaves this transform out: with three
            // children, a value of 5 becomes 2, the last place.
            Parent._children.Insert(Math.Clamp(value, 0, Parent._children.Count), this);
            Parent.NotifyComponents(Hook.ChildrenChanged);
        }
    }

    /// <summary>True also for the transform itself.</summary>
    public bool IsWithin(Transform ancestor) => this == ancestor || (Parent?.IsWithin(ancestor) ?? false);

    /// <summary>The child of that name, or the descendant at a path such as "Body/Head"; active or not.</summary>
    public Transform? Find(ReadOnlySpan<char> path)
    {
        int slash = path.IndexOf('/');
        foreach (Transform child in _children)
        {
            // For "Body/Head" the child must be called "Body" and then find "Head" below itself.
            // If it cannot, the search goes on to a later sibling of the same name.
            if (path[..(slash < 0 ? path.Length : slash)].SequenceEqual(child.Name)
                && (slash < 0 ? child : child.Find(path[(slash + 1)..])) is { } found)
                return found;
        }

        return null;
    }

    /// <summary>This transform and all below it, depth first, active or not.</summary>
    public List<Transform> Tree()
    {
        List<Transform> all = [];
        CollectTree(all);
        return all;
    }

    public void SetParent(Transform? parent, bool keepWorldPose = true)
    {
        // A destroyed parent counts as none, so the transform becomes a root.
        parent = parent.IfAlive();
        if (parent == Parent || IsGone)
            return;
        // A loop of parents would make every walk up or down the tree endless.
        if (parent is not null && parent.IsWithin(this))
            throw new InvalidOperationException($"\"{SceneObject.Path}\" cannot become a child of its own \"{parent.Name}\".");

        (Pose pose, Vector3 scale) = (Pose, WorldScale);
        // Read before Link, while Root still leads to the old tree. The flag matters on roots, so
        // it is carried over only when this transform becomes one.
        bool outlivesScenes = Root.SceneObject.OutlivesScenes;
        Link(parent);
        SceneObject.OutlivesScenes = parent is null && outlivesScenes;
        if (keepWorldPose)
        {
            Pose = pose;
            // With a local scale of one, WorldScale shows what the new parents contribute. To keep
            // a world scale of 6 under parents that give 2, the local scale becomes 3.
            LocalScale = Vector3.One;
            LocalScale = scale.DividedBy(WorldScale);
        }

        // Called even when dormancy stays the same, because SetDormant also refreshes activity,
        // which the new parent may change.
        SceneObject.SetDormant(parent?.SceneObject.IsDormant ?? SceneObject.IsDormant);
        NotifyTreeOfNewParent();
    }

    /// <summary>Has the watcher told of every move of this transform, its own or a parent's.</summary>
    internal void Watch(ITransformWatcher watcher)
    {
        _watchers = [.. _watchers, watcher];
        CountWatchers(1);
    }

    internal void Unwatch(ITransformWatcher watcher)
    {
        int before = _watchers.Length;
        _watchers = Array.FindAll(_watchers, other => other != watcher);
        // Zero if the watcher was not there, and -2 if it had been added twice, since every entry
        // of it goes.
        CountWatchers(_watchers.Length - before);
    }

    internal void Link(Transform? parent)
    {
        // Must come first: it takes the watcher counts off the old parents while Parent still
        // points to them.
        Unlink();
        Parent = parent;
        parent?._children.Add(this);
        parent?.CountWatchers(_watchersInTree);
        Scene.RefreshRoot(SceneObject);
        MarkMoved();
        parent?.NotifyComponents(Hook.ChildrenChanged);
    }

    internal void Unlink()
    {
        Scene.RemoveRoot(SceneObject);
        // Parent is left set, so a second call finds nothing to remove and does not subtract the
        // counts twice.
        if (Parent is null || !Parent._children.Remove(this))
            return;

        Parent.CountWatchers(-_watchersInTree);
        Parent.NotifyComponents(Hook.ChildrenChanged);
    }

    private void MarkMoved()
    {
        // An already stale branch needs no new marking, but watchers must hear of every move, so a
        // branch that has some is walked again.
        if (_isStale && _watchersInTree == 0)
            return;

        MarkStaleWithChildren();
        foreach (ITransformWatcher watcher in _watchers)
            watcher.Moved(this);
    }

    private void MarkStaleWithChildren()
    {
        _isStale = true;
        foreach (Transform child in ChildSpan)
        {
            if (!child.StaysInWorld)
                child.MarkMoved();
        }
    }

    private void CountWatchers(int change)
    {
        for (Transform? at = this; at is not null; at = at.Parent)
            at._watchersInTree += change;
    }

    private void CollectTree(List<Transform> all)
    {
        all.Add(this);
        foreach (Transform child in _children)
            child.CollectTree(all);
    }

    private void NotifyComponents(Hook hook)
    {
        foreach (Component component in SceneObject.Components)
            component.Notify(hook);
    }

    private void NotifyTreeOfNewParent()
    {
        NotifyComponents(Hook.Reparented);
        // Goes by index and checks Count each time, because a hook may add or remove children
        // during the walk, which would make a foreach throw.
        for (int i = 0; i < _children.Count; i++)
            _children[i].NotifyTreeOfNewParent();
    }
}
