namespace SceneGizmo;

using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

/// <summary>One draggable handle, on an object of its own below its gizmo.</summary>
public abstract class HandleBase : Component
{
    /// <summary>The pointer finds handles, and nothing in the world bumps into them.</summary>
    internal const int HandleLayer = Layers.Intangible;

    /// <summary>The length of an axis, and the radius of a ring.</summary>
    protected const float Size = 2f;

    protected const float LineRadius = 0.02f;
    protected const float GripRadius = 0.1f;
    protected const int Sides = 8;

    internal static readonly Color Highlight = new(1f, 0.92156863f, 0.015686275f);

    /// <summary>By what share a scale handle has stretched its target.</summary>
    public float delta;

    private Color _defaultColor;
    private Material _material = null!;

    public event Action? InteractionStart;

    public event Action? InteractionEnd;

    /// <summary>Raised with <see cref="delta"/>.</summary>
    public event Action<float>? InteractionUpdate;

    public bool IsInteracting { get; private set; }

    internal TransformGizmo Gizmo { get; private set; } = null!;

    protected Transform Target => Gizmo.target;

    /// <summary>Where the drag began.</summary>
    protected Vector3 HitPoint { get; private set; }

    public static Vector3 GetVectorFromAxes(HandleAxes axes) => axes is > 0 and < HandleAxes.XYZ
        ? new Vector3(axes.HasFlag(HandleAxes.X) ? 1f : 0f, axes.HasFlag(HandleAxes.Y) ? 1f : 0f, axes.HasFlag(HandleAxes.Z) ? 1f : 0f)
        : Vector3.One;

    public void SetDefaultColor() => SetColor(_defaultColor);

    public void SetColor(Color color) => _material.Color = color;

    public virtual bool CanInteract(Vector3 hitPoint) => true;

    public virtual void StartInteraction(Vector3 hitPoint)
    {
        HitPoint = hitPoint;
        InteractionStart?.Invoke();
        IsInteracting = true;
    }

    public virtual void Interact(Vector3 previousPosition) => InteractionUpdate?.Invoke(delta);

    public virtual void EndInteraction()
    {
        IsInteracting = false;
        InteractionEnd?.Invoke();
        delta = 0f;
        SetDefaultColor();
    }

    protected static Material MakeMaterial(Color color) =>
        new() { Color = color, IsLit = false, Blending = Blending.Transparent, DrawsOnTop = true };

    /// <summary>The point of a line that is nearest to the pointer.</summary>
    protected static Vector3 PointerOn(Ray line) => line.PointAt(HandleMathUtils.ClosestPointOnRay(line, TransformGizmo.PointerRay));

    protected void Attach(TransformGizmo gizmo, Color color) => (Gizmo, _defaultColor, _material) = (gizmo, color, MakeMaterial(color));

    /// <summary>
    /// Adds a piece that was built along +Y, turned to lie along the axis. It is gripped by its own mesh unless given another.
    /// </summary>
    protected SceneObject AddPart(Mesh mesh, Vector3 axis, Vector3 position, Mesh? grip = null, bool isConvex = true)
    {
        SceneObject part = SceneObject.AddChild("Part", position, Quaternion.FromTo(Vector3.Up, axis));
        part.Layer = HandleLayer;
        part.Add(new MeshVisual { Mesh = mesh, Material = _material, CastsShadows = false });
        part.Add(new MeshCollider { Mesh = grip ?? mesh, IsConvex = isConvex });
        return part;
    }

    protected SceneObject AddLine(Vector3 axis) => AddPart(
        MeshUtils.CreateCone(Size, LineRadius, LineRadius, Sides), axis, Vector3.Zero,
        grip: MeshUtils.CreateCone(Size, GripRadius, LineRadius, Sides));

    protected SceneObject AddCube(float side, Vector3 axis, Vector3 position) =>
        AddPart(MeshUtils.CreateBox(side, side, side), axis, position);
}
