namespace CodeBase.Infrastructure.Factories;

/// <summary>Hands the entity factory to the reactors of a template, which are plain objects and so are not injected.</summary>
public sealed class EntitySource : Component
{
    public IEntityFactory Factory { get; private set; } = null!;

    public void Construct(IEntityFactory factory) => Factory = factory;
}
