/*
 * Passes the target and the number of shells to the artillery script.
 */
namespace Pelloran.Ironrut;

/// <summary>Calls down a barrage.</summary>
internal sealed class Event_Event_05_Artillery_Fire_Unit : Event_Event_00_Base_Unit
{
    /// <summary>
    /// One missing reference is enough to disarm the event.
    /// </summary>
    protected override string? Complaint => eventControllerScript is { Artillery_Script: not null, Artillery_Target: not null }
        ? null
        : " cannot be executed, because the 'Artillery_Script' and 'Artillery_Target' are not assigned.";

    protected override void Act()
    {
        // Either may have been destroyed since preparation; then nothing is fired.
        if (eventControllerScript.Artillery_Target.IfAlive() is { } target)
            eventControllerScript.Artillery_Script.IfAlive()?.Fire(target, eventControllerScript.Artillery_Num);
    }
}
