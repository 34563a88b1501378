/*
 * Lists the craft entities and passes the choice made on any of its buttons on as
 * VehicleCraftSelected.
 */
using CodeBase.Infrastructure.Systems.ResourceSystem;

/// <summary>The crafts that come with the game.</summary>
public sealed class UIWorkshopVehicleCraftsPanel : WorkshopListPanel<VehicleCraftSaveEntity>
{
    public event Action<VehicleCraftSaveEntity>? VehicleCraftSelected;

    protected override List<VehicleCraftSaveEntity> Entities => StaticData.GetAllVehicleCraftEntities();

    protected override async Task<WorkshopItemButton<VehicleCraftSaveEntity>> CreateButton(VehicleCraftSaveEntity entity)
    {
        UIWorkshopVehicleCraftSaveButton button = await Factory.CreateWorkshopVehicleCraftButton(entity, _root);
        // The panel creates each button once and keeps it, so one subscription lasts through later
        // hiding and showing.
        button.SaveSelected += selected => VehicleCraftSelected?.Invoke(selected);
        return button;
    }
}
