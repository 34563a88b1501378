/*
 * Makes the selected resource in the world by one of three routes, and removes the part in view.
 * OnSpawn takes SpawnBuildEntity when a ghost is up, which welds the part to its carrier, and
 * SpawnEntity otherwise, which sets the thing down loose; SpawnInHand gives a carried item to the
 * player. Each route runs inside Announced, which brackets the work with events and marks the
 * craft as changed when something was made. Aim feeds ProcessHumanoidCatching, whose humanoid is
 * offered the carried items that SpawnEntity makes.
 */
namespace CodeBase.Gameplay.Crafts;

using CodeBase.Gameplay.Sandbox;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;

public sealed partial class VehicleBuildingSpawnTool
{
    private const string SpawnedEvent = "entity_spawned";

    // How far the two ends of a weld lie inside their parts.
    private const float WeldDepth = 0.05f;

    private Humanoid? _caughtHumanoid;

    public event Action<bool>? HumanoidCatchStateChanged;

    public event Action? BeginSpawning;

    public event Action? EndSpawning;

    public event Action<ResourceEntity, InteractableObject>? EntityCreated;

    public bool SpawnWithAI { get; set; } = true;

    /// <summary>
    /// Passed to the factory for characters, and acted on in CreatePlain for resources tagged
    /// Animal.
    /// </summary>
    public bool TakeControlOnSpawn { get; set; }

    /// <summary>The player's wish. The factory makes no drivers, so vehicles come empty either way.</summary>
    public bool SpawnWithDriver { get; set; }

    public bool CanSpawnToHumanoid { get; private set; }

    /// <summary>Makes one part, and welds it to the part in view.</summary>
    public async Task<InteractableObject?> CreateBuildInteractableObject(ResourceEntity descriptor, Vector3 position, Quaternion rotation)
    {
        // Taken first, as the player may look away while the template loads.
        (InteractableObject? carrier, Vector3 depth) = (_currentFoundedInteractableObject, _hit.Normal * WeldDepth);
        if (await _entityFactory.CreateEntity(descriptor.ID, position, rotation) is not { } part)
            return null;

        // The ends lie on either side of the contact: with a normal of (0, 1, 0) and a position at
        // height 2, they are at 2.05 for the part and 1.95 for the carrier. The carrier may have
        // been destroyed during the load; without one, or without weld parameters, the part stays
        // loose.
        if (carrier.IsAlive() && _connectionParameters is { } weld)
            InteractableObjectPhysicalConnector.Connect(
                ConnectPoint.At(part, position + depth), ConnectPoint.At(carrier, position - depth), weld);

        (part as TurningWheel)?.Init();
        (part as MovingWheel)?.InitClockwiseForWorldForward();
        EntityCreated?.Invoke(descriptor, part);
        return part;
    }

    public async Task SpawnBuildEntity()
    {
        if (!CanBeSpawned || CurrentResourceEntity is not ResourceEntity descriptor)
            return;

        Pose pose = (_entityView ?? _ghostRoot).Transform.Pose;
        await Announced(() => CreateBuildInteractableObject(descriptor, pose.Position, pose.Rotation));
        _spawnSource.IfAlive()?.Play();
    }

    /// <summary>Spawns what has no ghost, such as a saved craft, loose at the point in view.</summary>
    public async Task SpawnEntity()
    {
        if (!_hit.IsHit || CurrentResourceEntity is not { } resource)
            return;

        Log.Info("Try spawn entity");
        if (await Announced(() => Create(resource, _hit.Point, _ghostRoot.Transform.Rotation)) is not { } entity)
            return;

        // Holds when the spawn itself put the player in control of the new entity; the builder
        // then closes and is told not to bind the last interactable.
        if (ReferenceEquals(entity, Player.CurrentInteractableObjectController?.Interactable))
            _vehicleBuildingController.Deactivate(bindLastInteractable: false);

        _analyticsService.SendGameplayEvent(SpawnedEvent, resource.Name);
    }

    public async Task SpawnInHand()
    {
        if (CurrentResourceEntity is not ResourceEntity descriptor || !SandboxSpawnerTool.IsCarried(descriptor))
            return;

        InteractableObject? item = await Announced(() => _entityFactory.CreateEntity(descriptor, _hit.Point, Quaternion.Identity));
        // An item that cannot be handed over is destroyed, so it is not left lying at the hit
        // point.
        if (item is not null && !SandboxSpawnerTool.TryHandOver(item, Player.LastBindedInteractable as Humanoid))
            item.SceneObject.Destroy();

        _analyticsService.SendGameplayEvent(SpawnedEvent, descriptor.Name);
    }

    private void OnSpawn() => (_entityView is null ? SpawnEntity() : SpawnBuildEntity()).Unawaited();

    private void OnDelete()
    {
        // A Chair is kept because StartCraftTesting refuses a craft without one, and the
        // controller's last bound interactable is kept too.
        if (_hit.Owner<InteractableObject>() is not { } entity || entity is Chair
            || ReferenceEquals(entity, _vehicleBuildingController.LastBindedInteractable))
        {
            return;
        }

        EntityRemoval.Remove(entity);
        NoteChange();
        _deleteSource?.Play();
    }

    /// <summary>
    /// The finally block raises EndSpawning on success, on null and on an exception, so each
    /// BeginSpawning gets its counterpart. Only a made entity counts as a change to the craft.
    /// </summary>
    private async Task<InteractableObject?> Announced(Func<Task<InteractableObject?>> spawn)
    {
        BeginSpawning?.Invoke();
        try
        {
            if (await spawn() is not { } entity)
                return null;

            NoteChange();
            return entity;
        }
        finally
        {
            EndSpawning?.Invoke();
        }
    }

    private async Task<InteractableObject?> Create(IResource resource, Vector3 position, Quaternion rotation)
    {
        switch (resource)
        {
            case CharacterEntity character:
                return await _entityFactory.CreateHumanoid(character, position, rotation, null, SpawnWithAI, TakeControlOnSpawn);
            case VehicleEntity vehicle:
                return await _entityFactory.CreateVehicle(vehicle, position, rotation);
            case StickmanSave stickman:
                return await _entityFactory.CreateStickman(stickman, position, rotation, SpawnWithAI);
            case VehicleCraftSaveFile craft:
                return await _entityFactory.CreateVehicleCraft(craft, position, rotation);
            // A ShippedSaveEntity that no earlier case took is shut out here and ends in the
            // default: an error in the log and null, which Announced passes on without noting a
            // change.
            case ResourceEntity descriptor and not ShippedSaveEntity:
                return await CreatePlain(descriptor, position, rotation);
            default:
                Log.Error("Unsupported resource type for spawning.");
                return null;
        }
    }

    private async Task<InteractableObject?> CreatePlain(ResourceEntity descriptor, Vector3 position, Quaternion rotation)
    {
        InteractableObject? entity = await _entityFactory.CreateEntity(descriptor, position, rotation);
        if (TakeControlOnSpawn && descriptor.ResourceTags.Contains(ResourceTag.Animal))
            entity?.TakeControl();

        // If the hand-over fails the item stays in the world, unlike in SpawnInHand.
        if (entity is not null && SandboxSpawnerTool.IsCarried(descriptor))
            SandboxSpawnerTool.TryHandOver(entity, _caughtHumanoid);

        return entity;
    }

    private void ProcessHumanoidCatching(Humanoid? humanoid)
    {
        if (humanoid == _caughtHumanoid)
            return;

        _caughtHumanoid = humanoid;
        ApplyCanSpawnToHumanoidState();
    }

    private void ApplyCanSpawnToHumanoidState()
    {
        // Worked out again when the humanoid or the selected resource changes, as it depends on
        // both. A missing or destroyed humanoid makes it false, and the event is raised even when
        // the value stays the same.
        CanSpawnToHumanoid = SandboxSpawnerTool.IsCarried(CurrentResourceEntity) && _caughtHumanoid.IsAlive();
        HumanoidCatchStateChanged?.Invoke(CanSpawnToHumanoid);
    }
}
