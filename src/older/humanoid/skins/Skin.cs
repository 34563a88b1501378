using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Painting;

/// <summary>One mesh of a skin kit: it can be shown, hidden and wounded.</summary>
public sealed class Skin : Component, IActivatiable, IPaintable
{
    /// <summary>A skin is where paint ends up, so it signals nobody.</summary>
    public event Action<PaintData, IPaintable>? PaintSignal { add { } remove { } }

    public PaintSurface? Paintable { get; set; }

    public Visual Renderer { get; set; } = null!;

    /// <summary>Shown and hidden with the skin.</summary>
    public SceneObject? Other { get; set; }

    /// <summary>The skin of the trunk, as opposed to a limb's or a garment's.</summary>
    public bool ItsBody { get; set; }

    public PaintMaterialType PaintMaterialType { get; set; }

    /// <summary>The parts that this skin covers.</summary>
    public List<BodyPart> BodyParts { get; set; } = [];

    /// <summary>Its limbs, by the topmost part of each.</summary>
    public Dictionary<BodyPart, SkinPiece> Pieces { get; set; } = [];

    public bool IsActive => Renderer.IsEnabled;

    public void Activate()
    {
        Renderer.IsEnabled = true;
        Other.IfAlive()?.SetActive(true);
    }

    /// <summary>Also wipes the paint off.</summary>
    public void Deactivate()
    {
        Paintable.IfAlive()?.Deactivate();
        Renderer.IsEnabled = false;
        Other.IfAlive()?.SetActive(false);
    }

    public void Paint(PaintData paintData)
    {
        if (IsActive && Paintable.IsAlive())
            paintData.PaintOn(Paintable);
    }
}
