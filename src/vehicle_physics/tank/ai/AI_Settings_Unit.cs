namespace Pelloran.Ironrut;

using Tarnwick.Engine.UI;

/// <summary>On the top object of a tank that drives itself: where it goes, and how it fights.</summary>
public sealed class AI_Settings_Unit : Component
{
    public const int InOrder = 0;
    public const int AtRandom = 1;

    /// <summary>Its children are the waypoints.</summary>
    public Transform? WayPoint_Pack;

    public int Patrol_Type = InOrder;

    /// <summary>A tank to follow in place of the waypoints.</summary>
    public Transform? Follow_Target;

    public bool No_Attack;

    /// <summary>It keeps to its way while it attacks.</summary>
    public bool Breakthrough;

    /// <summary>A tank whose target it takes over.</summary>
    public Transform? Commander;

    public float Visibility_Radius = 512f;

    /// <summary>How near it goes to its target. With infinity, it holds its place and only turns.</summary>
    public float Approach_Distance = 256f;

    public float OpenFire_Distance = 512f;

    /// <summary>Seconds for which a target may stay unseen.</summary>
    public float Lost_Count = 20f;

    /// <summary>Degrees by which it angles its armour when it stands to fight.</summary>
    public float Face_Offest_Angle;

    /// <summary>Degrees, either side of straight behind, in which it sees nothing while on patrol.</summary>
    public float Dead_Angle = 30f;

    public float Patrol_Speed_Rate = 1f;
    public float Combat_Speed_Rate = 1f;
    public Label? AI_State_Text;
    public string Tank_Name = "";

    public void Changed_By_Event() => GetInChildren<AI_Unit>()?.Reset_Settings();
}
