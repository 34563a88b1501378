namespace Pelloran.Ironrut;

/// <summary>Decides when the event on its object starts.</summary>
public abstract class Event_Trigger_00_Base_Unit : Component
{
    protected Event_Controller_Unit eventControllerScript { get; private set; } = null!;

    /// <summary>Neither used up nor taken away with its event.</summary>
    protected bool IsArmed => eventControllerScript.IsAlive() && eventControllerScript.Trigger_Script == this;

    public virtual void Prepare_Trigger(Event_Controller_Unit controller) => eventControllerScript = controller;

    /// <summary>Called each frame.</summary>
    public virtual void Check_Trigger()
    {
    }

    protected void Fire()
    {
        if (!IsArmed)
            return;

        eventControllerScript.Trigger_Script = null;
        DestroyComponent();
        eventControllerScript.Start_Event();
    }
}
