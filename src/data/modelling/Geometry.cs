namespace Tarnwick.Data.Modelling;

/// <summary>Bare triangles, shared between shapes and never changed once made.</summary>
/// <param name="Shades">Colours per vertex, which win over the colour of the piece.</param>
internal sealed record Geometry(Vector3[] Positions, Vector3[] Normals, int[] Triangles, Color[]? Shades = null)
{
    public Bounds Bounds { get; } = Bounds.Around(Positions);

    /// <summary>Whether it fills its bounds, give or take a bevel, so that a box collider fits it.</summary>
    public bool IsBox { get; init; }
}
