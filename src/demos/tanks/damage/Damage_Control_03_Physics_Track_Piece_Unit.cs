namespace Pelloran.Ironrut;

using Tarnwick.Engine.Physics;

/// <summary>Takes the hits on a piece of a track that is a real chain. Such a track is never repaired.</summary>
public sealed class Damage_Control_03_Physics_Track_Piece_Unit : BlastReceiverUnit, IJointBreakListener
{
    private const float SecondsOnTheGround = 20f;

    public int Track_Index;

    public override bool Get_Damage(float damage, int bulletType)
    {
        bool hasBroken = PassOn(damage, Damage_Control_Center_Unit.PhysicalTrack, Track_Index);
        if (hasBroken)
            Get<Hinge>()?.DestroyComponent();

        return hasBroken;
    }

    public void WhenJointBroke(Joint joint) => PassOn(float.PositiveInfinity, Damage_Control_Center_Unit.PhysicalTrack, Track_Index);

    public void Track_Destroyed_Linkage(bool isLeft)
    {
        if (isLeft != (Track_Index == Damage_Control_Center_Unit.LeftTrack))
            return;

        Transform.SetParent(Transform.Root);
        SceneObject.Destroy(SecondsOnTheGround);
    }
}
