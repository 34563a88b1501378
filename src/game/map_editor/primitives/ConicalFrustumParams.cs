/*
 * Makes a cut cone's mesh from a radius for each end and a height.
 */
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Primitives;

/// <summary>A cone without its tip.</summary>
public sealed class ConicalFrustumParams : PrimitiveParams
{
    [Slider(0.1f, 5f, 0.5f, "Bottom radius")] public float BottomRadius = 0.5f;
    /// <summary>
    /// Equal to the bottom radius by default, so the shape starts as a plain cylinder and tapers
    /// once either radius is changed.
    /// </summary>
    [Slider(0.1f, 5f, 0.5f, "Top radius")] public float TopRadius = 0.5f;
    [Slider(0.1f, 5f, 1f, "Height")] public float Height = 1f;

    public ConicalFrustumParams() => Type = "conicalFrustum";

    public override bool ConvexColliderIsEnabled => true;

    internal override Mesh Generate() => PrimitiveMeshes.Frustum(BottomRadius, TopRadius, Height, segments: 36, rows: 10);
}
