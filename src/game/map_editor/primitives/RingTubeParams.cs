/*
 * Makes a pipe's mesh from two radii and a height. The collider stays non-convex, as a convex one
 * would close the hole.
 */
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Primitives;

/// <summary>An upright pipe.</summary>
public sealed class RingTubeParams : PrimitiveParams
{
    [Slider(0.1f, 5f, 1f, "Outer radius")] public float OuterRadius = 1f;
    /// <summary>
    /// The spawn panel finds both radii by field name to limit this one.
    /// </summary>
    [Slider(0.1f, 5f, 0.5f, "Inner radius")] public float InnerRadius = 0.5f;
    [Slider(0.1f, 5f, 1f, "Height")] public float Height = 1f;

    public RingTubeParams() => Type = "ringTube";

    internal override Mesh Generate() => PrimitiveMeshes.Tube(OuterRadius, InnerRadius, Height, segments: 36);
}
