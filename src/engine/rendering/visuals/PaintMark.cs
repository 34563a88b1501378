namespace Tarnwick.Engine.Rendering;

/// <summary>Soft fades out like a bruise, Splat has a ragged edge and droplets, Hole is a splat with a dark middle.</summary>
public enum PaintShape { Soft, Splat, Hole }

/// <summary>
/// A ball of paint in a mesh's rest space, so it follows the skin and needs no UVs. A stroke draws it out into a line that
/// ends at centre + stroke. The colour's alpha is its opacity.
/// </summary>
public readonly record struct PaintMark(
    Vector3 Center, float Radius, Color Color, PaintShape Shape = PaintShape.Splat, Vector3 Stroke = default);
