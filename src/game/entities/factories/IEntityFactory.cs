namespace CodeBase.Infrastructure.Factories;

/// <summary>Marks the factory of entities.</summary>
public interface IEntityFactory : IFactory;
