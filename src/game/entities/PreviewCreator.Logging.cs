/*
 * Writes the measurements behind a preview to the log, to explain why an object is framed as it
 * is. The renderer report uses the same Counts test as the framing code, so its marks show what
 * was measured, and the orthographic report gives the resulting camera values.
 */
using System.Text;
using Tarnwick.Engine.Rendering;

public sealed partial class PreviewCreator
{
    public static string GetHierarchyPath(Transform transform) => transform.SceneObject.Path;

    public void LogRenderersDebug(string label)
    {
        // Inactive renderers are fetched too, so that the list also shows those that are left out,
        // marked with an empty box.
        List<Visual> visuals = TargetObject.GetAllInChildren<Visual>(includeInactive: true);
        var text = new StringBuilder($"[PreviewCreator] Renderers under '{TargetObject.Name}' ({label}) — count={visuals.Count}\n");
        foreach (Visual visual in visuals)
        {
            text.Append($"  {(Counts(visual) ? "[x]" : "[ ]")} {GetHierarchyPath(visual.Transform)} ")
                .Append($"| type={visual.GetType().Name} active={visual.SceneObject.IsActiveInScene} excluded={IsExcluded(visual)} ")
                .Append($"| center={visual.WorldBounds.Center:F2} size={visual.WorldBounds.Size:F2}\n");
        }

        Bounds counted = BoundsUtility.Union(visuals.Where(Counts).Select(visual => visual.WorldBounds));
        // With nothing counted, the union has no meaningful box, so a message takes its place.
        text.Append(visuals.Exists(Counts)
            ? $"  => COUNTED combined bounds: center={counted.Center:F3} size={counted.Size:F3}"
            : "  => No renderers counted toward bounds!");
        Log.Info(text.ToString());
    }

    /// <summary>
    /// Call it once the camera has been placed and HalfHeight set, since both are read from the
    /// camera here.
    /// </summary>
    private void LogOrthographicResult(Vector2 size, Vector2 offset, Vector2 halfHeights) => Log.Info(
        $"[PreviewCreator] ORTHO result\n  TargetBounds: center={TargetBounds.Center:F3} size={TargetBounds.Size:F3}\n"
        + $"  projectedSize (H x V)={size:F3}  centerOffset={offset:F3}\n"
        + $"  horizOrthoSize={halfHeights.X:F3} vertOrthoSize={halfHeights.Y:F3} => orthographicSize={Camera.HalfHeight:F3}\n"
        + $"  cameraPos={Camera.Transform.Position:F3} cameraEuler={Camera.Transform.Angles:F3} aspect={Aspect:F3}");
}
