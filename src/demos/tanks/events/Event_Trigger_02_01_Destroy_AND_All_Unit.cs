namespace Pelloran.Ironrut;

/// <summary>All of them.</summary>
internal sealed class Event_Trigger_02_01_Destroy_AND_All_Unit : Event_Trigger_02_00_Destroy_Base_Unit
{
    /// <summary>
    /// With an empty list this is zero, and the event starts at the first check.
    /// </summary>
    protected override int Needed => TankCount;
}
