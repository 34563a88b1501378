namespace Tarnwick.Data;

using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Data.Locations;

/// <summary>Ties descriptors to their templates and pictures, and files all three where the game looks for them.</summary>
/// <example>
/// <code>
/// public static ResourceEntity Crate { get; } = Catalogue.Entry(new ResourceEntity { ID = "…", Name = "Crate" }, BuildCrate);
/// public static void Register() => Catalogue.Register(Crate, Barrel);
/// </code>
/// </example>
public static class Catalogue
{
    private static readonly Dictionary<ResourceEntity, (Func<SceneObject> Template, Portrait Portrait)> Recipes = [];

    /// <summary>Kept, since a descriptor that has been unlocked no longer tells that it began locked.</summary>
    private static readonly HashSet<ResourceEntity> Downloadable = [];

    /// <summary>
    /// Says how an entity is built. Unless a portrait says otherwise, its picture shows the template from the front right.
    /// </summary>
    public static T Entry<T>(T descriptor, Func<SceneObject> template, Portrait? portrait = null) where T : ResourceEntity
    {
        descriptor.PrefabReference = $"Entities/{descriptor.ID}";
        descriptor.Icon = $"Pictures/{descriptor.ID}";
        Recipes[descriptor] = (template, portrait ?? new Portrait());
        return descriptor;
    }

    /// <summary>Offers entries to the running game. Catalogues show them in this order.</summary>
    public static void Register(params IEnumerable<ResourceEntity> descriptors)
    {
        foreach (ResourceEntity descriptor in descriptors)
        {
            (Func<SceneObject> template, Portrait portrait) = Recipes[descriptor];
            string address = descriptor.PrefabReference.Address!;
            Assets.ByAddress.Register(address, template);
            RegisterPicture(
                descriptor, portrait with { Subject = portrait.Subject ?? (() => Assets.ByAddress.Load<SceneObject>(address)!) });
            RegisterDescriptor(descriptor);
        }
    }

    /// <summary>Offers a scene, with a picture of the scenery if it has any to show.</summary>
    public static void RegisterScene(SceneEntity descriptor, Action build, Scenery? pictured = null)
    {
        descriptor.PrefabReference = $"Scenes/{descriptor.ID}";
        Assets.ByAddress.Register(descriptor.PrefabReference.Address!, () => new SceneAsset(build) { AssetName = descriptor.Name });
        if (pictured is not null)
            RegisterPicture(descriptor, new Portrait { Subject = pictured.BuildLooks, View = pictured.CardView });
        RegisterDescriptor(descriptor);
    }

    /// <summary>For a descriptor whose assets are registered by hand.</summary>
    public static void RegisterDescriptor(ResourceEntity descriptor)
    {
        descriptor.AssetName = descriptor.Name;
        Assets.ByPath.Register($"{StaticDataService.EntitiesFolder}/{descriptor.ID}", () => descriptor);
        if (descriptor is (ShippedSaveEntity or WorkshopMapEntity) and { ResourceState: ResourceState.Locked })
            Downloadable.Add(descriptor);

        if (Downloadable.Contains(descriptor))
            Assets.ByPath.Register($"{DownloadRecord.Folder}/{descriptor.ID}", () => new DownloadRecord(descriptor));
    }

    private static void RegisterPicture(ResourceEntity descriptor, Portrait portrait)
    {
        descriptor.Icon = $"Pictures/{descriptor.ID}";
        Assets.ByAddress.Register(descriptor.Icon.Address!, () => PictureStudio.Order(descriptor.ID, portrait));
    }
}
