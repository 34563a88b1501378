/*
 * Computes boxes without any state of its own: one widened by a margin, one enclosing a
 * transformed rectangle.
 */
namespace Tarnwick.Engine.UI;

/// <summary>Sums on upright rectangles that drawing and hit testing share.</summary>
internal static class UiGeometry
{
    public static Rect Grow(Rect area, float margin) => Rect.Between(area.Min - new Vector2(margin), area.Max + new Vector2(margin));

    public static Rect BoundsOf(Rect area, Matrix3x2 matrix)
    {
        var centre = Vector2.Transform(area.Center, matrix);
        // Absolute values add up both sides' reach whichever way they point: 4 by 2 turned a
        // quarter gives (1, 2).
        Vector2 reach = (Vector2.Abs(new Vector2(matrix.M11, matrix.M12)) * area.Size.X
            + Vector2.Abs(new Vector2(matrix.M21, matrix.M22)) * area.Size.Y) / 2f;
        return Rect.Between(centre - reach, centre + reach);
    }
}
