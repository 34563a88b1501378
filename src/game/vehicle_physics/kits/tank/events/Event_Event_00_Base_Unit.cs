/*
 * Holds the actions that an event can carry out, one class for each kind. Prepare_Event comes
 * first: it stores the controller that the other members read, and disarms the event if Complaint
 * names something missing. Execute_Event then runs the subclass's Act, which takes its settings
 * from the controller and, in several kinds, goes through Targets.
 */
namespace Pelloran.Ironrut;

/// <summary>What happens when the event on its object starts.</summary>
public abstract class Event_Event_00_Base_Unit : Component
{
    protected Event_Controller_Unit eventControllerScript { get; private set; } = null!;

    /// <summary>
    /// Filtered anew at each enumeration, so tanks that have died since the preparation are left
    /// out.
    /// </summary>
    protected IEnumerable<Transform> Targets => eventControllerScript.Target_Tanks.Select(tank => tank.IfAlive()).OfType<Transform>();

    /// <summary>The end of the warning about what the event lacks, or null if it has all that it needs.</summary>
    protected virtual string? Complaint => null;

    public virtual void Prepare_Event(Event_Controller_Unit controller)
    {
        // Must be set before Complaint is read, because the overrides look into the controller.
        eventControllerScript = controller;
        if (Complaint is not { } complaint)
            return;

        Log.Warning($"The event ({SceneObject.Name}) {complaint}");
        Disarm();
    }

    public virtual void Execute_Event()
    {
        Act();
        // Without a trigger the event is spent after one run and its object goes; with one, the
        // object stays.
        if (eventControllerScript.Trigger_Script is null)
            SceneObject.Destroy();
    }

    protected abstract void Act();

    /// <summary>Leaves only the object.</summary>
    protected void Disarm()
    {
        // The trigger goes too, so that it cannot start an event whose controller and action are
        // gone.
        eventControllerScript.Trigger_Script?.DestroyComponent();
        eventControllerScript.Trigger_Script = null;
        eventControllerScript.DestroyComponent();
        DestroyComponent();
    }
}

/// <summary>Puts a message on the screen.</summary>
internal sealed class Event_Event_02_Show_Message_Unit : Event_Event_00_Base_Unit
{
    protected override string? Complaint =>
        eventControllerScript.Event_Text is null ? " cannot be executed, because the 'Text' is not assigned." : null;

    protected override void Act() => eventControllerScript.Event_Text.IfAlive()?.SceneObject.GetOrAdd<UI_Text_Control_Unit>().Receive_Text(
        eventControllerScript.Event_Message, eventControllerScript.Event_Message_Color, eventControllerScript.Event_Message_Time);
}

/// <summary>Gives tanks new orders, also those that are still to be spawned.</summary>
internal sealed class Event_Event_03_Change_AI_Settings_Unit : Event_Event_00_Base_Unit
{
    protected override void Act()
    {
        foreach (Transform tank in Targets)
        {
            // A tank with AI settings takes the orders at once. One without them may still carry
            // an event controller, perhaps inactive, whose values are overwritten instead.
            if (tank.GetInChildren<AI_Settings_Unit>() is { } settings)
            {
                eventControllerScript.NewOrders.GiveTo(settings);
                settings.Changed_By_Event();
            }
            else
            {
                tank.GetInChildren<Event_Controller_Unit>(includeInactive: true)?.Overwrite_Values(eventControllerScript);
            }
        }
    }
}

/// <summary>Takes tanks off the field, or calls off their coming.</summary>
internal sealed class Event_Event_04_Remove_Tank_Unit : Event_Event_00_Base_Unit
{
    protected override void Act()
    {
        foreach (Transform tank in Targets)
        {
            // The routine is started on the keeper, not on this event, whose object may be
            // destroyed right after Act. A target with neither component is left alone.
            if (tank.GetInChildren<Respawn_Controller_Unit>() is { } keeper)
                keeper.StartRoutine(keeper.Remove_Tank(0f));
            else if (tank.GetInChildren<Event_Controller_Unit>(includeInactive: true) is not null)
                tank.SceneObject.Destroy();
        }
    }
}

/// <summary>Calls down a barrage.</summary>
internal sealed class Event_Event_05_Artillery_Fire_Unit : Event_Event_00_Base_Unit
{
    protected override string? Complaint => eventControllerScript is { Artillery_Script: not null, Artillery_Target: not null }
        ? null
        : " cannot be executed, because the 'Artillery_Script' and 'Artillery_Target' are not assigned.";

    protected override void Act()
    {
        // Both were assigned at preparation but may have died since; unless both are alive,
        // nothing is fired.
        if (eventControllerScript.Artillery_Target.IfAlive() is { } target)
            eventControllerScript.Artillery_Script.IfAlive()?.Fire(target, eventControllerScript.Artillery_Num);
    }
}

/// <summary>Blows tanks up.</summary>
internal sealed class Event_Event_06_Destroy_Tank_Unit : Event_Event_00_Base_Unit
{
    protected override void Act()
    {
        // Infinite damage spares this code from knowing how much the hull can still take.
        foreach (Transform tank in Targets)
            tank.GetInChildren<Damage_Control_Center_Unit>()?.Receive_Damage(float.PositiveInfinity, Damage_Control_Center_Unit.Hull, 0);
    }
}

/// <summary>Ends the mission with a screen.</summary>
internal sealed class Event_Event_07_Show_Result_Canvas_Unit : Event_Event_00_Base_Unit
{
    protected override string? Complaint =>
        eventControllerScript.Result_Canvas is null ? "cannot be executed, because the 'Result Canvas' is not assigned." : null;

    public override void Prepare_Event(Event_Controller_Unit controller)
    {
        base.Prepare_Event(controller);
        // Keeps the screen hidden until Act; the canvas may be null here, since the base call only
        // warns and disarms.
        controller.Result_Canvas?.IsEnabled = false;
    }

    protected override void Act()
    {
        // Pausing is barred and the cursor shown, so the result screen has the player's input to
        // itself.
        Game_Controller_Unit.Instance?.Allow_Pause = false;
        eventControllerScript.Result_Canvas?.IsEnabled = true;
        Game_Controller_Unit.Switch_Cursor(isVisible: true);
    }
}
