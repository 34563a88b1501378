/*
 * Removes a spawned tank through its respawn controller, or destroys the event that would spawn
 * it.
 */
namespace Pelloran.Ironrut;

/// <summary>Takes tanks off the field, or calls off their coming.</summary>
internal sealed class Event_Event_04_Remove_Tank_Unit : Event_Event_00_Base_Unit
{
    protected override void Act()
    {
        foreach (Transform tank in Targets)
        {
            // The tank's own controller runs the routine, as this event's object may be destroyed
            // once Act returns.
            if (tank.GetInChildren<Respawn_Controller_Unit>() is { } keeper)
                keeper.StartRoutine(keeper.Remove_Tank(0f));
            else if (tank.GetInChildren<Event_Controller_Unit>(includeInactive: true) is not null)
                tank.SceneObject.Destroy();
        }
    }
}
