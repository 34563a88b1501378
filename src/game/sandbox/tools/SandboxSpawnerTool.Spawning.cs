/*
 * Turns the chosen resource into an entity, either at the marker or in the hands of the character
 * that the player left. SpawnEntity and SpawnInHand check their conditions and then go through
 * Announced, which raises the events around the work and records a success. Create picks the way
 * by the resource's type: characters may be seated in a caught vehicle, crafts are built first and
 * measured after, and plain entities are placed and perhaps handed over. Null along this path
 * stands for a spawn that left nothing behind.
 */
namespace CodeBase.Gameplay.Sandbox;

using CodeBase.Gameplay.Crafts;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.UI;

public sealed partial class SandboxSpawnerTool
{
    private const string SpawnedEvent = "entity_spawned";

    public event Action? BeginSpawning;

    /// <summary>Follows every <see cref="BeginSpawning"/>, however the spawn went.</summary>
    public event Action? EndSpawning;

    /// <summary>
    /// Goes to the factory for characters and stickmen, and also decides whether a vehicle that is
    /// given a driver has its AI switched on.
    /// </summary>
    public bool SpawnWithAI { get; set; } = true;

    /// <summary>The player becomes a spawned character or animal, and sandbox mode ends.</summary>
    public bool TakeControlOnSpawn { get; set; }

    /// <summary>The player's wish. The factory makes no drivers, so vehicles come empty either way.</summary>
    public bool SpawnWithDriver { get; set; }

    /// <summary>Spawns the chosen resource at the marker. Spawns may overlap.</summary>
    public async Task SpawnEntity()
    {
        if (CurrentResourceEntity is not { } resource)
            return;

        if (!_hit.IsHit)
        {
            Toast.Refuse("Aim at the ground nearby, until the marker shows");
            return;
        }

        Log.Info("Try spawn entity");
        // The aim and rotation are passed as arguments, so a marker that moves on during loading
        // does not move this spawn.
        InteractableObject? entity = await Announced(resource, () => Create(resource, _hit, _ghostRoot.Transform.Rotation));
        // Asks the player what is controlled now, since TakeControlOnSpawn does not apply to each
        // kind of resource. Without the IsAlive check, a failed spawn while nothing is controlled
        // would compare null with null and end sandbox mode.
        if (entity.IsAlive() && ReferenceEquals(entity, Player.CurrentInteractableObjectController?.Interactable))
            _sandboxGameplayController.Deactivate(bindLastInteractable: false);
    }

    /// <summary>Gives the chosen weapon or piece of clothing to the character that the player left.</summary>
    public async Task SpawnInHand()
    {
        if (CurrentResourceEntity is not ResourceEntity resource || !IsCarried(resource))
            Toast.Refuse("Only weapons and clothes can be given to you");
        else if (Player.Presence.Place is not Humanoid { IsDead: false })
            Toast.Refuse("You can be given things only as a living person on foot");
        else
            await Announced(resource, () => CreateInHand(resource));
    }

    /// <summary>
    /// An item that is both grabbable and equippable is grabbed, as that case comes first. On false
    /// the item is left as it was: CreatePlain lets it stand, CreateInHand destroys it.
    /// </summary>
    public static bool TryHandOver(InteractableObject item, Humanoid? receiver)
    {
        if (!receiver.IsAlive())
            return false;

        switch (item)
        {
            case IGrabbable grabbable:
                receiver.GrabItem(grabbable);
                return true;
            case IEquippable equippable:
                receiver.EquipItem(equippable);
                return true;
            default:
                return false;
        }
    }

    /// <summary>
    /// Only a living result is noted as unsaved work, shown with effects and reported; a dead one
    /// is returned as null. If the spawn throws, EndSpawning is still raised and the exception goes
    /// on to the caller.
    /// </summary>
    private async Task<InteractableObject?> Announced(IResource resource, Func<Task<InteractableObject?>> spawn)
    {
        InteractableObject? entity;
        BeginSpawning?.Invoke();
        try
        {
            entity = await spawn();
        }
        finally
        {
            EndSpawning?.Invoke();
        }

        if (!entity.IsAlive())
            return null;

        _unsavedWork.NoteChange();
        _spawned.Invoke(entity.Root.Position);
        _analyticsService.SendGameplayEvent(SpawnedEvent, resource.Name);
        return entity;
    }

    private async Task<InteractableObject?> Create(IResource resource, RayHit aimed, Quaternion turn)
    {
        switch (resource)
        {
            case CharacterEntity character:
                // The place handed to the factory is the pose's position, or FarAway when the
                // character is first to be seated in a caught vehicle.
                return await CreateCharacter(
                    await FindRoom(character, aimed, turn),
                    place => _entityFactory.CreateHumanoid(character, place, turn, null, SpawnWithAI, TakeControlOnSpawn));
            case VehicleCraftSaveFile craft:
                return await CreateCraft(craft, aimed, turn);
            case StickmanSave stickman:
                return await CreateCharacter(
                    await FindRoom(StickmanDatabase.Entity, aimed, turn),
                    place => _entityFactory.CreateStickman(stickman, place, turn, SpawnWithAI));
            // Dispatches again on the save that is loaded from it.
            case StickmanSaveEntity shipped:
                return shipped.GetOrLoadSave() is { } save ? await Create(save, aimed, turn) : null;
            // A CharacterEntity is a ResourceEntity too, so this case has to follow that one. A
            // ShippedSaveEntity that no case above took ends in the error below.
            case ResourceEntity entity and not ShippedSaveEntity:
                return await CreatePlain(entity, await FindRoom(entity, aimed, turn));
            default:
                Log.Error("Unsupported resource type for spawning.");
                return null;
        }
    }

    public async Task<InteractableObject?> CreateCraft(VehicleCraftSaveFile craft, RayHit aimed, Quaternion turn)
    {
        try
        {
            // Only once it is built can it be measured.
            Chair seat = await _entityFactory.CreateVehicleCraft(craft, FarAway, turn);
            Transform root = seat.Transform.Parent!;
            Bounds drawn = BoundsUtility.CalculateWithRenderers(root.SceneObject);
            // The bounds were measured in the world around FarAway, so it is subtracted: a centre
            // at (1000, 1002, 1000) becomes (0, 2, 0). They already include the turn, hence the
            // identity rotation.
            root.Position = FindRoom(drawn with { Center = drawn.Center - FarAway }, aimed, Quaternion.Identity);
            return seat;
        }
        catch (Exception exception) when (FileManagementService.IsFileProblem(exception))
        {
            Log.Warning($"Cannot spawn the craft '{craft.Name}': {exception}");
            await _uiFactory.CreateMessageWindow($"This craft cannot be spawned. {exception.Message}");
            return null;
        }
    }

    private async Task<InteractableObject?> CreatePlain(ResourceEntity resource, Pose pose)
    {
        InteractableObject? entity = await _entityFactory.CreateEntity(resource, pose.Position, pose.Rotation, null);
        if (!entity.IsAlive())
            return null;

        if (TakeControlOnSpawn && resource.ResourceTags.Contains(ResourceTag.Animal))
            entity.TakeControl();

        if (resource is ClothEntity || IsCarried(resource))
            TryHandOver(entity, _caughtHumanoid);

        return entity;
    }

    /// <summary>
    /// The item only comes into being at the marker's point before it is taken, so no hit is
    /// required here, unlike in SpawnEntity.
    /// </summary>
    private async Task<InteractableObject?> CreateInHand(ResourceEntity resource)
    {
        InteractableObject? item = await _entityFactory.CreateEntity(resource, _hit.Point, Quaternion.Identity, null);
        // The player's place is read again, as it may have changed during the load. Anything but a
        // humanoid makes the hand-over fail.
        if (!item.IsAlive() || TryHandOver(item, Player.Presence.Place as Humanoid))
            return item;

        // An item that nobody took would stay in the world; the null keeps Announced from counting
        // it.
        item.SceneObject.Destroy();
        return null;
    }
}
