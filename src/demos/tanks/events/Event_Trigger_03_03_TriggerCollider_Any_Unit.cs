/*
 * Fires when the side of an arriving tank fits the controller's trigger setting, without
 * consulting any list of tanks.
 */
namespace Pelloran.Ironrut;

using static Event_Controller_Unit;

/// <summary>Waits for any tank of one side, or of either.</summary>
internal sealed class Event_Trigger_03_03_TriggerCollider_Any_Unit : Event_Trigger_03_00_TriggerCollider_Base_Unit
{
    protected override void WhenArrived(Transform tankRoot)
    {
        // A root without an ID_Settings_Unit gives null, which fits none of the three pairs.
        if ((eventControllerScript.Trigger_Setting_Type, tankRoot.GetInChildren<ID_Settings_Unit>()?.Relationship)
            is (AnyHostile, ID_Settings_Unit.Hostile) or (AnyFriendly, ID_Settings_Unit.Friendly) or (AnyTank, not null))
        {
            FireFor(tankRoot, areMoreToCome: true);
        }
    }
}
