/*
 * Offers the whole table of decals to a single surface, and does nothing unless a body was struck.
 */
using Tarnwick.Toolkit.Painting;

/// <summary>Paints a wound on the struck body.</summary>
public class PaintDecalAfterShot : ShotReactor
{
    [Authored] internal Dictionary<PaintMaterialType, PaintBrush[]> _decalsByMaterial = [];

    public override string Name => "PAINT DECAL";

    public override void ReactOnShot(ShotData shotData)
    {
        if (shotData.ShotBody is not { } body)
            return;

        // The collider's own surface takes precedence; the body's serves limbs that have none.
        IPaintable? surface = shotData.ShotCollider!.Get<IPaintable>() ?? body.Get<IPaintable>();
        surface?.PaintAll(_decalsByMaterial, shotData.ShotPoint, shotData.ShotNormal);
    }
}
