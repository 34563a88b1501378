namespace Kestrow;

using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

/// <summary>
/// A mesh that can be dented, with the visual and the collider that show it. Until the first dent they go on sharing the template's
/// mesh, so that whole vehicles are drawn together. The copy to dent is made in advance, as a crash has enough to do.
/// </summary>
public sealed class DamageMeshData(Transform transform, Mesh original, SurfaceVisual? visual, MeshCollider? meshCollider)
{
    /// <summary>
    /// How much of a painted vertex's colour is scraped off for each metre that it is pushed in, and the most that can be.
    /// </summary>
    private const float ScuffPerMetre = 2.2f;
    private const float MaxScuff = 0.6f;

    private static readonly Color BareMetal = new(0.3f, 0.3f, 0.31f);

    public Transform Transform { get; } = transform;

    public MeshCollider? MeshCollider { get; } = meshCollider;

    public Mesh Mesh { get; private set; } = CopyToDent(original);

    public ReadOnlySpan<Vector3> InitialVerts => original.Positions;

    public ReadOnlySpan<Vector3> Verts => Mesh.Positions;

    /// <summary>Whether it has changed since it was last shown.</summary>
    public bool Damaged { get; private set; }

    private bool IsPainted => original.Colors.Length > 0;

    /// <summary>
    /// Moves a vertex. Where the mesh keeps its paint in its vertex colours, the paint is scuffed. Otherwise the colours are a mask
    /// for the material: white where it is whole, <paramref name="mark"/> where it is not.
    /// </summary>
    public void Dent(int vertex, Vector3 position, Color mark)
    {
        Mesh.Positions[vertex] = position;
        Damaged = true;
        if (visual is null)
            return;

        float scuff = MathF.Min(Vector3.Distance(position, original.Positions[vertex]) * ScuffPerMetre, MaxScuff);
        Mesh.Colors[vertex] = Pixel.From(IsPainted ? Color.Lerp(original.Colors[vertex].ToColor(), BareMetal, scuff) : mark);
    }

    /// <summary>Hands the dents to the visual and the collider.</summary>
    public void Show(bool calculateNormals)
    {
        if (!Damaged)
            return;

        if (calculateNormals && visual is not null)
            RefreshNormals();

        Mesh.MarkChanged();
        Use(Mesh);
    }

    public void Restore()
    {
        Mesh = CopyToDent(original);
        Use(original);
    }

    private static Mesh CopyToDent(Mesh original)
    {
        Mesh mesh = original.Copy();
        if (mesh.Colors.Length == 0)
            mesh.Colors = [.. Enumerable.Repeat(Pixel.White, mesh.VertexCount)];

        return mesh;
    }

    // Panels that were not touched keep the smooth normals they were modelled with.
    private void RefreshNormals()
    {
        Mesh.ComputeNormals();
        for (int vertex = 0; vertex < original.Normals.Length; vertex++)
        {
            if (Mesh.Positions[vertex] == original.Positions[vertex])
                Mesh.Normals[vertex] = original.Normals[vertex];
        }
    }

    private void Use(Mesh mesh)
    {
        visual.IfAlive()?.Mesh = mesh;
        MeshCollider.IfAlive()?.Mesh = mesh;
        Damaged = false;
    }
}
