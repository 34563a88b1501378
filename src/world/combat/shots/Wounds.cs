using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Painting;

/// <summary>What bullets, blades and points all leave where they strike.</summary>
internal static class Wounds
{
    public static Damage At(this DamageParameters parameters, Collider collider, Vector3 point, Vector3 normal, Transform? sender = null) =>
        new(parameters.DamageCount, sender, collider, parameters.DamageType, null, point, normal);

    /// <summary>Offers the marks for every material; the surface takes those that suit it.</summary>
    public static void PaintAll(this IPaintable surface, Dictionary<PaintMaterialType, PaintBrush[]> decals, Vector3 point, Vector3 normal)
    {
        foreach ((PaintMaterialType material, PaintBrush[] brushes) in decals)
            surface.Paint(new PaintData(material, brushes, point, -normal));
    }
}
