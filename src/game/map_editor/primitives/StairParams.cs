/*
 * Makes a flight of steps from its outer size and a step count.
 */
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Primitives;

/// <summary>A flight of steps. Being convex, it is walked as a ramp.</summary>
public sealed class StairParams : PrimitiveParams
{
    [Slider(0.1f, 10f, 1f, "Width")] public float Width = 1f;
    [Slider(0.1f, 10f, 1f, "Height")] public float Height = 1f;
    [Slider(0.1f, 10f, 1f, "Depth")] public float Depth = 1f;
    /// <summary>
    /// A float, because SliderField passes over other types. Loading clamps it to 1 to 20, and
    /// Generate drops any fraction, so 5.9 gives 5 steps.
    /// </summary>
    [Slider(1f, 20f, 5f, "Step count", wholeNumbers: true)] public float StepCount = 5f;

    public StairParams() => Type = "stair";

    public override bool ConvexColliderIsEnabled => true;

    internal override Mesh Generate() => PrimitiveMeshes.Stair(Width, Height, Depth, (int)StepCount);
}
