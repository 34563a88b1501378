/*
 * Makes the list button for one saved vehicle craft, loaded under its class name and filled by
 * Init before the caller gets it.
 */
namespace CodeBase.Infrastructure.Factories;

using CodeBase.UI.Crafts;

public sealed partial class UIFactory
{
    public async Task<UIVehicleBuildingSaveButton> CreateVehicleSaveDataButton(VehicleCraftSaveFile save, Transform parent)
    {
        UIVehicleBuildingSaveButton entry = await Create<UIVehicleBuildingSaveButton>(nameof(UIVehicleBuildingSaveButton), parent);
        entry.Init(save);
        return entry;
    }
}
