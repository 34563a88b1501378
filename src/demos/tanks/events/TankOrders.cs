namespace Pelloran.Ironrut;

/// <summary>Those settings of an AI that a mission can change while it runs.</summary>
internal sealed record TankOrders(
    Transform? WayPoints, int PatrolType, Transform? Leader, bool HoldsFire, bool BreaksThrough,
    float Sight, float Approach, float FireRange, float Patience, float FaceOffset, float BlindAngle)
{
    public void GiveTo(AI_Settings_Unit ai) =>
        (ai.WayPoint_Pack, ai.Patrol_Type, ai.Follow_Target, ai.No_Attack, ai.Breakthrough,
            ai.Visibility_Radius, ai.Approach_Distance, ai.OpenFire_Distance, ai.Lost_Count, ai.Face_Offest_Angle, ai.Dead_Angle) = this;
}
