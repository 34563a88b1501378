using Game.InteractiveSystem;

/// <summary>Lets the camera follow an entity that has no views of its own.</summary>
public sealed class CustomViewPoint : Capability, IObserveable
{
    public override string Name => "CUSTOM VIEW POINT";

    public ObserveSetup FPPSetup { get; set; } = null!;

    public ObserveSetup TPPSetup { get; set; } = null!;
}
