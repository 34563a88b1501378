/*
 * Keeps a record of the handles made through AddHandle, each on a child object of its own, so that
 * Remove can destroy those objects and leave the gizmo's object standing. AxesOf tells a subclass
 * which axes the gizmo shows, and in which colours.
 */
namespace SceneGizmo;

/// <summary>The handles of one mode, on the gizmo's own object.</summary>
public abstract class HandleGroup : Component
{
    private static readonly (HandleAxes Flag, Vector3 Axis, Color Color)[] AllAxes =
    [
        (HandleAxes.X, Vector3.Right, new Color(1f, 0f, 0f)),
        (HandleAxes.Y, Vector3.Up, new Color(0f, 1f, 0f)),
        (HandleAxes.Z, Vector3.Forward, new Color(0f, 0f, 1f)),
    ];

    private readonly List<HandleBase> _handles = [];

    public abstract void Initialize(TransformGizmo gizmo);

    /// <summary>Destroys the handles and then the group.</summary>
    public void Remove()
    {
        _handles.ForEach(handle => handle.SceneObject.DestroyNow());
        DestroyComponentNow();
    }

    /// <summary>
    /// Yields in the order X, Y, Z: for XZ, which is 4 + 1, that is right in red and forward in
    /// blue.
    /// </summary>
    protected static IEnumerable<(Vector3 Axis, Color Color)> AxesOf(TransformGizmo gizmo) =>
        AllAxes.Where(axis => gizmo.axes.HasFlag(axis.Flag)).Select(axis => (axis.Axis, axis.Color));

    protected T AddHandle<T>() where T : HandleBase, new()
    {
        T handle = SceneObject.AddChild(typeof(T).Name).Add<T>();
        _handles.Add(handle);
        return handle;
    }
}
