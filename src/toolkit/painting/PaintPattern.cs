namespace Tarnwick.Toolkit.Painting;

using Tarnwick.Engine.Rendering;

/// <summary>Paint prepared for one mesh, such as the wound of a lost limb: marks in its rest space, and a colour over all of it.</summary>
public sealed class PaintPattern(params PaintMark[] marks) : Asset
{
    public IReadOnlyList<PaintMark> Marks { get; } = marks;

    /// <summary>Clear leaves the surface as it is.</summary>
    public Color Wash { get; init; }
}
