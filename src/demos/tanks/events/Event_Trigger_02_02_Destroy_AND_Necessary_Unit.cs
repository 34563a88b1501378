namespace Pelloran.Ironrut;

/// <summary>A given number of them.</summary>
internal sealed class Event_Trigger_02_02_Destroy_AND_Necessary_Unit : Event_Trigger_02_00_Destroy_Base_Unit
{
    protected override int Needed => eventControllerScript.Necessary_Num;
}
