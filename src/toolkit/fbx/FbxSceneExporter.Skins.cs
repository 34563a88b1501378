/*
 * Writes skinned meshes, either with a cluster for each bone or, where IsWhole refuses the skin,
 * as the snapshot that Posed prepares. AddModel makes that choice. The clusters and the bind pose
 * refer to bones through _ids, which is filled before the walk, so a bone's own Model may be
 * written later.
 */
namespace Tarnwick.Toolkit.Fbx;

using Tarnwick.Engine.Rendering;

// Meshes that bones bend.
public sealed partial class FbxSceneExporter
{
    private static readonly Matrix4x4 Mirror = Matrix4x4.CreateScale(-1f, 1f, 1f);

    private static double[] Flat(Matrix4x4 matrix)
    {
        // Flipping X on both sides negates the entries that mix X with another axis: a translation
        // of 5 along X becomes -5, while a scale along X stays.
        Matrix4x4 mirrored = Mirror * matrix * Mirror;
        // Entries go row by row, so the translation lands at indices 12 to 14.
        return [.. Enumerable.Range(0, 16).Select(i => (double)mirrored[i / 4, i % 4])];
    }

    /// <summary>The mesh as it is posed now, in its object's own space.</summary>
    private static Mesh Posed(SkinnedVisual skin)
    {
        Mesh posed = skin.Snapshot();
        // The scales on the Model nodes multiply the mesh again, so they are divided out: at a
        // scale of 2, a corner at 6 is stored at 3.
        posed.Positions = Array.ConvertAll(posed.Positions, place => place / skin.Transform.WorldScale);
        return posed;
    }

    /// <summary>
    /// A vertex may name the same bone in several slots, so shares are summed: 0.25 and 0.5 give
    /// one entry of 0.75.
    /// </summary>
    private static void AddWeights(FbxNode cluster, Mesh mesh, int bone)
    {
        (int Vertex, double Share)[] moved =
        [
            .. from vertex in Enumerable.Range(0, mesh.VertexCount)
               let weights = mesh.Weights[vertex]
               let share = Enumerable.Range(0, SkinWeights.Slots).Sum(slot => weights[slot].Bone == bone ? weights[slot].Share : 0f)
               where share > 0f
               select (vertex, (double)share),
        ];
        // The cluster of a bone that moves nothing stays, only without these two lists.
        if (moved is [])
            return;

        cluster.With("Indexes", Array.ConvertAll(moved, entry => entry.Vertex))
            .With("Weights", Array.ConvertAll(moved, entry => entry.Share));
    }

    /// <summary>A skin can be written only together with all of its bones, and the format has each of them bend it once.</summary>
    private bool IsWhole(SkinnedVisual skin) =>
        skin.Mesh is { IsSkinned: true } mesh && skin.Bones.Length == mesh.BindPoses.Length
        && Array.TrueForAll(skin.Bones, bone => bone is not null && _ids.ContainsKey(bone))
        && skin.Bones.Distinct().Count() == skin.Bones.Length;

    /// <summary>Binds the resting mesh where its object is now. The bones' nodes then carry it to the present pose.</summary>
    private FbxNode AddSkinnedGeometry(SkinnedVisual visual, Matrix4x4 meshToScene)
    {
        (Mesh mesh, string name) = (visual.Mesh!, visual.Transform.Name);
        // IsWhole must have accepted the visual, since the mesh, the bones and their ids are used
        // here unchecked. The geometry is not put in _geometries, as its skin belongs to this
        // object alone.
        FbxNode geometry = AddGeometry(mesh);
        FbxNode skin = AddObject("Deformer", name, "Skin").With("Version", 101);
        _document.Connect(skin.Id, geometry.Id);

        // The count covers each bone and the mesh's own object, and must match the calls of
        // AddToBindPose.
        FbxNode bindPose = AddObject("Pose", name, "BindPose")
            .With("Type", "BindPose").With("Version", 100).With("NbPoseNodes", visual.Bones.Length + 1);
        AddToBindPose(visual.Transform, meshToScene);

        foreach ((int number, Transform? bone) in visual.Bones.Index())
        {
            // A bind pose leads from mesh to bone, so its inverse, followed by meshToScene, places
            // the bone as it was at binding.
            Matrix4x4.Invert(mesh.BindPoses[number], out Matrix4x4 boneToMesh);
            Matrix4x4 boneToScene = boneToMesh * meshToScene;
            FbxNode cluster = _document.AddObject(new FbxNode("Deformer", NewId(), $"SubDeformer::{bone!.Name}", "Cluster"));
            AddWeights(cluster.With("Version", 100), mesh, number);
            cluster.With("Transform", Flat(mesh.BindPoses[number])).With("TransformLink", Flat(boneToScene));
            _document.Connect(cluster.Id, skin.Id);
            _document.Connect(_ids[bone], cluster.Id);
            AddToBindPose(bone, boneToScene);
        }

        return geometry;

        void AddToBindPose(Transform node, Matrix4x4 toScene) =>
            bindPose.Add(new FbxNode("PoseNode")).With("Node", _ids[node]).With("Matrix", Flat(toScene));
    }
}
