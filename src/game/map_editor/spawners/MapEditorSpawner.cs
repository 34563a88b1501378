namespace CodeBase.Gameplay.MapEditor;

using CodeBase.Gameplay.Sandbox;
using CodeBase.Infrastructure.Factories;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.UI;

/// <summary>A marker in a map that stands for an entity. The entity itself appears only when the map is played.</summary>
public class MapEditorSpawner : InteractableObject
{
    private const int SpawnsAFrame = 25;

    /// <summary>A map's spawners all start in the same frame, and take turns so as not to hold it up.</summary>
    private static (int Frame, int Length) _queue;

    [Authored] internal PictureBoard _icon = null!;
    [Authored] internal SceneObject _visualContainer = null!;
    [Authored] internal Transform _spawnPoint = null!;

    private readonly List<IInteractable> _spawnedEntities = [];
    private GameScenesService _gameScenesService = null!;
    private SceneHandler? _sceneHandler;

    /// <summary>Counts the recalls, so that an entity that arrives after play has stopped can tell.</summary>
    private int _round;

    static MapEditorSpawner() => Runtime.OnReset(() => _queue = default);

    /// <summary>Everything spawned since the last recall, destroyed or not.</summary>
    public IReadOnlyList<IInteractable> SpawnedEntities => _spawnedEntities;

    /// <summary>What a save records of the entity: a descriptor's id, a stickman's id or a craft's name.</summary>
    public string EntityIDSaveData { get; private set; } = "";

    protected EntityFactory EntityFactory { get; private set; } = null!;

    protected StaticDataService StaticDataService { get; private set; } = null!;

    private bool IsInEditor => _gameScenesService.ActiveScene is { SceneTag: SceneTag.MapEditor };

    public void Construct(
        EntityFactory factory,
        StaticDataService staticDataService,
        GameScenesService gameScenesService,
        SceneHandler? sceneHandler = null)
    {
        (EntityFactory, StaticDataService) = (factory, staticDataService);
        (_gameScenesService, _sceneHandler) = (gameScenesService, sceneHandler);
    }

    /// <summary>The kind of spawner through which the entity gets into a map, if it is one of those that need any.</summary>
    public static SpawnerType? TypeFor(ResourceEntity entity) => entity.ResourceTags switch
    {
        var tags when tags.Contains(ResourceTag.Creature) => SpawnerType.Character,
        var tags when tags.Contains(ResourceTag.Vehicle) => SpawnerType.Vehicle,
        var tags when tags.Contains(ResourceTag.Prop) => SpawnerType.Prop,
        var tags when tags.Contains(ResourceTag.Weapon) => SpawnerType.Weapon,
        _ => null,
    };

    /// <summary>Says what to spawn. Without an id the spawner removes itself.</summary>
    public void InitSpawner(string? entityID, Sprite? icon)
    {
        if (string.IsNullOrEmpty(entityID))
        {
            DestroySelf(0f);
            return;
        }

        (EntityIDSaveData, _icon.Picture) = (entityID, icon);
        EnableVisual(IsInEditor);
    }

    /// <summary>The spawner removes itself if the game no longer has what the id names.</summary>
    public async Task LoadEntityFromSave(string? entityID)
    {
        if (string.IsNullOrEmpty(entityID) || Resolve(entityID) is not { } content)
        {
            Log.Warning($"[MapEditorSpawner] There is nothing to spawn with id '{entityID}'.");
            DestroySelf(0f);
            return;
        }

        InitSpawner(entityID, icon: null);
        _icon.Picture = await content.LoadIcon();
    }

    public async Task Spawn()
    {
        if (EntityIDSaveData.Length == 0)
            return;

        // Hidden first, as the marker's collider stands where the entity will.
        EnableVisual(false);
        int round = _round;
        _queue = (Clock.Frame, _queue.Frame == Clock.Frame ? _queue.Length + 1 : 1);
        if (_queue.Length >= SpawnsAFrame)
            await Wait.Frames(_queue.Length / SpawnsAFrame);

        InteractableObject? entity = this.IsAlive() && round == _round ? await Create(_spawnPoint) : null;
        if (!entity.IsAlive())
            return;

        if (round == _round)
            _spawnedEntities.Add(entity);
        else
            Remove(entity);
    }

    /// <summary>Takes back what was spawned, and shows the marker again.</summary>
    public void Recall()
    {
        _round++;
        foreach (InteractableObject entity in _spawnedEntities.OfType<InteractableObject>().Where(entity => entity.IsAlive()))
            Remove(entity);

        _spawnedEntities.Clear();
        EnableVisual(true);
    }

    public void EnableVisual(bool enable) => _visualContainer.SetActive(enable);

    /// <summary>Looks up what a saved id names, and keeps whatever <see cref="Create"/> will need of it.</summary>
    protected virtual IResource? Resolve(string entityID) =>
        StaticDataService.HasEntity(entityID) && StaticDataService.GetEntityById(entityID) is { } entity && TypeFor(entity) is not null
            ? entity
            : null;

    protected virtual Task<InteractableObject?> Create(Transform spawnPoint) =>
        EntityFactory.CreateEntity(EntityIDSaveData, spawnPoint.Position, spawnPoint.Rotation, spawnPoint);

    protected virtual void Remove(InteractableObject entity) => EntityRemoval.Remove(entity);

    protected override void WhenStarted() => StartRoutine(SpawnUnlessEditing());

    private IEnumerator<Wait> SpawnUnlessEditing()
    {
        yield return Wait.EndOfFrame;
        if (IsInEditor)
            yield break;

        // What the entity is to stand on may not have been restored yet.
        yield return Wait.While(() => _sceneHandler is { IsRestoring: true });
        Spawn().Unawaited();
    }
}
