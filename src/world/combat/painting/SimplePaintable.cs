using Tarnwick.Toolkit.Painting;

/// <summary>The surface of a prop, which paints itself and so has nothing to signal.</summary>
public sealed class SimplePaintable : Component, IPaintable
{
    [Authored] internal PaintMaterialType _materialType;

    public event Action<PaintData, IPaintable>? PaintSignal { add { } remove { } }

    [field: Authored]
    public PaintSurface? Paintable { get => field ?? Get<PaintSurface>(); set; }

    public void Paint(PaintData paintData)
    {
        if (paintData.PaintMaterialType == _materialType && Paintable is { } surface)
            paintData.PaintOn(surface);
    }
}
