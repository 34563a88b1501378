using Tarnwick.Toolkit.Painting;

/// <summary>Marks the skin and the clothes where the point went in.</summary>
public sealed class PaintDecal : PierceReactor
{
    [Authored] internal PaintBrush[] _bloodDecals = [];
    [Authored] internal PaintBrush[] _clothDecals = [];

    public override string Name => "PAINT DECAL";

    public override void ReactOnPierce(PierceData pierceData) => pierceData.PiercedCollider.IfAlive()?.GetInParents<DeformableSystem>()
        ?.Paint(_bloodDecals, _clothDecals, pierceData.PiercePoint, Quaternion.Looking(pierceData.PierceDirection));
}
