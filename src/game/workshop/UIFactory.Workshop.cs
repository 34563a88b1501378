/*
 * Creates the buttons for workshop maps, stickmen and vehicles, all through one generic method
 * that pairs each button type with its entity type.
 */
namespace CodeBase.Infrastructure.Factories;

using CodeBase.Infrastructure.Systems.ResourceSystem;

public sealed partial class UIFactory
{
    public Task<UIWorkshopMapButton> CreateWorkshopLocationButton(WorkshopMapEntity entity, Transform parent) =>
        CreateWorkshopButton<UIWorkshopMapButton, WorkshopMapEntity>(entity, parent);

    public Task<UIWorkshopStickmanSaveButton> CreateWorkshopStickmanButton(StickmanSaveEntity entity, Transform parent) =>
        CreateWorkshopButton<UIWorkshopStickmanSaveButton, StickmanSaveEntity>(entity, parent);

    public Task<UIWorkshopVehicleCraftSaveButton> CreateWorkshopVehicleCraftButton(VehicleCraftSaveEntity entity, Transform parent) =>
        CreateWorkshopButton<UIWorkshopVehicleCraftSaveButton, VehicleCraftSaveEntity>(entity, parent);

    private async Task<TButton> CreateWorkshopButton<TButton, TEntity>(TEntity entity, Transform parent)
        where TButton : WorkshopItemButton<TEntity>
        where TEntity : ResourceEntity
    {
        // The class name is what is handed to Create, so renaming a button class changes what is
        // asked for. Construct runs before the button is returned, so callers get it with its
        // entity already given to it.
        TButton button = await Create<TButton>(typeof(TButton).Name, parent);
        button.Construct(entity);
        return button;
    }
}
