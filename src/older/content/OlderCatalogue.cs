namespace Tarnwick.Data.Older;

using Game.Older;
using Tarnwick.Data.App;
using Tarnwick.Data.Locations;
using Tarnwick.Engine.UI;

/// <summary>What <see cref="Catalogue"/> is to the current game: files the older descriptors, with their templates and pictures.</summary>
/// <example>
/// <code>
/// public static ResourceEntity Crate { get; } =
///     OlderCatalogue.Entry(new ResourceEntity { ID = "…", ResourceName = "Crate", EntityType = EntityType.Prop }, BuildCrate);
/// public static void Register() => OlderCatalogue.Register(Crate, Barrel);
/// </code>
/// </example>
public static class OlderCatalogue
{
    private static readonly Dictionary<ResourceEntity, (Func<SceneObject> Template, Portrait Portrait)> Recipes = [];

    public static T Entry<T>(T descriptor, Func<SceneObject> template, Portrait? portrait = null) where T : ResourceEntity
    {
        descriptor.InteractableObjectReference = $"OlderEntities/{descriptor.ID}";
        Recipes[descriptor] = (template, portrait ?? new Portrait());
        return descriptor;
    }

    /// <summary>Offers entries to the running game. The spawn panels show them in this order.</summary>
    public static void Register(params IEnumerable<ResourceEntity> descriptors)
    {
        foreach (ResourceEntity descriptor in descriptors)
        {
            (Func<SceneObject> template, Portrait portrait) = Recipes[descriptor];
            string address = descriptor.InteractableObjectReference.Address!;
            Assets.ByAddress.Register(address, template);
            descriptor.UIIcon = Picture(
                descriptor.ID, portrait with { Subject = portrait.Subject ?? (() => Assets.ByAddress.Load<SceneObject>(address)!) });
            descriptor.AssetName = descriptor.ResourceName;
            Assets.ByPath.Register($"StaticData/Entities/{descriptor.ID}", () => descriptor);
        }
    }

    /// <summary>Offers a location, which is also a side scene of that name. Lists of locations are in the order of these names.</summary>
    public static void RegisterLocation(string name, LocationEntity descriptor, Action build, Scenery? pictured = null)
    {
        SideScenes.Register(name, build);
        (descriptor.AssetName, descriptor.SceneAssetReference) = (name, SideScenes.AddressOf(name));
        if (pictured is not null)
            descriptor.Icon = Picture(descriptor.ID, new Portrait { Subject = pictured.Build, View = pictured.CardView });
        Assets.ByPath.Register($"StaticData/Locations/{name}", () => descriptor);
    }

    /// <summary>Files a window where <see cref="IUIService.OpenWindow{T}"/> looks for it.</summary>
    public static void RegisterWindow<T>(Func<SceneObject> template) where T : UIWindow =>
        Assets.ByAddress.Register(typeof(T).FullName!, template);

    /// <summary>A picture that is not taken until something shows it.</summary>
    public static Sprite Picture(string name, Portrait portrait)
    {
        Sprite? ordered = null;
        return Sprite.OnDemand(() => (ordered ??= PictureStudio.Order(name, portrait)).Texture);
    }
}
