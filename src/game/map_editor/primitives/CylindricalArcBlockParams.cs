/*
 * Makes a curved wall's mesh from two radii, two angles and a height. It keeps the base's
 * non-convex collider, since a convex one would fill the hollow of the curve.
 */
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Primitives;

/// <summary>A curved wall.</summary>
public sealed class CylindricalArcBlockParams : PrimitiveParams
{
    [Slider(0.1f, 5f, 1f, "Outer radius")] public float OuterRadius = 1f;
    [Slider(0.1f, 5f, 0.5f, "Inner radius")] public float InnerRadius = 0.5f;
    [Slider(1f, 359f, 30f, "Start angle")] public float StartAngle = 30f;
    /// <summary>
    /// The defaults of 30 and 150 degrees give an arc of 120.
    /// </summary>
    [Slider(1f, 359f, 150f, "End angle")] public float EndAngle = 150f;
    [Slider(0.1f, 5f, 1f, "Height")] public float Height = 1f;

    public CylindricalArcBlockParams() => Type = "cylindricalArcBlock";

    internal override Mesh Generate() => PrimitiveMeshes.Arc(OuterRadius, InnerRadius, Height, segments: 18, StartAngle, EndAngle);
}
