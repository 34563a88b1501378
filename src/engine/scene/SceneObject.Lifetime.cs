namespace Tarnwick.Engine;

public sealed partial class SceneObject
{
    private bool _isBeingDestroyed;

    /// <summary>The object's own switch, whatever its parents' say.</summary>
    public bool IsActive { get; private set; } = true;

    /// <summary>Whether the object and all its parents are active, in a running scene.</summary>
    public bool IsActiveInScene { get; private set; }

    /// <summary>Counts deactivations, so that routines can tell that theirs has come.</summary>
    internal int Deactivations { get; private set; }

    private bool ShouldBeActiveInScene =>
        IsActive && !IsDormant && !_isBeingDestroyed && (Transform.Parent?.SceneObject.IsActiveInScene ?? true);

    /// <summary>Switches the object on or off; the hooks of its tree run before this returns.</summary>
    public void SetActive(bool active)
    {
        if (IsActive == active)
            return;

        IsActive = active;
        RefreshActivity();
    }

    /// <summary>Copies the tree under this object, a template or a live one, to the same local pose.</summary>
    public SceneObject Instantiate(Transform? parent = null) => Instantiate(parent, null, null);

    public SceneObject Instantiate(Vector3 position, Quaternion rotation, Transform? parent = null) =>
        Instantiate(parent, new Pose(position, rotation), null);

    /// <summary>Copies the tree and lets <paramref name="prepare"/> see the copy before any of its hooks run.</summary>
    public SceneObject Instantiate(Transform? parent, Pose? worldPose, Action<SceneObject>? prepare)
    {
        if (IsGone)
            throw new InvalidOperationException($"Cannot copy \"{Name}\", which is destroyed.");

        SceneObject copy = TreeCopier.Copy(this);
        copy.Name += "(Clone)";
        copy.Transform.Link(parent);
        if (worldPose is { } pose)
            copy.Transform.Pose = pose;

        try
        {
            prepare?.Invoke(copy);
        }
        catch
        {
            copy.DestroyNow();
            throw;
        }

        if (parent is null && Scene.IsBuilding)
            Scene.NoteBuilt(copy);
        else if (parent is not { SceneObject.IsDormant: true })
            copy.SetDormant(false);
        return copy;
    }

    /// <summary>Destroys the object and its tree at the end of the frame, or of the frame in which the delay runs out.</summary>
    public void Destroy(float delay = 0f) => Scene.Doom(this, delay);

    public void DestroyNow()
    {
        if (_isBeingDestroyed)
            return;

        _isBeingDestroyed = true;
        RefreshActivity();

        // The whole tree hears of its end before any of it reads as gone, so that components can still tidy each other.
        foreach (Component component in GetAllInChildren<Component>(includeInactive: true))
            component.AnnounceDestruction();

        MarkGone();
        Transform.Unlink();
    }

    /// <summary>Wakes several dormant trees as if they were one, so that run order holds across them.</summary>
    internal static void WakeTogether(List<SceneObject> roots)
    {
        using var affected = ComponentBatch.Rent();
        foreach (SceneObject root in roots.Where(root => root.IsAlive() && root.IsDormant))
        {
            root.SpreadDormancy(false);
            if (root.ShouldBeActiveInScene)
                root.SpreadActivity(true, affected);
        }

        affected.CatchUp(activated: true);
    }

    internal void SetDormant(bool dormant)
    {
        if (IsDormant != dormant)
        {
            SpreadDormancy(dormant);
            Scene.RefreshRoot(this);
        }

        RefreshActivity();
    }

    private void SpreadDormancy(bool dormant)
    {
        IsDormant = dormant;
        foreach (Transform child in Transform.ChildSpan)
            child.SceneObject.SpreadDormancy(dormant);
    }

    private void RefreshActivity()
    {
        bool active = ShouldBeActiveInScene;
        if (active == IsActiveInScene)
            return;

        using var affected = ComponentBatch.Rent();
        SpreadActivity(active, affected);
        affected.CatchUp(active);
    }

    private void SpreadActivity(bool active, ComponentBatch affected)
    {
        IsActiveInScene = active;
        if (!active)
            Deactivations++;

        affected.Add(_components);
        foreach (Transform child in Transform.ChildSpan)
        {
            if (child.SceneObject.ShouldBeActiveInScene != child.SceneObject.IsActiveInScene)
                child.SceneObject.SpreadActivity(active, affected);
        }
    }

    private void MarkGone()
    {
        _isBeingDestroyed = IsGone = Transform.IsGone = true;
        foreach (Component component in _components)
            component.IsGone = true;
        foreach (Transform child in Transform.ChildSpan)
            child.SceneObject.MarkGone();
    }
}
