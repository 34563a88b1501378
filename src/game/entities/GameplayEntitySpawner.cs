namespace CodeBase.Gameplay.Helpers;

using CodeBase.Infrastructure.Factories;
using Core.Systems.InteractableSystem;

/// <summary>Puts one of a location's own entities in its place. Saves leave those out, since the spawner makes them again.</summary>
public class GameplayEntitySpawner : Component
{
    [Authored] internal string _entityID = "";

    /// <summary>The pose and the parent of the entity.</summary>
    [Authored] internal Transform _spawnPoint = null!;
    [Authored] internal bool _spawnOnEnable;

    private readonly List<IInteractable> _spawnedEntities = [];

    public IReadOnlyList<IInteractable> SpawnedEntities => _spawnedEntities;

    protected EntityFactory EntityFactory { get; private set; } = null!;

    public void Construct(EntityFactory entityFactory) => EntityFactory = entityFactory;

    /// <summary>Also finds one that is still being made ready, as a person is for some frames.</summary>
    public IEnumerable<IInteractable> FindEntities() =>
        _spawnedEntities.Union(_spawnPoint.Children.Select(child => child.Get<InteractableObject>()).OfType<IInteractable>());

    public async Task Spawn()
    {
        if (await Create() is { } entity)
            _spawnedEntities.Add(entity);
    }

    protected virtual Task<InteractableObject?> Create() =>
        EntityFactory.CreateEntity(_entityID, _spawnPoint.Position, _spawnPoint.Rotation, _spawnPoint);

    protected override void WhenStarted() => StartRoutine(SpawnAtStart());

    private IEnumerator<Wait> SpawnAtStart()
    {
        yield return Wait.EndOfFrame;
        if (_spawnOnEnable)
            Spawn().Unawaited();
    }
}
