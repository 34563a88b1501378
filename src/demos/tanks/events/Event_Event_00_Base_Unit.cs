namespace Pelloran.Ironrut;

/// <summary>What happens when the event on its object starts.</summary>
public abstract class Event_Event_00_Base_Unit : Component
{
    protected Event_Controller_Unit eventControllerScript { get; private set; } = null!;

    protected IEnumerable<Transform> Targets => eventControllerScript.Target_Tanks.Select(tank => tank.IfAlive()).OfType<Transform>();

    /// <summary>The end of the warning about what the event lacks, or null if it has all that it needs.</summary>
    protected virtual string? Complaint => null;

    public virtual void Prepare_Event(Event_Controller_Unit controller)
    {
        eventControllerScript = controller;
        if (Complaint is not { } complaint)
            return;

        Log.Warning($"The event ({SceneObject.Name}) {complaint}");
        Disarm();
    }

    public virtual void Execute_Event()
    {
        Act();
        if (eventControllerScript.Trigger_Script is null)
            SceneObject.Destroy();
    }

    protected abstract void Act();

    /// <summary>Leaves only the object.</summary>
    protected void Disarm()
    {
        eventControllerScript.Trigger_Script?.DestroyComponent();
        eventControllerScript.Trigger_Script = null;
        eventControllerScript.DestroyComponent();
        DestroyComponent();
    }
}
