namespace CodeBase.Infrastructure.Factories;

/// <summary>Marks a factory.</summary>
public interface IFactory;
