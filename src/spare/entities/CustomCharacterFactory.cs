namespace CodeBase.Infrastructure.Factories;

/// <inheritdoc/>
public sealed class CustomCharacterFactory : ICustomCharacterFactory;
