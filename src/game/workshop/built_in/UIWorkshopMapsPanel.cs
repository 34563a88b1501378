namespace _Tarnwick._0._CodeBase.UI.Workshop;

using CodeBase.Infrastructure.Systems.ResourceSystem;

/// <summary>The workshop maps that come with the game. One that belongs to a mod is listed while that mod is installed.</summary>
public sealed class UIWorkshopMapsPanel : WorkshopListPanel<WorkshopMapEntity>
{
    protected override List<WorkshopMapEntity> Entities => StaticData.GetAllWorkshopScenesData().FindAll(map => !map.LacksItsMod);

    protected override async Task<WorkshopItemButton<WorkshopMapEntity>> CreateButton(WorkshopMapEntity entity) =>
        await Factory.CreateWorkshopLocationButton(entity, _root);
}
