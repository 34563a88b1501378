namespace CodeBase.Gameplay.Helpers;

using CodeBase.Infrastructure.Factories;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Graphs;

/// <summary>
/// Creates an entity a little after the scene starts, and adjusts it. It keeps no list, so a save would hold the entity a second time:
/// scenes that are saved use a <see cref="GameplayEntitySpawner"/>. It is in no scene.
/// </summary>
public sealed class EntitySpawner : Component
{
    private const float StartDelay = 2f;

    [Authored] internal ResourceEntity? _entity;
    [Authored] internal Transform _spawnPoint = null!;
    [Authored] internal bool _spawnOnEnable;
    [Authored] internal bool _stopAi;
    [Authored] internal bool _makeItKinematic;
    [Authored] internal HumanoidSize _humanoidSize = HumanoidSize.Normal;

    private EntityFactory _entityFactory = null!;

    public void Construct(EntityFactory entityFactory) => _entityFactory = entityFactory;

    public async Task Spawn()
    {
        if (_entity is null)
            return;

        if (await _entityFactory.CreateEntity(_entity.ID, _spawnPoint.Position, _spawnPoint.Rotation, _spawnPoint) is { } made)
            Adjust(made);
    }

    /// <summary>Names the spawner's object after what it spawns.</summary>
    public void Refresh()
    {
        if (_entity is not null)
            SceneObject.Name = $"EntitySpawner [{_entity.Name}]";
    }

    protected override void WhenStarted() => StartRoutine(SpawnAtStart());

    private IEnumerator<Wait> SpawnAtStart()
    {
        yield return Wait.Seconds(StartDelay);
        if (_spawnOnEnable)
            Spawn().Unawaited();
    }

    private void Adjust(InteractableObject entity)
    {
        if (_makeItKinematic && entity.Get<Body>() is { } body)
            body.IsKinematic = true;

        if (_stopAi)
            entity.GetInChildren<GraphOwner>()?.Stop();

        if (_humanoidSize is HumanoidSize.Gnome or HumanoidSize.Giant)
            entity.GetInChildren<Humanoid>()?.SetSize(_humanoidSize);
    }
}
