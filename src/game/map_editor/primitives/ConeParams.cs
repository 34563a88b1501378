/*
 * Makes a cone's mesh from a radius and a height.
 */
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Primitives;

/// <summary>A round spike.</summary>
public sealed class ConeParams : PrimitiveParams
{
    [Slider(0.1f, 5f, 0.5f, "Radius")] public float Radius = 0.5f;
    /// <summary>
    /// Loading uses the widest range of a label, and blocks allow a height of 10, so a saved cone
    /// of height 8 stays at 8.
    /// </summary>
    [Slider(0.1f, 5f, 1f, "Height")] public float Height = 1f;

    public ConeParams() => Type = "cone";

    public override bool ConvexColliderIsEnabled => true;

    internal override Mesh Generate() => PrimitiveMeshes.Cone(Radius, Height, segments: 36, rows: 10);
}
