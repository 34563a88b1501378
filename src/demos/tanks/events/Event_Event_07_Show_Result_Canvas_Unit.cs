/*
 * Keeps the result canvas hidden until the event starts, then shows it, with pausing turned off
 * and the cursor visible.
 */
namespace Pelloran.Ironrut;

/// <summary>Ends the mission with a screen.</summary>
internal sealed class Event_Event_07_Show_Result_Canvas_Unit : Event_Event_00_Base_Unit
{
    protected override string? Complaint =>
        eventControllerScript.Result_Canvas is null ? "cannot be executed, because the 'Result Canvas' is not assigned." : null;

    public override void Prepare_Event(Event_Controller_Unit controller)
    {
        // The base may disarm the event for want of a canvas, so the next line allows for null.
        base.Prepare_Event(controller);
        controller.Result_Canvas?.IsEnabled = false;
    }

    protected override void Act()
    {
        Game_Controller_Unit.Instance?.Allow_Pause = false;
        eventControllerScript.Result_Canvas?.IsEnabled = true;
        Game_Controller_Unit.Switch_Cursor(isVisible: true);
    }
}
