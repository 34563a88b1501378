/*
 * Creates a vehicle and, if asked, a driver for it through CreateCharacter. VehicleCreated comes
 * last, so its listeners find the driver already seated, and CharaterCreated has been raised for
 * that driver before.
 */
using Game.InteractiveSystem;
using Game.Older;

public sealed partial class EntitiesFactory
{
    public event Action<string, InteractableObject>? VehicleCreated;

    /// <param name="driverID">The character who is put at the wheel, or the empty string for none.</param>
    public async Task<InteractableObject> CreateVehicle(
        string id, Vector3 position, Quaternion rotation, string driverID, Transform? parent = null)
    {
        InteractableObject created = await Instantiate(Describe<ResourceEntity>(id), position, rotation, parent);
        // A driver is asked for but not created when the entity has no IVehicle part.
        if (driverID != "" && created.GetInteractive<IVehicle>() is { } vehicle)
        {
            InteractableObject driver = await CreateCharacter(driverID, position, rotation, spawnDefaultGrabObject: false);
            vehicle.PutDriver(driver.GetInteractive<ICharacter>()!);
            // Random driving needs the concrete Vehicle class; other kinds of IVehicle get their
            // driver and nothing more.
            if (vehicle is Vehicle car)
                RandomDriving.Begin(car);
        }

        VehicleCreated?.Invoke(id, created);
        return created;
    }
}
