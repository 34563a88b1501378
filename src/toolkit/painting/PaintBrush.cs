namespace Tarnwick.Toolkit.Painting;

using Tarnwick.Engine.Rendering;

/// <summary>One kind of mark: a bruise, a bullet hole, a cut. It keeps no state, so all weapons may share one.</summary>
/// <param name="color">Its alpha is the mark's opacity.</param>
/// <param name="radius">In world metres.</param>
/// <param name="shape">How its edge looks.</param>
public sealed class PaintBrush(Color color, float radius, PaintShape shape = PaintShape.Splat) : Asset
{
    public Color Color { get; } = color;

    public float Radius { get; } = radius;

    public PaintShape Shape { get; } = shape;

    /// <summary>Each mark's radius differs by up to this share.</summary>
    public float Variation { get; init; } = 0.2f;

    /// <summary>Draws the mark out to this length along the stroke's up axis, as a blade does.</summary>
    public float Length { get; init; }

    /// <summary>
    /// Paints where the surface, as it is posed now, comes closest to a line through the point along the rotation's forward axis.
    /// Returns false, and paints nothing, if it does not come close.
    /// </summary>
    public bool Paint(PaintSurface surface, Vector3 point, Quaternion rotation, float pressure = 1f)
    {
        if (surface.Visual is not { } visual || SurfaceProbe.Find(visual, point, rotation * Vector3.Forward, Radius) is not { } spot)
            return false;

        float radius = Radius * (1f + Chance.Range(-Variation, Variation)) / spot.Scale;
        var stroke = Vector3.TransformNormal(rotation * Vector3.Up * Length, spot.WorldToRest);
        surface.Add(new PaintMark(spot.RestPoint - stroke / 2, radius, Color.WithAlpha(Color.A * Maths.Clamp01(pressure)), Shape, stroke));
        return true;
    }
}
