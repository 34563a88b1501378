using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Simplifying;

/// <summary>What <see cref="MeshOptimizer"/> is to simplify, and how far.</summary>
/// <param name="CopyMeshes">Without it the shared meshes themselves change, for everything that shows them.</param>
/// <param name="Quality">The percentage of triangles to keep.</param>
public sealed record MeshOptimizerOptimizeArgs(SceneObject Root, bool CopyMeshes = true, float Quality = 80f);

/// <summary>Takes triangles out of every mesh under an object.</summary>
public static class MeshOptimizer
{
    public const float FullQuality = 100f;

    /// <summary>Gives the number of triangles left.</summary>
    public static int Optimize(MeshOptimizerOptimizeArgs args) => Optimize(GetAllMeshesAndPrepare(args), args.Quality);

    public static ReducibleMesh[] GetAllMeshesAndPrepare(MeshOptimizerOptimizeArgs args)
    {
        ReducibleMesh[] meshes = GetAllMeshes(args.Root, args.CopyMeshes);
        Prepare(meshes);
        return meshes;
    }

    /// <summary>The rigid meshes first, then the skinned ones.</summary>
    public static ReducibleMesh[] GetAllMeshes(SceneObject root, bool copyMeshes) =>
    [
        .. root.GetAllInChildren<SurfaceVisual>().Where(visual => visual.Mesh is not null).OrderBy(visual => visual is SkinnedVisual)
            .Select(visual => new ReducibleMesh(copyMeshes ? visual.Mesh = CopyMesh(visual.Mesh!) : visual.Mesh!)),
    ];

    public static void Prepare(ReducibleMesh[] meshes) => Array.ForEach(meshes, mesh => mesh.Analyse());

    /// <summary>Gives the number of triangles left.</summary>
    public static int Optimize(ReducibleMesh[] meshes, float quality)
    {
        if (quality is < 0f or > FullQuality)
            Log.Warning($"Mesh optimizer quality should be in range [0.0; 100.0]. Quality: {quality}.");

        return meshes.Sum(mesh => mesh.Keep(Maths.Clamp01(quality / FullQuality)));
    }

    public static Mesh CopyMesh(Mesh mesh) => mesh.Copy();
}
