/*
 * Carries the catalogue data of an entity: its template reference, category, texts, icon and
 * placement. The entity factory looks it up by ID and loads InteractableObjectReference. Code that
 * knows it as an IResource reads the same texts and icon through the explicit members at the end.
 */
namespace Game.Older;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Engine.UI;

/// <summary>Describes one entity of the older catalogue.</summary>
public class ResourceEntity : Resource, IResource
{
    public bool LockedForBuildingCraft { get; set; }

    /// <summary>Keeps the entity out of the older spawn panels.</summary>
    public bool LockedForSandbox { get; set; }

    public AssetReference InteractableObjectReference { get; set; }

    public EntityType EntityType { get; init; }

    public Subgroup Subgroup { get; set; } = Subgroup.None;

    public EntityPossibilities[] EntityPossibilities { get; init; } = [];

    public bool Grabbale { get; set; }

    public string ResourceName { get; init; } = "";

    public string ResourceDescription { get; init; } = "";

    public Sprite? UIIcon { get; set; }

    public Vector3 PlacingOffset { get; init; }

    public Vector3 StartRotation2D { get; set; }

    public Axis SpawnAlignAxis { get; set; } = Axis.Y;

    public bool Vehicle { get; set; }

    string IResource.Name => ResourceName;

    string IResource.Description => ResourceDescription;

    /// <summary>
    /// The icon is already held, so the task is complete at once. Its result is null when no icon
    /// is set.
    /// </summary>
    Task<Sprite?> IResource.LoadIcon() => Task.FromResult(UIIcon);
}
