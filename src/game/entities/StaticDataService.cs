/*
 * Loads the descriptors from one asset folder and answers lookups by id, tag, type and scene kind.
 * Initialize must run first: it publishes the static instance, indexes all entities by id and
 * sorts the scenes into ordinary, workshop and custom lists. Scene queries differ in which of
 * these lists they search, so choose the method with that in mind.
 */
namespace CodeBase.Infrastructure.Services;

using CodeBase.Infrastructure.Systems.ResourceSystem;

/// <summary>The descriptors that ship with the game. Every list is in the order in which the content registers them.</summary>
public sealed partial class StaticDataService : ServiceComponent
{
    public const string EntitiesFolder = "StaticData/GameEntities";

    private const string LogPrefix = "[StaticDataService] ";

    [Authored] internal string _entitiesDataPath = EntitiesFolder;

    /// <summary>
    /// Null until Initialize has run, which lets GetEntityById tell a missing set-up from an
    /// unknown id.
    /// </summary>
    private OrderedDictionary<string, ResourceEntity>? _entities;
    private List<SceneEntity> _scenes = [];
    private List<WorkshopMapEntity> _scenesWorkshop = [];
    private List<CustomSceneEntity> _scenesCustom = [];

    /// <summary>
    /// Clears the static reference on a runtime reset, so that no service from the previous run
    /// stays reachable.
    /// </summary>
    static StaticDataService() => Runtime.OnReset(() => Instance = null!);

    /// <summary>For code that is not injected.</summary>
    public static StaticDataService Instance { get; private set; } = null!;

    public override void Initialize()
    {
        Instance = this;
        Log.Info($"{LogPrefix}Start founding entities at path: {_entitiesDataPath}");
        List<ResourceEntity> all = Assets.ByPath.LoadAll<ResourceEntity>(_entitiesDataPath);
        // Ids must be unique, because a duplicate key makes this constructor throw and ends the
        // initialization.
        _entities = new(all.Select(entity => KeyValuePair.Create(entity.ID, entity)));
        // The exact type is compared because workshop maps and custom scenes are SceneEntity too.
        // With OfType alone they would also land here, and turn up twice in searches that join the
        // lists.
        _scenes = [.. all.OfType<SceneEntity>().Where(scene => scene.GetType() == typeof(SceneEntity))];
        _scenesWorkshop = [.. all.OfType<WorkshopMapEntity>()];
        _scenesCustom = [.. all.OfType<CustomSceneEntity>()];
        Log.Info($"{LogPrefix}Entities found count: {_entities.Count}");
        ReportInitialized();
    }

    /// <summary>Logs an error for an id that no descriptor has. For ids out of a file, ask <see cref="HasEntity"/> first.</summary>
    public ResourceEntity? GetEntityById(string? id)
    {
        Log.Info($"{LogPrefix}Try get entity by id: {id}");
        if (_entities is null)
            Log.Error($"{LogPrefix}_entities is null! Initialize() was not called.");
        else if (!HasEntity(id))
            Log.Error($"{LogPrefix}Entity with id '{id}' not found.");
        // Both failures above are only logged, and the caller gets null. A null id becomes an
        // empty one, since the dictionary throws on a null key.
        return _entities?.GetValueOrDefault(id ?? "");
    }

    /// <summary>
    /// Needs Initialize to have run; the other lookups here answer with null, false or an empty
    /// list before that.
    /// </summary>
    internal IEnumerable<string> AllIds => _entities!.Keys.Union(_scenes.Select(scene => scene.ID));

    public bool HasEntity(string? id) => _entities?.ContainsKey(id ?? "") ?? false;

    public IReadOnlyList<ResourceEntity> GetEntitiesByTag(ResourceTag resourceTag) =>
        [.. _entities?.Values.Where(entity => entity.ResourceTags.Contains(resourceTag)) ?? []];

    /// <summary>Custom scenes are not searched.</summary>
    public SceneEntity? GetSceneById(string? id) => _scenes.Concat(_scenesWorkshop).FirstOrDefault(scene => scene.ID == id);

    /// <summary>
    /// The first match wins, in the order ordinary, workshop, custom.
    /// </summary>
    public SceneEntity? GetSceneByTag(SceneTag sceneTag) =>
        _scenes.Concat(_scenesWorkshop).Concat(_scenesCustom).FirstOrDefault(scene => scene.SceneTag == sceneTag);

    /// <summary>
    /// Searches the ordinary scenes alone, so workshop and custom ones are missing whatever the
    /// tag.
    /// </summary>
    public List<SceneEntity> GetAllScenesByTag(SceneTag sceneTag) => _scenes.FindAll(scene => scene.SceneTag == sceneTag);

    public List<SceneEntity> GetAllSandboxScenesData() => GetAllScenesByTag(SceneTag.Sandbox);

    public List<WorkshopMapEntity> GetAllWorkshopScenesData() => _scenesWorkshop.FindAll(map => map.SceneTag == SceneTag.WorkshopSandbox);

    /// <summary>
    /// Derived types count as well: asking for CharacterEntity also returns any
    /// StickmanCharacterEntity.
    /// </summary>
    private List<T> EntitiesOf<T>() where T : ResourceEntity => [.. _entities?.Values.OfType<T>() ?? []];

    private static bool IsUnlocked(ResourceEntity entity) => entity.ResourceState == ResourceState.Unlocked;
}
