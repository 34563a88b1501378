namespace CodeBase.Infrastructure.Systems.ResourceSystem;

using Tarnwick.Engine.UI;
using Tarnwick.Providers.Mods;

/// <summary>Whether an entity is offered. <see cref="Locked"/> ones are yet to be downloaded.</summary>
public enum ResourceState { Unlocked, Locked, Hidden }

/// <summary>Describes one thing that the player can pick from a catalogue.</summary>
public class ResourceEntity : Resource, IResource
{
    /// <summary>Shown only while the mod with <see cref="ModId"/> is installed.</summary>
    public bool IsFromModIo { get; init; }

    /// <summary>The template, scene or material that the descriptor stands for.</summary>
    public AssetReference PrefabReference { get; set; }

    public string? ModIdTestSpace { get; init; }

    public string? ModIdReleaseSpace { get; init; }

    public AssetReference Icon { get; set; }

    public string Name { get; init; } = "";

    public string Description { get; init; } = "";

    public ResourceState ResourceState { get; set; }

    public List<ResourceTag> ResourceTags { get; init; } = [];

    /// <summary>Added to the position at which the entity is asked for.</summary>
    public Vector3 SpawnOffset { get; init; }

    /// <summary>Keeps the entity out of the catalogue.</summary>
    public bool Excluded { get; init; }

    public string? ModId => ModioDebugHelper.IsTestSpace ? ModIdTestSpace : ModIdReleaseSpace;

    /// <summary>Whether it belongs to a mod that is not installed.</summary>
    public bool LacksItsMod => IsFromModIo && !ModClient.Current.IsInstalled(ModId);

    public async Task<Sprite?> LoadIcon() => Icon.IsSet ? await Icon.LoadAsync<Sprite>() : null;
}
