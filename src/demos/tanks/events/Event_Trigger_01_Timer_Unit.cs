namespace Pelloran.Ironrut;

/// <summary>Fires some time after its event was switched on.</summary>
internal sealed class Event_Trigger_01_Timer_Unit : Event_Trigger_00_Base_Unit
{
    private float triggerCurrentTime;

    public override void Check_Trigger()
    {
        triggerCurrentTime += Clock.DeltaTime;
        if (triggerCurrentTime >= eventControllerScript.Trigger_Time)
            Fire();
    }
}
