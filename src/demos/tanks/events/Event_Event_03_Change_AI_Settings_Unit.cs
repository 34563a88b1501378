/*
 * Passes this event's new orders to each target, by one of two ways.
 */
namespace Pelloran.Ironrut;

/// <summary>Gives tanks new orders, also those that are still to be spawned.</summary>
internal sealed class Event_Event_03_Change_AI_Settings_Unit : Event_Event_00_Base_Unit
{
    protected override void Act()
    {
        foreach (Transform tank in Targets)
        {
            // AI settings below the target mean that its tank is already there.
            if (tank.GetInChildren<AI_Settings_Unit>() is { } settings)
            {
                eventControllerScript.NewOrders.GiveTo(settings);
                settings.Changed_By_Event();
            }
            else
            {
                // Otherwise the spawning event is changed, even while it is switched off.
                tank.GetInChildren<Event_Controller_Unit>(includeInactive: true)?.Overwrite_Values(eventControllerScript);
            }
        }
    }
}
