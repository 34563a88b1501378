using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Primitives;

/// <summary>A ring that lies flat.</summary>
public sealed class TorusParams : PrimitiveParams
{
    private const int Segments = 36;

    /// <summary>How far, in metres, a circle of the solid may lie inside the drawn one.</summary>
    private const float SolidTolerance = 0.02f;

    [Slider(0.1f, 5f, 1f, "Major radius")] public float OuterRadius = 1f;
    [Slider(0.1f, 5f, 0.5f, "Minor radius")] public float InnerRadius = 0.5f;

    public TorusParams() => Type = "torus";

    internal override Mesh Generate() => PrimitiveMeshes.Torus(OuterRadius, InnerRadius, Segments, Segments);

    // Each triangle of a concave collider costs loading time, and as drawn a torus has nine times as many as any other.
    internal override Mesh GenerateSolid() =>
        PrimitiveMeshes.Torus(OuterRadius, InnerRadius, SolidSegments(OuterRadius + InnerRadius), SolidSegments(InnerRadius));

    /// <summary>Whole quarters, so that the solid reaches exactly as far as what is drawn.</summary>
    private static int SolidSegments(float radius) =>
        Math.Min(Segments, 4 * Maths.CeilingToInt(MathF.PI / MathF.Acos(1f - SolidTolerance / radius) / 4f));
}
