using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Primitives;

/// <summary>A ring that lies flat.</summary>
public sealed class TorusParams : PrimitiveParams
{
    [Slider(0.1f, 5f, 1f, "Major radius")] public float OuterRadius = 1f;
    [Slider(0.1f, 5f, 0.5f, "Minor radius")] public float InnerRadius = 0.5f;

    public TorusParams() => Type = "torus";

    internal override Mesh Generate() => PrimitiveMeshes.Torus(OuterRadius, InnerRadius, majorSegments: 36, minorSegments: 36);
}
