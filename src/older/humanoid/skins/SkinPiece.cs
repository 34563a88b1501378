using Tarnwick.Engine.Rendering;

/// <summary>One limb of a skin as a mesh of its own, for when it comes off.</summary>
public sealed class SkinPiece(Mesh mesh, IReadOnlyList<Material> materials) : Asset
{
    public Mesh Mesh { get; } = mesh;

    public IReadOnlyList<Material> Materials { get; } = materials;
}
