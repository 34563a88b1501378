namespace CodeBase.Gameplay.MapEditor;

using Tarnwick.Engine.Rendering;

/// <summary>Moves a preview's root to the middle of what is seen of it, and back, while the preview itself stays where it is.</summary>
public static class GhostPivotUtil
{
    private const float NoOffsetSquared = 1e-10f;

    private static readonly Dictionary<Transform, Vector3> AppliedLocalCenters = [];

    static GhostPivotUtil() => Runtime.OnReset(AppliedLocalCenters.Clear);

    /// <summary>Restore before forcing, or the centre is applied twice.</summary>
    public static void SetRootPivotAtGhostCenter(Transform ghostRoot, Transform ghost, bool enabled, bool forced = false)
    {
        if (!enabled)
        {
            if (AppliedLocalCenters.Remove(ghost, out Vector3 applied))
                Shift(ghostRoot, ghost, -applied);
            return;
        }

        if (!forced && AppliedLocalCenters.ContainsKey(ghost))
            return;

        Vector3 center = CalculateCombinedRendererCenterLocal(ghost);
        if (center.LengthSquared() < NoOffsetSquared)
            return;

        Shift(ghostRoot, ghost, center);
        AppliedLocalCenters[ghost] = center;
    }

    public static Vector3 CalculateCombinedRendererCenterLocal(Transform root)
    {
        Matrix4x4.Invert(root.WorldMatrix, out Matrix4x4 toLocal);
        return root.GetAllInChildren<Visual>() is { Count: > 0 } renderers
            ? BoundsUtility.Union(renderers.Select(renderer => renderer.WorldBounds.Transformed(toLocal))).Center
            : Vector3.Zero;
    }

    private static void Shift(Transform ghostRoot, Transform ghost, Vector3 offset)
    {
        ghost.LocalPosition -= offset;
        ghostRoot.Position += Vector3.TransformNormal(offset, ghost.WorldMatrix);
    }
}
