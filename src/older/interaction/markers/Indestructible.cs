using Game.InteractiveSystem;

/// <summary>Keeps an entity from being deleted, swallowed or cleared away.</summary>
public sealed class Indestructible : Capability, IIndestructible
{
    public override string Name => "INDESTRUCTIBLE";
}
