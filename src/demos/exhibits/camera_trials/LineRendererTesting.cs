/*
 * Copies the places of two objects into a line when Apply is called; between calls the line stays
 * as it was.
 */
using Tarnwick.Engine.Rendering;

/// <summary>Stretches a line between two objects when asked.</summary>
public sealed class LineRendererTesting : Component
{
    [Authored] internal LineVisual _lineRenderer = null!;
    [Authored] internal Transform _firstPoint = null!;
    [Authored] internal Transform _secondPoint = null!;

    /// <summary>
    /// Overwrites two points and adds none, so the line must already have them.
    /// </summary>
    public void Apply() => (_lineRenderer.Points[0], _lineRenderer.Points[1]) = (_firstPoint.Position, _secondPoint.Position);
}
