/*
 * Makes a pillar's mesh from a radius and a height.
 */
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Primitives;

/// <summary>A round pillar.</summary>
public sealed class CylinderParams : PrimitiveParams
{
    [Slider(0.1f, 5f, 0.5f, "Radius")] public float Radius = 0.5f;
    [Slider(0.1f, 5f, 1f, "Height")] public float Height = 1f;

    public CylinderParams() => Type = "cylinder";

    public override bool ConvexColliderIsEnabled => true;

    /// <summary>
    /// With 36 segments to the full turn, each side of the pillar spans 10 degrees.
    /// </summary>
    internal override Mesh Generate() => PrimitiveMeshes.Cylinder(Radius, Height, segments: 36);
}
