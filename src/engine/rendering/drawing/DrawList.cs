namespace Tarnwick.Engine.Rendering;

using System.Runtime.InteropServices;

/// <summary>
/// What one viewpoint sees, as few draw calls as possible and in the order to make them: solid things from near to far, then
/// see-through ones from far to near, then those on top. It is refilled for each picture and allocates nothing once warm.
/// </summary>
public sealed class DrawList
{
    /// <summary>
    /// Finds the batch that a further instance with the same key can join. Batches that stand alone
    /// are left out.
    /// </summary>
    private readonly Dictionary<BatchKey, int> _sharedBatches = [];
    private readonly List<DrawBatch> _batches = [];
    private readonly List<(int Batch, DrawInstance Instance)> _unsorted = [];
    private readonly List<DrawInstance> _instances = [];
    private readonly List<Matrix4x4> _bones = [];
    private readonly List<DrawVertex> _quadVertices = [];
    /// <summary>
    /// Where the quads not yet claimed by EndQuads begin.
    /// </summary>
    private int _firstOpenQuadVertex;
    private bool _isForShadows;

    public Viewpoint Viewpoint { get; private set; }

    /// <summary>
    /// A view straight into the list's storage, as are the spans below: use it before the next
    /// collection refills them.
    /// </summary>
    public ReadOnlySpan<DrawBatch> Batches => CollectionsMarshal.AsSpan(_batches);

    public ReadOnlySpan<DrawInstance> Instances => CollectionsMarshal.AsSpan(_instances);

    public ReadOnlySpan<Matrix4x4> Bones => CollectionsMarshal.AsSpan(_bones);

    /// <summary>The lines, trails and particles, as plain triangles in world space.</summary>
    public ReadOnlySpan<DrawVertex> QuadVertices => CollectionsMarshal.AsSpan(_quadVertices);

    public bool HasSoftBatches => _batches.Exists(static batch => batch.Softness > 0f);

    /// <summary>
    /// Read before AddBone, this is the index the next bone will get.
    /// </summary>
    internal int BoneCount => _bones.Count;

    public void Collect(in Viewpoint viewpoint, LayerMask layers) => Collect(viewpoint, layers, shadows: null);

    /// <summary>Only solid meshes that cast shadows, batched without regard to their looks.</summary>
    public void CollectShadowCasters(in Viewpoint sun, LayerMask layers, in WantedShadows wanted) => Collect(sun, layers, wanted);

    /// <summary>Batches that cover no pixel, but need the shaders of those looks.</summary>
    public void CollectStandIns(IEnumerable<SurfaceLook> looks, bool withWounds)
    {
        Clear();
        _isForShadows = false;
        AddBone(default);
        foreach ((Material material, bool isOnMesh, bool isSkinned) in looks)
        {
            if (!isOnMesh)
            {
                AddQuad(default, default, default, default);
                EndQuads(material, Color.White, default);
                continue;
            }

            // The default matrix is all zeros, so it collapses the mesh to a point.
            var instance = new DrawInstance(default, Color.White, isSkinned ? 0 : DrawInstance.NoBones);
            AddMesh(isSkinned ? StandIns.SkinnedSpeck : StandIns.Speck, 0, material, null, instance, default);
            if (isSkinned && withWounds)
                AddMesh(StandIns.SkinnedSpeck, 0, material, StandIns.Paint, instance, default);
        }

        GroupInstances();
    }

    internal void AddBone(in Matrix4x4 restToWorld) => _bones.Add(restToWorld);

    internal void AddSurface(SurfaceVisual visual, Mesh mesh, in DrawInstance instance, Vector3 center)
    {
        int submeshes = mesh.Submeshes.Count;
        // One batch can cover the whole mesh here because no submesh needs leaving out or its own
        // material. Otherwise the slots go one by one, and AddMesh drops the see-through ones.
        if (_isForShadows && submeshes > 0 && IsSolidAndOneSided(visual, submeshes))
        {
            AddMesh(mesh, DrawBatch.WholeMesh, Material.Default, null, instance, center);
            return;
        }

        // Materials beyond the last submesh draw the whole mesh once more: with 2 submeshes and 3
        // materials, slots 0 and 1 draw their own submesh and slot 2 draws both. A mesh without
        // submeshes adds nothing.
        for (int slot = 0; submeshes > 0 && slot < Math.Max(submeshes, visual.Materials.Length); slot++)
            AddMesh(mesh, slot < submeshes ? slot : DrawBatch.WholeMesh, visual.MaterialAt(slot), visual.ShownPaint, instance, center);
    }

    internal void AddQuad(in DrawVertex a, in DrawVertex b, in DrawVertex c, in DrawVertex d) => _quadVertices.AddRange(a, b, c, a, c, d);

    /// <summary>Makes one batch of the quads added since the last.</summary>
    internal void EndQuads(Material material, Color tint, Vector3 center, float softness = 0f)
    {
        // The count is read before the batch is added, so it is the index that batch is about to
        // get. The identity matrix leaves the quads where they are, in world space.
        _unsorted.Add((_batches.Count, new DrawInstance(Matrix4x4.Identity, tint)));
        _batches.Add(new DrawBatch(material, null, 0)
        {
            InstanceCount = 1,
            FirstQuadVertex = _firstOpenQuadVertex,
            QuadVertexCount = _quadVertices.Count - _firstOpenQuadVertex,
            IsSeeThrough = IsSeeThrough(material, tint),
            Softness = softness,
            Distance = Vector3.Distance(center, Viewpoint.Position),
        });
        _firstOpenQuadVertex = _quadVertices.Count;
    }

    /// <summary>
    /// Something drawn on top counts as see-through even when opaque, which keeps it out of shadows
    /// and shared batches.
    /// </summary>
    private static bool IsSeeThrough(Material material, Color tint) =>
        material.Blending != Blending.Opaque || material.DrawsOnTop || tint.A < 1f;

    private static bool IsSolidAndOneSided(Visual visual, int submeshes)
    {
        for (int slot = 0; slot < submeshes; slot++)
        {
            if (IsSeeThrough(visual.MaterialAt(slot), visual.Tint) || visual.MaterialAt(slot).IsTwoSided)
                return false;
        }

        return true;
    }

    /// <summary>
    /// Stages go solid, decal, see-through, on top. List.Sort isn't stable, so equal distances fall
    /// back on FirstInstance, which follows the order in which batches were added and differs
    /// between them, as none is empty.
    /// </summary>
    private static int CompareDrawingOrder(DrawBatch a, DrawBatch b)
    {
        if (Stage(a) != Stage(b))
            return Stage(a) - Stage(b);

        // Decals keep to one order wherever the eye is, or two that overlap would swap places as it moves.
        int byDistance = a.Material.IsDecal ? 0 : a.IsSeeThrough ? b.Distance.CompareTo(a.Distance) : a.Distance.CompareTo(b.Distance);
        return byDistance != 0 ? byDistance : a.FirstInstance - b.FirstInstance;

        static int Stage(in DrawBatch batch) => batch.Material.DrawsOnTop ? 3 : batch.Material.IsDecal ? 1 : batch.IsSeeThrough ? 2 : 0;
    }

    private void Collect(in Viewpoint viewpoint, LayerMask layers, in WantedShadows? shadows)
    {
        Clear();
        // Both must be set before any visual adds itself: distances are measured from the
        // viewpoint, and AddMesh filters by the shadow flag.
        Viewpoint = viewpoint;
        _isForShadows = shadows.HasValue;

        var volume = new ViewVolume(viewpoint);
        foreach (Visual visual in Visual.All)
        {
            bool takesPart = _isForShadows ? visual is SurfaceVisual { CastsShadows: true } : !visual.IsShadowOnly;
            if (!takesPart || !layers.Contains(visual.SceneObject.Layer))
                continue;

            Bounds bounds = visual.WorldBounds;
            // Without shadows the call yields null, which differs from false, so the view volume
            // alone decides.
            if (volume.Touches(bounds) && shadows?.Include(bounds, viewpoint.Forward) != false)
                visual.AddTo(this, bounds);
        }

        if (!_isForShadows)
            AddLooseMeshes(layers);

        if (!_isForShadows && DrawingQuality.Current.ShadowMaps == 0)
            BlobShadow.AddAll(this, volume, layers);

        // Grouping comes first: sorting would invalidate the batch indices in _unsorted, and the
        // comparison needs FirstInstance.
        GroupInstances();
        _batches.Sort(CompareDrawingOrder);
    }

    /// <summary>
    /// Leaves _instances alone, as GroupInstances sets its length and overwrites it.
    /// </summary>
    private void Clear()
    {
        _sharedBatches.Clear();
        _batches.Clear();
        _unsorted.Clear();
        _bones.Clear();
        _quadVertices.Clear();
        _firstOpenQuadVertex = 0;
    }

    /// <summary>
    /// Submits loose meshes by layer alone, with no test against the view volume. Their origin
    /// stands in for a centre when distance is measured.
    /// </summary>
    private void AddLooseMeshes(LayerMask layers)
    {
        foreach ((Mesh mesh, Material material, Matrix4x4 toWorld, int layer) in Drawing.LooseMeshes)
        {
            for (int submesh = 0; layers.Contains(layer) && submesh < mesh.Submeshes.Count; submesh++)
                AddMesh(mesh, submesh, material, null, new DrawInstance(toWorld, Color.White), toWorld.Translation);
        }
    }

    private void AddMesh(Mesh mesh, int submesh, Material material, SurfacePaint? paint, in DrawInstance instance, Vector3 center)
    {
        bool isSeeThrough = IsSeeThrough(material, instance.Tint);
        if (_isForShadows && isSeeThrough)
            return;

        // Dropping paint and material lets casters of different looks share a batch. Two-sided
        // materials are kept, so those casters stay apart from the one-sided ones.
        if (_isForShadows)
            (material, paint) = (material.IsTwoSided ? material : Material.Default, null);

        bool isSkinned = instance.FirstBone != DrawInstance.NoBones;
        // A negative determinant means the matrix mirrors the mesh. Scale (-1, 1, 1) gives one,
        // while (-1, -1, 1) doesn't.
        var key = new BatchKey(mesh.Revision, submesh, material, paint, isSkinned, instance.ToWorld.GetDeterminant() < 0f);
        // See-through meshes get a batch each, so that each can be sorted by its own distance.
        // Decals ignore distance and can share.
        bool standsAlone = isSeeThrough && !material.IsDecal;
        if (standsAlone || !_sharedBatches.TryGetValue(key, out int index))
        {
            index = _batches.Count;
            _batches.Add(new DrawBatch(material, mesh, submesh)
            {
                Paint = paint,
                IsSkinned = isSkinned,
                IsMirrored = key.IsMirrored,
                IsSeeThrough = isSeeThrough,
                Distance = float.MaxValue,
            });

            if (!standsAlone)
                _sharedBatches.Add(key, index);
        }

        // A ref into the list's array, so nothing may be added to _batches while it is in use:
        // growth would leave it pointing at the old array.
        ref DrawBatch batch = ref CollectionsMarshal.AsSpan(_batches)[index];
        batch.InstanceCount++;
        batch.Distance = Math.Min(batch.Distance, Vector3.Distance(center, Viewpoint.Position));
        _unsorted.Add((index, instance));
    }

    // A counting sort: each batch gets its run of the array, and is counted up again as the run fills.
    private void GroupInstances()
    {
        Span<DrawBatch> batches = CollectionsMarshal.AsSpan(_batches);
        int next = 0;
        foreach (ref DrawBatch batch in batches)
        {
            batch.FirstInstance = next;
            next += batch.InstanceCount;
            batch.InstanceCount = 0;
        }

        // The new slots need no clearing, because each counted instance has one entry in _unsorted
        // to fill it. Counts of 2, 1 and 3 give starts 0, 2 and 3 and a length of 6.
        CollectionsMarshal.SetCount(_instances, next);
        foreach (ref readonly (int Batch, DrawInstance Instance) entry in CollectionsMarshal.AsSpan(_unsorted))
        {
            ref DrawBatch batch = ref batches[entry.Batch];
            _instances[batch.FirstInstance + batch.InstanceCount++] = entry.Instance;
        }
    }

    private static class StandIns
    {
        /// <summary>
        /// Its three indices name the same vertex, so the triangle has no area.
        /// </summary>
        public static Mesh Speck { get; } = new() { Positions = [default], Triangles = [0, 0, 0] };

        public static Mesh SkinnedSpeck { get; } =
            new() { Positions = [default], Triangles = [0, 0, 0], Weights = [default], BindPoses = [Matrix4x4.Identity] };

        public static SurfacePaint Paint { get; } = new();
    }

    private readonly record struct BatchKey(
        long Revision, int Submesh, Material Material, SurfacePaint? Paint, bool IsSkinned, bool IsMirrored);
}
