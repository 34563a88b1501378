namespace Game.Older;

using Game.InteractiveSystem;
using Tarnwick.Engine.Physics;

/// <summary>Puts an older character or prop where it stands. What it makes belongs to the location, and is left out of saves.</summary>
public sealed class EntitySpawner : Component
{
    [Authored] internal string _resourceEntityID = "";

    /// <summary>Once, when the scene starts.</summary>
    [Authored] internal bool _spawnOnEnable;
    [Authored] internal bool _setKinematicOnSpawn;
    [Authored] internal bool _isProp;

    private EntitiesFactory _entitiesFactory = null!;

    public event Action<InteractableObject>? EntitySpawned;

    public void Construct(EntitiesFactory entitiesFactory) => _entitiesFactory = entitiesFactory;

    public void Spawn() => Create().Unawaited();

    protected override void WhenStarted()
    {
        if (_spawnOnEnable)
            Spawn();
    }

    private async Task Create()
    {
        InteractableObject entity = _isProp
            ? await _entitiesFactory.CreateProp(_resourceEntityID, Transform.Position, Transform.Rotation)
            : await _entitiesFactory.CreateCharacter(_resourceEntityID, Transform.Position, Transform.Rotation, true);
        var unsaveable = new Unsaveable();
        unsaveable.Init(entity);
        entity.AddInteractive(unsaveable);
        if (_isProp)
            StartRoutine(Place(entity));
        if (_setKinematicOnSpawn)
            entity.Get<Body>()?.IsKinematic = true;
        EntitySpawned?.Invoke(entity);
    }

    /// <summary>Puts it where a moving spawner has come to by the next step.</summary>
    private IEnumerator<Wait> Place(InteractableObject entity)
    {
        yield return Wait.PhysicsStep;
        entity.IfAlive()?.Transform.Pose = Transform.Pose;
    }
}
