namespace Tarnwick.Engine.UI;

/// <summary>
/// A one-colour drawing on a 24 by 24 grid (y down), rasterised afresh for each size it is shown at.
/// Paths are written with these commands: <c>M</c> and <c>L</c> (any number of points), <c>H x</c>, <c>V y</c>, <c>Q</c> and <c>C</c>
/// (curves), <c>Z</c> (close), <c>O x y r</c> (circle), <c>R x y w h r</c> (rounded box), <c>A x y r from to</c> (arc, in degrees
/// clockwise from the right) and <c>J</c> (the same arc, joined to the line before it).
/// </summary>
/// <param name="lines">Drawn with a round pen.</param>
/// <param name="solids">Filled.</param>
/// <param name="penWidth">In grid units.</param>
public sealed class VectorIcon(string lines, string solids = "", float penWidth = 2f) : Sprite
{
    private const float GridSize = 24f;

    internal CoverageMask Rasterise(int pixels)
    {
        var mask = new CoverageMask(pixels, pixels);
        float scale = pixels / GridSize;
        mask.Fill(PathNotation.Parse(solids), Matrix3x2.CreateScale(scale));
        mask.Stroke(PathNotation.Parse(lines), Matrix3x2.CreateScale(scale), penWidth * scale);
        return mask;
    }
}
