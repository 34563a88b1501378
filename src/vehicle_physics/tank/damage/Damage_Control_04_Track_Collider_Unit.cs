namespace Pelloran.Ironrut;

using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

/// <summary>Takes the hits on a stretch of a drawn track, which breaks at the linked piece.</summary>
public sealed class Damage_Control_04_Track_Collider_Unit : BlastReceiverUnit
{
    public int Track_Index;
    public Static_Track_Piece_Unit? Linked_Piece_Script;

    public override bool Get_Damage(float damage, int bulletType)
    {
        bool hasBroken = PassOn(damage, Damage_Control_Center_Unit.VisualTrack, Track_Index);
        if (hasBroken)
            Linked_Piece_Script?.Start_Breaking(DamageControlCenter!.Track_Repairing_Time);

        return hasBroken;
    }

    public void Track_Destroyed_Linkage(bool isLeft) => SetSolid(isLeft, false);

    public void Track_Repaired_Linkage(bool isLeft) => SetSolid(isLeft, true);

    // Out of the track's holder, which is hidden at a distance.
    protected override void WhenCreated() => Transform.SetParent(Transform.Parent?.Parent);

    protected override void WhenStarted()
    {
        base.WhenStarted();
        SceneObject.Layer = LayerUtility.TankArmorColliderLayer;
        Get<MeshVisual>()?.IsEnabled = false;
    }

    private void SetSolid(bool isLeft, bool isSolid)
    {
        if (isLeft == (Track_Index == Damage_Control_Center_Unit.LeftTrack))
            Get<Collider>()?.IsEnabled = isSolid;
    }
}
