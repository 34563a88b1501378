using Game.InteractiveSystem;

/// <summary>Marks an entity as not worth saving.</summary>
public sealed class Unsaveable : Capability, IUnsaveable
{
    public override string Name => "Unsaveable";
}
