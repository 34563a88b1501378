/*
 * Each arrival that StrikeOff accepts is passed to FireFor, together with whether any listed tank
 * is still awaited.
 */
namespace Pelloran.Ironrut;

using static Event_Controller_Unit;

/// <summary>Waits for any of the listed tanks.</summary>
internal sealed class Event_Trigger_03_02_TriggerCollider_OR_Unit : Event_Trigger_03_00_TriggerCollider_Base_Unit
{
    protected override void WhenArrived(Transform tankRoot)
    {
        if (StrikeOff(tankRoot))
            FireFor(tankRoot, IsAnyTankAwaited);
    }
}
