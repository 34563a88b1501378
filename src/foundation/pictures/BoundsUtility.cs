/*
 * Measures objects in two ways and can draw the result. The CalculatePrecise methods move every
 * mesh vertex into the world and box the points, while the renderer methods join the ready-made
 * WorldBounds of the visuals that count. Both ways end in Union. The projected size first turns
 * the boxes into the camera's axes, then reads width and height off their union. CreateDebug and
 * CreateDebugMesh build see-through objects for looking at a box or a mesh.
 */
using Tarnwick.Engine.Rendering;

/// <summary>Measures how big an object looks.</summary>
public static class BoundsUtility
{
    public const string DebugMaterialPath = "StaticData/Debug/TransparentUnlitMaterial";

    private static readonly Color DebugColor = new(0.8f, 0.8f, 0f, 0.4f);

    /// <summary>The box around the vertices of all active meshes, without their scale.</summary>
    public static Bounds CalculatePrecise(SceneObject target) =>
        Union(target.GetAllInChildren<SkinnedVisual>().Select(CalculatePrecise)
            .Concat(target.GetAllInChildren<MeshVisual>().Select(CalculatePrecise)));

    public static Bounds CalculatePrecise(SkinnedVisual visual) =>
        GetMeshBoundsWithAppliedPositionAndRotation(visual.Snapshot(), visual.Transform);

    /// <summary>
    /// A visual without a mesh gives the default box.
    /// </summary>
    public static Bounds CalculatePrecise(MeshVisual visual) =>
        visual.Mesh is { } mesh ? GetMeshBoundsWithAppliedPositionAndRotation(mesh, visual.Transform) : default;

    public static Bounds GetMeshBounds(Mesh mesh) => Bounds.Around(mesh.Positions);

    public static Bounds GetMeshBoundsWithAppliedTransform(Mesh mesh, Transform transform) =>
        GetMeshBoundsWithModifierApplied(mesh, transform.PointToWorld);

    public static Bounds GetMeshBoundsWithAppliedPositionAndRotation(Mesh mesh, Transform transform) =>
        GetMeshBoundsWithModifierApplied(mesh, transform.TransformPointUnscaled);

    /// <summary>
    /// Vertices are moved before the box is taken, which keeps it tight: a ball 1 across still
    /// measures 1 after a turn of 45 degrees, where the box of a turned box would measure about
    /// 1.41.
    /// </summary>
    public static Bounds GetMeshBoundsWithModifierApplied(Mesh mesh, Func<Vector3, Vector3> modifier) =>
        Bounds.Around([.. mesh.Positions.Select(modifier)]);

    /// <summary>
    /// The life check comes first and also covers null. Visuals of other kinds than SurfaceVisual
    /// are left out of the measurement.
    /// </summary>
    public static bool CountsTowardBounds(Visual? visual) => visual.IsAlive() && visual is SurfaceVisual;

    public static Bounds CalculateWithRenderers(SceneObject target) => Union(WorldBoxes(target));

    /// <summary>The width and height of the target as a camera sees it, and how far its middle is from the look-at point.</summary>
    public static Vector2 CalculateProjectedRenderersSize(SceneObject target, Transform camera, Vector3 lookAt, out Vector2 centerOffset) =>
        CalculateProjectedSize(WorldBoxes(target), camera, lookAt, out centerOffset);

    public static Vector2 CalculateProjectedSize(IEnumerable<Bounds> boxes, Transform camera, Vector3 lookAt, out Vector2 centerOffset)
    {
        // The look-at point is moved to the origin before the turn, so the offset is counted from
        // it. The camera's position is not used, so distance does not shrink the result.
        Matrix4x4 toCamera = Matrix4x4.CreateTranslation(-lookAt) * Matrix4x4.CreateFromQuaternion(camera.Rotation.Inverted);
        Bounds seen = Union(boxes.Select(box => box.Transformed(toCamera)));
        centerOffset = seen.Center.XY;
        return seen.Size.XY;
    }

    /// <summary>
    /// Without a seed, Aggregate starts from the first box and the origin is not drawn in.
    /// DefaultIfEmpty keeps it from throwing when there are no boxes; the result is then the
    /// default box.
    /// </summary>
    public static Bounds Union(IEnumerable<Bounds> boxes) => boxes.DefaultIfEmpty().Aggregate((all, box) => all.Including(box));

    public static void RecalculateAll(SceneObject target)
    {
        foreach (SurfaceVisual visual in target.GetAllInChildren<SurfaceVisual>())
            visual.Mesh?.MarkChanged();
    }

    /// <summary>Shows a box in the scene.</summary>
    public static SceneObject CreateDebug(Bounds box, Color? color = null)
    {
        SceneObject shown = CreateDebugObject($"Bounds ({box.Size.LargestComponent:F2})", UnitCube(), color ?? DebugColor);
        // The cube has side 1 and is centred on its origin, so the box's size serves directly as
        // scale and its centre as position.
        shown.Transform.LocalScale = box.Size;
        shown.Transform.Position = box.Center;
        return shown;
    }

    /// <summary>
    /// The number in the name counts indices, three to a triangle: a cube of 12 triangles shows 36.
    /// </summary>
    public static SceneObject CreateDebugMesh(Mesh mesh) => CreateDebugObject($"Mesh ({mesh.Triangles.Length})", mesh, DebugColor);

    private static IEnumerable<Bounds> WorldBoxes(SceneObject target) =>
        target.GetAllInChildren<Visual>().Where(CountsTowardBounds).Select(visual => visual.WorldBounds);

    private static SceneObject CreateDebugObject(string name, Mesh mesh, Color color)
    {
        // Coloring a copy leaves the loaded material, which other users may share, as it was.
        Material material = Assets.ByPath.Load<Material>(DebugMaterialPath)!.Copy();
        material.Color = color;
        return new SceneObject(name).Add(new MeshVisual { Mesh = mesh, Material = material, CastsShadows = false }).SceneObject;
    }

    /// <summary>
    /// The bits of a corner's number pick its side on X, Y and Z. Corner 5 is binary 101, so it
    /// lies at (0.5, -0.5, 0.5). The triangles refer to these numbers, so the corner order must not
    /// change alone.
    /// </summary>
    private static Mesh UnitCube() => new()
    {
        Positions = [.. Enumerable.Range(0, 8).Select(corner => new Vector3(corner & 1, corner >> 1 & 1, corner >> 2) - new Vector3(0.5f))],
        Triangles = [0, 2, 1, 1, 2, 3, 4, 5, 6, 5, 7, 6, 0, 1, 4, 1, 5, 4, 2, 6, 3, 3, 6, 7, 0, 4, 2, 2, 4, 6, 1, 3, 5, 3, 7, 5],
    };
}
