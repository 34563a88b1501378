namespace CodeBase.Gameplay.Crafts;

/// <summary>A balloon on a short stay. Its lift is a steady force of its template.</summary>
public sealed class AirBalloon : CapabilityModule
{
    public override string Name => "AIR BALLOON";

    public override void StopInteract() => Mount?.DestroyComponent();
}
