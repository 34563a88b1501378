/*
 * Destroys each target through its damage control, with infinite damage to the hull.
 */
namespace Pelloran.Ironrut;

/// <summary>Blows tanks up.</summary>
internal sealed class Event_Event_06_Destroy_Tank_Unit : Event_Event_00_Base_Unit
{
    protected override void Act()
    {
        // A target whose tank is not spawned yet is passed over.
        foreach (Transform tank in Targets)
            tank.GetInChildren<Damage_Control_Center_Unit>()?.Receive_Damage(float.PositiveInfinity, Damage_Control_Center_Unit.Hull, 0);
    }
}
