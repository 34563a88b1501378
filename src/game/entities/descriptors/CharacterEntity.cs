namespace CodeBase.Infrastructure.Systems.ResourceSystem;

using Tarnwick.Toolkit.Graphs;

/// <summary>A humanoid, with what it wears, carries and does.</summary>
public class CharacterEntity : ResourceEntity
{
    public IReadOnlyList<ResourceEntity> RandomWeaponInHand { get; init; } = [];

    public IReadOnlyList<ResourceEntity> WeaponsInToolbarSlots { get; init; } = [];

    public IReadOnlyList<Race> RandomRaces { get; init; } = [];

    public IReadOnlyList<ClothEntity> Clothes { get; init; } = [];

    public AimTargetTag TargetTags { get; init; }

    public float HP { get; init; }

    public bool Immortal { get; init; }

    public Graph? AIBehaviour { get; init; }
}

/// <summary>A character with a picture for a face. Nothing in the catalogue is one.</summary>
public sealed class StickmanCharacterEntity : CharacterEntity
{
    public AssetReference FaceTexture { get; init; }
}
