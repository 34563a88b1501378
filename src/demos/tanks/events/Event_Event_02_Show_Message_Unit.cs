/*
 * Hands the text, colour and time to the label's text control, which is added if missing.
 */
namespace Pelloran.Ironrut;

/// <summary>Puts a message on the screen.</summary>
internal sealed class Event_Event_02_Show_Message_Unit : Event_Event_00_Base_Unit
{
    protected override string? Complaint =>
        eventControllerScript.Event_Text is null ? " cannot be executed, because the 'Text' is not assigned." : null;

    /// <summary>
    /// The label was there at preparation but may have been destroyed since; then nothing is shown.
    /// </summary>
    protected override void Act() => eventControllerScript.Event_Text.IfAlive()?.SceneObject.GetOrAdd<UI_Text_Control_Unit>().Receive_Text(
        eventControllerScript.Event_Message, eventControllerScript.Event_Message_Color, eventControllerScript.Event_Message_Time);
}
