/*
 * Lists the stickman entities and passes the choice made on any of its buttons on as
 * StickmanSelected.
 */
using CodeBase.Infrastructure.Systems.ResourceSystem;

/// <summary>The stickmen that come with the game.</summary>
public sealed class UIWorkshopStickmansPanel : WorkshopListPanel<StickmanSaveEntity>
{
    public event Action<StickmanSaveEntity>? StickmanSelected;

    protected override List<StickmanSaveEntity> Entities => StaticData.GetAllStickmanEntities();

    protected override async Task<WorkshopItemButton<StickmanSaveEntity>> CreateButton(StickmanSaveEntity entity)
    {
        UIWorkshopStickmanSaveButton button = await Factory.CreateWorkshopStickmanButton(entity, _root);
        // Attached once, at creation. The buttons are kept when the panel is hidden, so this needs
        // no repeating.
        button.SaveSelected += selected => StickmanSelected?.Invoke(selected);
        return button;
    }
}
