namespace CodeBase.Infrastructure.Factories;

/// <summary>Marks the factory of custom characters. It has no operations: the stickman registry makes them. Nothing asks for it.</summary>
public interface ICustomCharacterFactory;
