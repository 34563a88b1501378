namespace CodeBase.Infrastructure.Factories;

using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Injection;
using Tarnwick.Toolkit.Cameras;

/// <summary>Turns descriptors into live entities, which belong to the scene. Failures reach the caller that awaits the creation.</summary>
public sealed partial class EntityFactory : IEntityFactory
{
    private readonly Container _diContainer;
    private readonly AssetProviderService _assetProvider;
    private readonly StaticDataService _staticDataService;

    static EntityFactory() => Runtime.OnReset(() => Instance = null!);

    public EntityFactory(Container diContainer, AssetProviderService assetProvider, StaticDataService staticDataService)
    {
        _diContainer = diContainer;
        _assetProvider = assetProvider;
        _staticDataService = staticDataService;
        Instance = this;
    }

    /// <summary>The latest scene's factory, for code that is not injected.</summary>
    public static EntityFactory Instance { get; private set; } = null!;

    /// <summary>Whether the descriptor alone is enough to make an entity. An id out of a file may be that of anything.</summary>
    public static bool CanCreate(ResourceEntity descriptor) =>
        descriptor is not (SceneEntity or MaterialEntity or SkyboxMaterialEntity or PrimitiveEntity or ShippedSaveEntity or SkinEntity);

    /// <summary>Gives nothing for an id that no descriptor has.</summary>
    public async Task<InteractableObject?> CreateEntity(string id, Vector3 position, Quaternion rotation, Transform? parent = null) =>
        _staticDataService.GetEntityById(id) is { } entity ? await CreateEntity(entity, position, rotation, parent) : null;

    public async Task<InteractableObject?> CreateEntity(
        ResourceEntity entity, Vector3 position, Quaternion rotation, Transform? parent = null, bool skipInitialization = false)
    {
        return entity switch
        {
            CharacterEntity character =>
                await CreateHumanoid(character, position, rotation, parent, skipInitialization: skipInitialization),
            VehicleEntity vehicle => await CreateVehicle(vehicle, position, rotation, parent, skipInitialization),
            _ => await InstantiateEntity<InteractableObject>(entity, position, rotation, parent, skipInitialization),
        };
    }

    /// <summary>Leaves the entity inactive.</summary>
    public Task<InteractableObject?> CreateEntityUninitialized(
        ResourceEntity entity, Vector3 position, Quaternion rotation, Transform? parent = null) =>
        CreateEntity(entity, position, rotation, parent, skipInitialization: true);

    /// <summary>The step that all creations share. The template's root must carry a <typeparamref name="T"/>.</summary>
    public async Task<T> InstantiateEntity<T>(
        ResourceEntity entity, Vector3 position, Quaternion rotation, Transform? parent = null, bool skipInitialization = false)
        where T : InteractableObject
    {
        ArgumentNullException.ThrowIfNull(entity);
        Log.Info($"Try create entity with name: {entity.Name}");
        SceneObject template = await _assetProvider.Load<SceneObject>(entity.PrefabReference)
                               ?? throw new InvalidOperationException($"The entity \"{entity.Name}\" has no template.");
        if (template.Get<T>() is null)
            throw new InvalidOperationException($"The template of \"{entity.Name}\" has no {typeof(T).Name} on its root.");

        SceneObject created = InstantiatePrefabAndInject(template, position + entity.SpawnOffset, rotation, parent);
        T interactable = created.Require<T>();
        created.Add<ResourceEntityHeader>().Init(entity, interactable);
        if (skipInitialization)
            created.SetActive(false);

        interactable.Init(entity.ID);
        CreateCameraSensitivity(created);
        return interactable;
    }

    public SceneObject InstantiatePrefabAndInject(SceneObject template, Vector3 position, Quaternion rotation, Transform? parent = null) =>
        _diContainer.Instantiate(template, position, rotation, parent);

    public SceneObject InstantiatePrefabAndInject(SceneObject template) => _diContainer.Instantiate(template);

    /// <summary>Makes every virtual camera under the object, active or not, follow the player's sensitivity setting.</summary>
    public void CreateCameraSensitivity(SceneObject target)
    {
        foreach (VirtualCamera camera in target.GetAllInChildren<VirtualCamera>(includeInactive: true))
        {
            if (camera.Get<CameraSensitivity>() is null)
                _diContainer.AddTo<CameraSensitivity>(camera.SceneObject);
        }
    }
}
