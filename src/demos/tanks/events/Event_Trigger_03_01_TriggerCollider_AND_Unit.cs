namespace Pelloran.Ironrut;

using static Event_Controller_Unit;

/// <summary>Waits for all of the listed tanks, or for a given number of them.</summary>
internal sealed class Event_Trigger_03_01_TriggerCollider_AND_Unit : Event_Trigger_03_00_TriggerCollider_Base_Unit
{
    private int detectedCount;

    protected override void WhenArrived(Transform tankRoot)
    {
        if (!StrikeOff(tankRoot))
            return;

        detectedCount++;
        if (eventControllerScript.All_Trigger_Flag ? !IsAnyTankAwaited : detectedCount >= eventControllerScript.Necessary_Num)
            Fire();
    }
}
