using Tarnwick.Toolkit.Painting;

/// <summary>What a surface is made of. It takes only paint that is meant for its own material.</summary>
public enum PaintMaterialType { Skin, Metall, Glass, Textile }

/// <summary>The marks that one hit leaves on one material, projected along a direction.</summary>
public sealed record PaintData(PaintMaterialType PaintMaterialType, IEnumerable<PaintBrush> Decals, Vector3 Point, Vector3 Direction)
{
    public void PaintOn(PaintSurface surface)
    {
        surface.Activate();
        foreach (PaintBrush decal in Decals)
            decal.Paint(surface, Point, Quaternion.Looking(Direction, Vector3.Up));
    }
}
