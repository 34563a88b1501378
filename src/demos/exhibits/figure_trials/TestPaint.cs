using Tarnwick.Toolkit.Painting;

/// <summary>Paints a surface once with each of its brushes, from where it is.</summary>
public sealed class TestPaint : Component
{
    [Authored] internal PaintSurface _paintableTexture = null!;
    [Authored] internal PaintBrush[] _decals = [];

    public void Paint() => Array.ForEach(_decals, brush => brush.Paint(_paintableTexture, Transform.Position, Transform.Rotation));
}
