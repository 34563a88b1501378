namespace Pelloran.Ironrut;

/// <summary>Any one of them.</summary>
internal sealed class Event_Trigger_02_03_Destroy_OR_Unit : Event_Trigger_02_00_Destroy_Base_Unit
{
    protected override int Needed => 1;
}
