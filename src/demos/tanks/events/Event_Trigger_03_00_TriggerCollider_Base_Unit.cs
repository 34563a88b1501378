namespace Pelloran.Ironrut;

using static Event_Controller_Unit;

/// <summary>Fires when tanks arrive at a place.</summary>
public abstract class Event_Trigger_03_00_TriggerCollider_Base_Unit : Event_Trigger_00_Base_Unit, ITankTrigger
{
    protected bool IsAnyTankAwaited => Array.Exists(eventControllerScript.Trigger_Tanks, tank => tank.IsAlive());

    public override void Prepare_Trigger(Event_Controller_Unit controller)
    {
        base.Prepare_Trigger(controller);
        Array.ForEach(controller.Trigger_Collider_Scripts, place => place.IfAlive()?.Get_Trigger_Script(this));
    }

    public void Detect_Collider(Transform tankRoot)
    {
        if (IsArmed)
            WhenArrived(tankRoot);
    }

    protected abstract void WhenArrived(Transform tankRoot);

    /// <returns>Whether it was on the list.</returns>
    protected bool StrikeOff(Transform tankRoot)
    {
        Transform?[] awaited = eventControllerScript.Trigger_Tanks;
        eventControllerScript.Trigger_Tanks = [.. awaited.Where(tank => tank != tankRoot)];
        return awaited.Contains(tankRoot);
    }

    /// <summary>Starts the event, on the tank itself where that is asked for. Only then can the trigger stay for others.</summary>
    protected void FireFor(Transform tankRoot, bool areMoreToCome)
    {
        Event_Controller_Unit controller = eventControllerScript;
        bool actsOnIt = controller is { Trigger_Itself_Flag: true, Event_Type: ChangeAISettings or RemoveTank or DestroyTank };
        if (actsOnIt)
            controller.Target_Tanks = [tankRoot, .. controller.Target_Tanks.Skip(1)];

        if (actsOnIt && controller.Wait_For_All_Triggers && areMoreToCome)
            controller.Start_Event();
        else
            Fire();
    }
}
