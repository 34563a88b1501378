namespace Tarnwick.Engine;

/// <summary>A named node of the scene's tree. What it does is up to its components.</summary>
public sealed partial class SceneObject : SceneElement
{
    public const string Untagged = "Untagged";

    private static int _lastId;

    // Replaced, never changed, so that a hook may add or remove components while the array is being walked.
    private Component[] _components = [];
    private int _layer;

    static SceneObject() => Runtime.OnReset(() => _lastId = 0);

    public SceneObject(string name, Transform? parent = null)
        : this(name, parent, parent?.SceneObject.IsDormant ?? Scene.IsBuilding)
    {
        if (parent is null && IsDormant)
            Scene.NoteBuilt(this);
    }

    internal SceneObject(string name, Transform? parent, bool dormant)
    {
        Name = name;
        IsDormant = dormant;
        SceneObject = this;
        Transform = new Transform(this);
        Transform.Link(parent);
        IsActiveInScene = ShouldBeActiveInScene;
    }

    /// <summary>Unique in a run, and the same in every run that does the same. Given out on demand, so templates take none.</summary>
    public int Id => field == 0 ? field = ++_lastId : field;

    public string Name { get; set; }

    public string Tag { get; set; } = Untagged;

    public int Layer
    {
        get => _layer;
        set
        {
            ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual((uint)value, (uint)Layers.Count, nameof(Layer));
            if (_layer == value)
                return;

            _layer = value;
            foreach (Component component in _components)
                component.Notify(Hook.LayerChanged);
        }
    }

    /// <summary>The names from the root down to this object, joined by slashes.</summary>
    public string Path => Transform.Parent is { } parent ? $"{parent.SceneObject.Path}/{Name}" : Name;

    public ReadOnlySpan<Component> Components => _components;

    /// <summary>Whether the tree under this root stays when the scene changes.</summary>
    public bool OutlivesScenes { get; set; }

    /// <summary>Part of a template, or of a tree still being put together: no hook runs, and no scene search finds it.</summary>
    public bool IsDormant { get; private set; }

    /// <summary>The contact hooks that components here override, or once did.</summary>
    internal Physics.ContactHooks ContactHooks { get; private set; }

    /// <summary>Adds a child on this object's layer, at its origin unless placed.</summary>
    public SceneObject AddChild(string name, Vector3 localPosition = default, Quaternion? localRotation = null)
    {
        var child = new SceneObject(name, Transform) { Layer = Layer };
        child.Transform.SetLocalPose(localPosition, localRotation ?? Quaternion.Identity);
        return child;
    }

    public T Add<T>() where T : Component, new() => Add(new T());

    /// <summary>Adds a component. On an active object its created and enabled hooks run before this returns.</summary>
    public T Add<T>(T component) where T : Component
    {
        Attach(component);
        component.CatchUp();
        return component;
    }

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>Changes a component's place among this object's, and so what searches find first.</summary>
    public void MoveComponent(Component component, int index)
    {
        List<Component> order = [.. _components];
        if (order.Remove(component))
            order.Insert(index, component);
        _components = [.. order];
    }

    public void SetLayerOfTree(int layer)
    {
        Layer = layer;
        foreach (Transform child in Transform.ChildSpan)
            child.SceneObject.SetLayerOfTree(layer);
    }

    /// <summary>Calls the method of that name, whatever its visibility, on every component here that has one.</summary>
    public void Send(string message, object? argument = null)
    {
        if (!IsActiveInScene)
            return;

        foreach (Component component in _components)
            component.Receive(message, argument);
    }

    /// <summary>Sends a message to this object and all below it.</summary>
    public void SendDown(string message, object? argument = null)
    {
        Send(message, argument);
        foreach (Transform child in Transform.ChildSpan.ToArray())
            child.SceneObject.SendDown(message, argument);
    }

    /// <summary>Sends a message to this object and all above it.</summary>
    public void SendUp(string message, object? argument = null)
    {
        Send(message, argument);
        Transform.Parent?.SceneObject.SendUp(message, argument);
    }

    internal void Attach(Component component)
    {
        if (IsGone)
            throw new InvalidOperationException($"Cannot add {component.GetType().Name} to \"{Name}\", which is destroyed.");
        if (component.SceneObject is not null)
            throw new InvalidOperationException($"{component} already belongs to an object.");

        component.SceneObject = this;
        component.Transform = Transform;
        _components = [.. _components, component];
        ContactHooks |= component.ContactHooks;
    }

    internal void Detach(Component component) => _components = Array.FindAll(_components, other => other != component);
}
