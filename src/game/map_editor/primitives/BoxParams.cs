/*
 * Makes a block's mesh from three independent measures, which start as a unit cube.
 */
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Primitives;

/// <summary>A block.</summary>
public sealed class BoxParams : PrimitiveParams
{
    [Slider(0.1f, 10f, 1f, "Width")] public float Width = 1f;
    [Slider(0.1f, 10f, 1f, "Height")] public float Height = 1f;
    [Slider(0.1f, 10f, 1f, "Depth")] public float Depth = 1f;

    /// <summary>
    /// Saves are matched to their kind by this key, so changing it would leave saved blocks
    /// unreadable.
    /// </summary>
    public BoxParams() => Type = "box";

    public override bool ConvexColliderIsEnabled => true;

    internal override Mesh Generate() => PrimitiveMeshes.Box(Width, Height, Depth);
}
