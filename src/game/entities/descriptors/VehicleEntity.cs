namespace CodeBase.Infrastructure.Systems.ResourceSystem;

/// <summary>A vehicle. The factory creates it empty.</summary>
public sealed class VehicleEntity : ResourceEntity
{
    public CharacterEntity? Driver { get; init; }

    public IReadOnlyList<CharacterEntity> Passengers { get; init; } = [];
}
