namespace Tarnwick.Toolkit.Painting;

using System.Runtime.CompilerServices;
using Tarnwick.Engine.Rendering;

/// <summary>A run of a mesh's triangles, which lie close together, so that a search can pass over them all at once.</summary>
/// <param name="Corners">Their vertices, as the mesh lists them.</param>
/// <param name="AtRest">The box around them.</param>
/// <param name="Bones">The bones that move them; for a mesh without any, bone 0 stands for its object.</param>
internal readonly record struct MeshPatch(ArraySegment<int> Corners, Bounds AtRest, int[] Bones)
{
    private const int CornersEach = 3 * 48;

    private static readonly ConditionalWeakTable<Mesh, Cut> Cuts = [];

    public static MeshPatch[] Of(Mesh mesh)
    {
        if (!Cuts.TryGetValue(mesh, out Cut? cut) || cut.Revision != mesh.Revision)
            Cuts.AddOrUpdate(mesh, cut = new Cut(mesh.Revision, CutUp(mesh)));

        return cut.Patches;
    }

    /// <summary>A vertex is always somewhere between the places where each of its bones alone would take it.</summary>
    public Bounds Posed(ReadOnlySpan<Matrix4x4> matrices)
    {
        Bounds posed = AtRest.Transformed(matrices[Bones[0]]);
        foreach (int bone in Bones.AsSpan(1))
            posed = posed.Including(AtRest.Transformed(matrices[bone]));

        return posed;
    }

    private static MeshPatch[] CutUp(Mesh mesh)
    {
        List<MeshPatch> patches = [];
        HashSet<int> bones = [];
        foreach (ArraySegment<int> corners in mesh.Submeshes.SelectMany(Runs))
        {
            var box = new Bounds(mesh.Positions[corners[0]], Vector3.Zero);
            foreach (int vertex in corners)
            {
                box = box.Including(mesh.Positions[vertex]);
                for (int slot = 0; mesh.IsSkinned && slot < SkinWeights.Slots; slot++)
                {
                    if (mesh.Weights[vertex][slot] is (var bone, > 0f))
                        bones.Add(bone);
                }
            }

            patches.Add(new MeshPatch(corners, box, bones.Count > 0 ? [.. bones] : [0]));
            bones.Clear();
        }

        return [.. patches];
    }

    private static IEnumerable<ArraySegment<int>> Runs(int[] corners)
    {
        for (int start = 0; start < corners.Length; start += CornersEach)
            yield return new ArraySegment<int>(corners, start, Math.Min(CornersEach, corners.Length - start));
    }

    private sealed record Cut(long Revision, MeshPatch[] Patches);
}
