/*
 * Hands the whole table of brushes to the collider's IPaintable with the point and normal, and
 * does nothing if either is missing.
 */
namespace Game.WeaponSystem;

using Tarnwick.Toolkit.Painting;

/// <summary>Paints a wound on the struck collider's object.</summary>
public sealed class PaintDecal : HitReactor
{
    [Authored] internal Dictionary<PaintMaterialType, PaintBrush[]> _decalsByMaterial = [];

    public override string Name => "PAINT DECAL";

    public override void ReactOnHit(HitData hitData) =>
        hitData.Collider.IfAlive()?.Get<IPaintable>()?.PaintAll(_decalsByMaterial, hitData.Point, hitData.Normal);
}
