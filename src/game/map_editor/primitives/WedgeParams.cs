/*
 * Makes a ramp's mesh from its width, height and depth.
 */
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Primitives;

/// <summary>A ramp.</summary>
public sealed class WedgeParams : PrimitiveParams
{
    [Slider(0.1f, 10f, 1f, "Width")] public float Width = 1f;
    [Slider(0.1f, 10f, 1f, "Height")] public float Height = 1f;
    [Slider(0.1f, 10f, 1f, "Depth")] public float Depth = 1f;

    /// <summary>
    /// LoadParams looks the kind up by this key and returns null for one it does not know.
    /// </summary>
    public WedgeParams() => Type = "wedge";

    public override bool ConvexColliderIsEnabled => true;

    internal override Mesh Generate() => PrimitiveMeshes.Wedge(Width, Height, Depth);
}
