/*
 * Holds the settings that a spawn event hands to its tank, and a second set, with names in New_,
 * that an event changing orders hands to others. Orders and NewOrders pack the two sets into the
 * same type, so both reach a tank's AI in the same way. If the tank is not there yet,
 * Overwrite_Values puts the new set in place of the spawning event's own orders.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.UI;

// What a spawned tank is given, and the new orders for tanks that are already there.
public sealed partial class Event_Controller_Unit
{
    /// <summary>Under this, the battle menu may replace the tank and its multipliers.</summary>
    public string Key_Name = "";

    /// <summary>
    /// A spawn event without it logs a warning and is taken apart when it is prepared.
    /// </summary>
    public SceneObject? Prefab_Object;
    public int Tank_ID = ID_Manager_Unit.DefaultID;
    public int Relationship = ID_Settings_Unit.Friendly;
    /// <summary>
    /// A destruction trigger counts a wreck as gone for good only when the tank's respawn
    /// controller has less than one left.
    /// </summary>
    public int Respawn_Times;
    public float Auto_Respawn_Interval = 10f;
    public bool Remove_After_Death;
    /// <summary>
    /// Handed over only if Remove_After_Death is set; otherwise the tank keeps its prefab's value.
    /// </summary>
    public float Remove_Interval = float.PositiveInfinity;
    public Transform? Respawn_Point_Pack;
    public Transform? Respawn_Target;
    public float Attack_Multiplier = 1f;
    public float Defence_Multiplier = 1f;

    public Transform? WayPoint_Pack;
    public int Patrol_Type = AI_Settings_Unit.AtRandom;
    public Transform? Follow_Target;
    public bool No_Attack;
    public bool Breakthrough;
    /// <summary>
    /// This, the two speed rates, the state label and the name are given only at spawning. They are
    /// no part of TankOrders, so new orders leave them alone.
    /// </summary>
    public Transform? Commander;
    public float Visibility_Radius = 512f;
    public float Approach_Distance = 256f;
    public float OpenFire_Distance = 512f;
    public float Lost_Count = 20f;
    public float Face_Offest_Angle;
    public float Dead_Angle = 30f;
    public float Patrol_Speed_Rate = 1f;
    public float Combat_Speed_Rate = 1f;
    public Label? AI_State_Text;
    public string Tank_Name = "";

    public Transform? New_WayPoint_Pack;
    public int New_Patrol_Type = AI_Settings_Unit.AtRandom;
    public Transform? New_Follow_Target;
    public bool New_No_Attack;
    public bool New_Breakthrough;
    public float New_Visibility_Radius = 512f;
    public float New_Approach_Distance = 256f;
    public float New_OpenFire_Distance = 512f;
    public float New_Lost_Count = 20f;
    public float New_Face_Offest_Angle;
    public float New_Dead_Angle = 30f;

    /// <summary>
    /// The values go by position, in the same order as in Orders and Overwrite_Values. Several
    /// neighbours are all floats, so a swap would compile and mix up distances unnoticed.
    /// </summary>
    internal TankOrders NewOrders => new(New_WayPoint_Pack, New_Patrol_Type, New_Follow_Target, New_No_Attack, New_Breakthrough,
        New_Visibility_Radius, New_Approach_Distance, New_OpenFire_Distance, New_Lost_Count, New_Face_Offest_Angle, New_Dead_Angle);

    internal TankOrders Orders => new(WayPoint_Pack, Patrol_Type, Follow_Target, No_Attack, Breakthrough,
        Visibility_Radius, Approach_Distance, OpenFire_Distance, Lost_Count, Face_Offest_Angle, Dead_Angle);

    /// <summary>Takes another event's new orders, for a tank that is still to be spawned.</summary>
    public void Overwrite_Values(Event_Controller_Unit other) =>
        (WayPoint_Pack, Patrol_Type, Follow_Target, No_Attack, Breakthrough,
            Visibility_Radius, Approach_Distance, OpenFire_Distance, Lost_Count, Face_Offest_Angle, Dead_Angle) = other.NewOrders;
}
