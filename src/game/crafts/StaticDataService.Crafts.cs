/*
 * Lists the craft entities among the static data, either all of them or only those that IsUnlocked
 * accepts.
 */
namespace CodeBase.Infrastructure.Services;

using CodeBase.Infrastructure.Systems.ResourceSystem;

public sealed partial class StaticDataService
{
    public List<VehicleCraftSaveEntity> GetAllVehicleCraftEntities() => EntitiesOf<VehicleCraftSaveEntity>();

    public List<VehicleCraftSaveEntity> GetUnlockedVehicleCraftEntities() => EntitiesOf<VehicleCraftSaveEntity>().FindAll(IsUnlocked);
}
