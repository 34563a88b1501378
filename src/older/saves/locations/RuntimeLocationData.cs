/*
 * Keeps three tables of wrapped entities with their ids and turns two of them into a save record
 * on request. Entities arrive from the older factory's events once Init has run, or directly from
 * LocationLoader for those made by the current factory. They leave when their Destroyed event
 * fires, or at the next GetSaveLocationData if they died without it. LocationSaver asks for the
 * record and adds the name or the autosave mark.
 */
using Game.InteractiveSystem;

/// <summary>Knows what has been spawned in an older location, and under which ids, so that it can be saved.</summary>
[Shared]
public sealed class RuntimeLocationData(EntitiesFactory entitiesFactory, LocationsService locationsService) : IDisposable
{
    /// <summary>
    /// Insertion order is kept, so a save lists its props in the order of their registration, and a
    /// restore spawns them in that order.
    /// </summary>
    private readonly OrderedDictionary<LocationObject, string> _entities = [];
    /// <summary>
    /// Not written to the save, but needed to find the id of a driver.
    /// </summary>
    private readonly OrderedDictionary<LocationObject, string> _characters = [];
    private readonly OrderedDictionary<LocationObject, string> _vehicles = [];

    /// <summary>From now on registers whatever the older factory creates.</summary>
    public void Init()
    {
        // To be run once: a second run would wrap and register each new entity twice, and the save
        // would hold it twice. Dispose takes off one subscription of each.
        entitiesFactory.EntityCreated += RegisterProp;
        entitiesFactory.CharaterCreated += RegisterCharacter;
        entitiesFactory.VehicleCreated += RegisterVehicle;
    }

    public void Dispose()
    {
        entitiesFactory.EntityCreated -= RegisterProp;
        entitiesFactory.CharaterCreated -= RegisterCharacter;
        entitiesFactory.VehicleCreated -= RegisterVehicle;
    }

    public void OnEntityCreated(string id, LocationObject created) => Register(_entities, "Prop", id, created);

    public void CharaterCreated(string id, LocationObject created) => Register(_characters, "Character", id, created);

    public void VehicleCreated(string id, LocationObject created) => Register(_vehicles, "Vehicle", id, created);

    public void InteractableObjectDestroyed(LocationObject destroyed)
    {
        // Removal is tried on all three tables, since the wrapper does not say which holds it, and
        // removing an absent key does nothing.
        destroyed.Destroyed -= InteractableObjectDestroyed;
        _entities.Remove(destroyed);
        _characters.Remove(destroyed);
        _vehicles.Remove(destroyed);
    }

    /// <summary>The props and the vehicles; characters are not saved. Naming the save is up to the caller.</summary>
    public LocationSaveData GetSaveLocationData()
    {
        if (locationsService.CurrentLocation is not { } location)
            return new LocationSaveData();

        // Drops entities that are gone, whose transforms could no longer be read. ToList is needed
        // because the handler changes the tables that the query is reading.
        _entities.Keys.Concat(_characters.Keys).Concat(_vehicles.Keys).Where(known => !known.Entity.IsAlive()).ToList()
            .ForEach(InteractableObjectDestroyed);
        // The table and IsVehicle have to agree: a vehicle registered as a prop is left out, and
        // so is a plain object registered as a vehicle.
        return new LocationSaveData
        {
            LocationResourceID = location.ID,
            InteractableObjectsSaveDatas =
            [
                .. _entities.Where(prop => prop.Key is { IsVehicle: false, IsUnsavable: false })
                    .Select(prop => Describe(prop, new InteractableObjectSaveData { Freezed = prop.Key.IsFreezed })),
            ],
            VehicleSaveData =
            [
                .. _vehicles.Where(vehicle => vehicle.Key is { IsVehicle: true, IsUnsavable: false })
                    .Select(vehicle => Describe(vehicle, new VehicleSaveData { DriverResourceID = IdOf(vehicle.Key.Driver) })),
            ],
        };
    }

    private static T Describe<T>(KeyValuePair<LocationObject, string> entry, T record) where T : InteractableObjectSaveData
    {
        // Rotation and scale come from the root, but the position comes from SpawnPosition, which
        // can differ from it. The same record is returned, so the fields that the caller has set
        // are kept.
        Transform root = entry.Key.Root;
        (record.ResourceID, record.Position) = (entry.Value, entry.Key.SpawnPosition);
        (record.Rotation, record.Scale) = (root.Rotation, root.LocalScale);
        return record;
    }

    /// <summary>
    /// Compares Entity because the driver arrives unwrapped. Without a match the default pair gives
    /// a null id, as for a vehicle without a driver.
    /// </summary>
    private string? IdOf(Component? entity) => _entities.Concat(_characters).FirstOrDefault(entry => entry.Key.Entity == entity).Value;

    /// <summary>A creature counts as a character: no save holds its side, its temper or its death.</summary>
    private void RegisterProp(string id, InteractableObject created)
    {
        if (created.HasInteractive<ISkibidi>())
            RegisterCharacter(id, created);
        else
            OnEntityCreated(id, LocationObject.Of(created));
    }

    private void RegisterCharacter(string id, InteractableObject created) => CharaterCreated(id, LocationObject.Of(created));

    private void RegisterVehicle(string id, InteractableObject created) => VehicleCreated(id, LocationObject.Of(created));

    private void Register(OrderedDictionary<LocationObject, string> table, string kind, string id, LocationObject created)
    {
        // Pairs with the unsubscription in InteractableObjectDestroyed, and lets an entity leave
        // its table without the caller's help.
        created.Destroyed += InteractableObjectDestroyed;
        table[created] = id;
        Log.Info($"{kind} registered:{id}/{created}");
    }
}
