namespace CodeBase.Gameplay.Entities._Base;

using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Painting;

/// <summary>One mesh of a body on which wounds are painted.</summary>
public sealed class PaintableMesh : Component
{
    [field: Authored]
    public PaintSurface? Paintable { get => field ?? Get<PaintSurface>(); set; }

    [field: Authored]
    public Visual Renderer { get => field ?? Require<Visual>(); set; }

    public PaintMaterialType PaintMaterialType { get; set; }

    public bool IsActive => Renderer.IsEnabled;

    /// <summary>Settles on the surface and the renderer of its own object, unless it was given others.</summary>
    public void Init() => (Paintable, Renderer) = (Paintable, Renderer);

    public void Activate() => Renderer.IsEnabled = true;

    /// <summary>Also wipes the paint off.</summary>
    public void Deactivate()
    {
        Paintable?.Deactivate();
        Renderer.IsEnabled = false;
    }

    /// <summary>It is for the caller to compare the material types.</summary>
    public void Paint(PaintData paintData)
    {
        if (IsActive && Paintable is { } surface)
            paintData.PaintOn(surface);
    }
}
