/*
 * Makes vehicles by id or by descriptor; both ways end in InstantiateEntity, which loads the
 * template and sets the vehicle up.
 */
namespace CodeBase.Infrastructure.Factories;

using CodeBase.Gameplay.Entities._Base;
using CodeBase.Infrastructure.Systems.ResourceSystem;

public sealed partial class EntityFactory
{
    /// <summary>
    /// An id without a descriptor, or one of another kind, becomes null in the cast, so the awaited
    /// task fails with ArgumentNullException.
    /// </summary>
    public Task<Vehicle> CreateVehicle(string id, Vector3 position, Quaternion rotation, Transform? parent = null) =>
        CreateVehicle((_staticDataService.GetEntityById(id) as VehicleEntity)!, position, rotation, parent);

    /// <summary>Makes the vehicle alone: seating a driver is for the caller.</summary>
    public Task<Vehicle> CreateVehicle(
        VehicleEntity vehicleEntity, Vector3 position, Quaternion rotation, Transform? parent = null, bool skipInitialization = false) =>
        InstantiateEntity<Vehicle>(vehicleEntity, position, rotation, parent, skipInitialization);
}
