namespace Tarnwick.Engine.Rendering;

/// <summary>Something that cameras draw. Disabling it hides it.</summary>
public abstract class Visual : Component
{
    private static readonly List<Visual> Running = [];

    private int _runningIndex = -1;
    private List<Material>? _ownMaterials;

    static Visual() => Runtime.OnReset(Running.Clear);

    /// <summary>One slot for each submesh. Each further slot draws the whole mesh again, on top.</summary>
    public Material?[] Materials { get; set; } = [];

    /// <summary>The first slot.</summary>
    public Material? Material
    {
        get => Materials.Length > 0 ? Materials[0] : null;
        set => SetMaterial(0, value);
    }

    /// <summary>Multiplies the colour of every slot. Unlike a material of its own, it keeps equal meshes in one draw call.</summary>
    public Color Tint { get; set; } = Color.White;

    /// <summary>No camera sees it, but any shadow that it casts stays.</summary>
    public bool IsShadowOnly { get; set; }

    public abstract Bounds WorldBounds { get; }

    /// <summary>Whether it is inside the view of any camera on screen. It holds without a window too.</summary>
    public bool IsVisible => IsRunning && Camera.AnySees(WorldBounds, SceneObject.Layer);

    internal static List<Visual> All => Running;

    public void SetMaterial(int slot, Material? material)
    {
        // A new array, since the old one may have been handed to other visuals too.
        var slots = new Material?[Math.Max(Materials.Length, slot + 1)];
        Materials.CopyTo(slots, 0);
        slots[slot] = material;
        Materials = slots;
    }

    /// <summary>The material of a slot, copied on first use so that changing it touches this visual only.</summary>
    public Material OwnMaterial(int slot = 0)
    {
        Material material = MaterialAt(slot);
        _ownMaterials ??= [];
        if (_ownMaterials.Contains(material))
            return material;

        material = material.Copy();
        SetMaterial(slot, material);
        _ownMaterials.RemoveAll(own => !Materials.Contains(own));
        _ownMaterials.Add(material);
        return material;
    }

    internal Material MaterialAt(int slot) => (slot < Materials.Length ? Materials[slot] : null) ?? FallbackMaterial;

    internal abstract void AddTo(DrawList list, in Bounds bounds);

    private protected virtual Material FallbackMaterial => Material.Default;

    protected override void WhenEnabled()
    {
        _runningIndex = Running.Count;
        Running.Add(this);
    }

    protected override void WhenDisabled()
    {
        Visual last = Running[^1];
        Running[_runningIndex] = last;
        last._runningIndex = _runningIndex;
        Running.RemoveAt(Running.Count - 1);
    }
}
