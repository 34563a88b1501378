namespace Tarnwick.Data.Modelling;

using System.Runtime.CompilerServices;
using Tarnwick.Engine.Rendering;

/// <summary>One placed and painted geometry. Moving or painting a shape only touches these, so it costs almost nothing.</summary>
internal readonly record struct Piece(Geometry Geometry, Matrix4x4 Placement, Color Color, Material Material)
{
    public Obstacle? Obstacle { get; init; }

    /// <summary>The geometry where it stands, with a colour on every vertex.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public Geometry Bake()
    {
        int count = Geometry.Positions.Length;
        var positions = new Vector3[count];
        var normals = new Vector3[count];
        Matrix4x4 normalPlacement = Matrix4x4.Invert(Placement, out Matrix4x4 inverse) ? Matrix4x4.Transpose(inverse) : Placement;
        for (int i = 0; i < count; i++)
        {
            positions[i] = Vector3.Transform(Geometry.Positions[i], Placement);
            normals[i] = Vector3.TransformNormal(Geometry.Normals[i], normalPlacement).Normalized;
        }

        // A mirror turns every triangle inside out; reading the list backwards turns them back.
        int[] triangles = Placement.GetDeterminant() < 0 ? [.. Enumerable.Reverse(Geometry.Triangles)] : Geometry.Triangles;
        return new Geometry(positions, normals, triangles, Geometry.Shades ?? AllOver(Color, count));
    }

    private static Color[] AllOver(Color color, int count)
    {
        var shades = new Color[count];
        Array.Fill(shades, color);
        return shades;
    }
}
