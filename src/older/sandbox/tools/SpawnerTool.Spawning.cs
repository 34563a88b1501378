/*
 * Spawns the chosen entity at the ghost's pose, to stand there or to go into a hand. Both ways run
 * through Spawn, which checks that there is something to spawn, awaits the creator it is given,
 * and only then reports the success and plays the sound. Create picks the factory call by the kind
 * of entity, and fighters also take the allegiance and colour of the chosen team.
 */
using CodeBase.Gameplay.Sandbox;
using Game.InteractiveSystem;
using Game.Older;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.UI;

public sealed partial class SpawnerTool
{
    public const string ZombieID = "c82e49e012df3f348820488655b59964";
    public const string SokobanCrateID = "31e626e6df166e24c9b9ea62b40649a5";

    /// <summary>Bodies that start at exactly one point cannot tell which way to part.</summary>
    private const float Jitter = 0.001f;

    private IGameplayTasksService _gameplayTasksService = null!;

    /// <summary>
    /// Built anew at each read, so no two fighters share their lists of tags.
    /// </summary>
    private CharacterParameters Allegiance => SpawnParameters.ToCharacterParameters();

    public void Construct(IGameplayTasksService gameplayTasksService) => _gameplayTasksService = gameplayTasksService;

    public void SpawnOnPlace() => Spawn(Create).Unawaited();

    public void SpawnInGrabber() => SpawnInHandOf(Grabber);

    /// <summary>Into the hand of what the player controlled before the free camera.</summary>
    public void SpawnInPlayerHand() => SpawnInHandOf(Player.LastInteractable.IfAlive()?.GetInteractive<IGrabber>());

    private static Vector3 Jittered(Vector3 position) =>
        position + new Vector3(Chance.Range(-Jitter, Jitter), Chance.Range(-Jitter, Jitter), Chance.Range(-Jitter, Jitter));

    private void SpawnInHandOf(IGrabber? grabber) => Spawn(async (resource, pose) =>
    {
        InteractableObject item = await Create(resource, pose);
        // The grabber may have gone while the item was being made, so it is checked after the
        // await. With no grabber, or an item that cannot be grabbed, the item is left where it was
        // created.
        if (grabber.IsAlive() && item.GetInteractive<Game.InteractiveSystem.IGrabbable>() is { } grabbable)
            grabber.Grab(grabbable);
        return item;
    }).Unawaited();

    private async Task Spawn(Func<ResourceEntity, Pose, Task<InteractableObject>> create)
    {
        // Stops when nothing is chosen, when the entity is in development or hidden, or when there
        // is no ghost to give a pose.
        if (SpawningResource is not { EntityStatus: not (EntityStatus.InDevelopment or EntityStatus.Hidden) } resource || Ghost is null)
            return;

        await create(resource, Ghost.Pose);
        Analytics.SendEntitySpawnedEvent(resource.ResourceName);
        if (resource.ID is ZombieID or SokobanCrateID)
            _gameplayTasksService.IncreaseGameplayTaskProgressByID(resource.ID == ZombieID ? TaskID.ZombieInvasion : TaskID.Sokoban);
        _spawnSource.IfAlive()?.Play();
    }

    /// <summary>
    /// The first arm that fits wins, so a CharacterEntity is made as a character even if it is
    /// marked as a vehicle. Vehicles get the exact position, the rest a jittered one.
    /// </summary>
    private Task<InteractableObject> Create(ResourceEntity resource, Pose pose) => resource switch
    {
        CharacterEntity => CreateCharacter(resource, pose),
        { Vehicle: true } or { EntityType: EntityType.Car or EntityType.Helicopter } =>
            EntitiesFactory.CreateVehicle(resource.ID, pose.Position, pose.Rotation, driverID: ""),
        _ => CreateObject(resource, pose),
    };

    private Task<InteractableObject> CreateCharacter(ResourceEntity resource, Pose pose) => InTeamColour(
        EntitiesFactory.CreateCharacter(resource.ID, Jittered(pose.Position), pose.Rotation, spawnDefaultGrabObject: true, Allegiance));

    private Task<InteractableObject> CreateObject(ResourceEntity resource, Pose pose) => resource.Subgroup == Subgroup.Toilets
        ? InTeamColour(EntitiesFactory.CreateSkibidi(resource.ID, Jittered(pose.Position), pose.Rotation, Allegiance))
        : EntitiesFactory.CreateProp(resource.ID, Jittered(pose.Position), pose.Rotation);

    private async Task<InteractableObject> InTeamColour(Task<InteractableObject> creation)
    {
        // Read before the await, in the same run as the allegiance, so a switch of team during
        // creation cannot paint a red fighter blue.
        Material? colour = TeamMaterial;
        InteractableObject fighter = await creation;
        if (colour is not null)
            InteractableObjectHighlighter.HighlightInteraciveObject(fighter, colour);
        return fighter;
    }
}
