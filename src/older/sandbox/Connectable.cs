using Game.InteractiveSystem;

/// <summary>Marks an entity of the older model as one that can be joined to others.</summary>
public sealed class Connectable : Capability, IConnectable
{
    public override string Name => "CONNECTABLE";
}
