using CodeBase.Infrastructure.Factories;
using Game.InteractiveSystem;
using Game.Older;
using Tarnwick.Engine.Injection;

/// <summary>Turns the older descriptors into live entities, injected. An id that no descriptor has fails the creation.</summary>
[Shared]
public sealed partial class EntitiesFactory(Container diContainer, IAssetProvider assetProvider, IStaticDataService staticDataService)
    : IFactory
{
    /// <summary>Raised with the descriptor's id after a prop or a creature was created.</summary>
    public event Action<string, InteractableObject>? EntityCreated;

    public async Task<InteractableObject> CreateProp(string id, Vector3 position, Quaternion rotation, Transform? parent = null)
    {
        InteractableObject prop = await Instantiate(Describe<ResourceEntity>(id), position, rotation, parent);
        prop.SceneObject.Add<ResourceEntityHeader>();
        EntityCreated?.Invoke(id, prop);
        return prop;
    }

    private T Describe<T>(string id) where T : ResourceEntity =>
        staticDataService.GetEntityData(id) as T ?? throw new KeyNotFoundException($"There is no {typeof(T).Name} with the id \"{id}\".");

    private async Task<InteractableObject> Instantiate(ResourceEntity descriptor, Vector3 position, Quaternion rotation, Transform? parent)
    {
        SceneObject template = await assetProvider.Load<SceneObject>(descriptor.InteractableObjectReference);
        return diContainer.Instantiate(template, position, rotation, parent).Require<InteractableObject>();
    }
}
