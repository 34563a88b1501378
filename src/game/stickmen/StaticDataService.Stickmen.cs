/*
 * Lists the stickmen that ship with the game, either all of them or those that pass IsUnlocked.
 */
namespace CodeBase.Infrastructure.Services;

using CodeBase.Infrastructure.Systems.ResourceSystem;

public sealed partial class StaticDataService
{
    public List<StickmanSaveEntity> GetAllStickmanEntities() => EntitiesOf<StickmanSaveEntity>();

    public List<StickmanSaveEntity> GetUnlockedStickmanEntities() => EntitiesOf<StickmanSaveEntity>().FindAll(IsUnlocked);
}
