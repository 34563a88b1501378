namespace CodeBase.Infrastructure.Systems.ResourceSystem;

public enum SpawnerType { Character, Prop, Vehicle, Stickman, VehicleCraft, Weapon }

/// <summary>A marker in a map that spawns something when the map is played.</summary>
public sealed class SpawnerEntity : ResourceEntity
{
    public SpawnerType SpawnerType { get; init; }
}
