/*
 * Fills the group with PositionAxis arrows for the axes the gizmo has enabled, then with
 * PositionPlane squares for the enabled pairs.
 */
namespace SceneGizmo;

/// <summary>An arrow for each axis, and a square for each pair of them.</summary>
public sealed class PositionHandle : HandleGroup
{
    private const float PlaneOpacity = 0.2f;

    public override void Initialize(TransformGizmo gizmo)
    {
        foreach ((Vector3 axis, Color color) in AxesOf(gizmo))
            AddHandle<PositionAxis>().Initialize(gizmo, axis, color);

        // HasFlag needs both bits, so a gizmo limited to X gets no square. The third vector passed
        // is the square's normal, which fixes the plane of the drag.
        if (gizmo.axes.HasFlag(HandleAxes.XY))
            AddHandle<PositionPlane>().Initialize(gizmo, Vector3.Right, Vector3.Up, Vector3.Back, new Color(0f, 0f, 1f, PlaneOpacity));
        if (gizmo.axes.HasFlag(HandleAxes.YZ))
            AddHandle<PositionPlane>().Initialize(gizmo, Vector3.Up, Vector3.Forward, Vector3.Right, new Color(1f, 0f, 0f, PlaneOpacity));
        if (gizmo.axes.HasFlag(HandleAxes.XZ))
            AddHandle<PositionPlane>().Initialize(gizmo, Vector3.Right, Vector3.Forward, Vector3.Up, new Color(0f, 1f, 0f, PlaneOpacity));
    }
}
