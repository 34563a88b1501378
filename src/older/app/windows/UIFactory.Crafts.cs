/*
 * Makes buttons for vehicle save files. Both methods take the same file and differ only in the
 * button class, whose short name is also the address of the template that CreateButton loads.
 */
namespace Game.Older;

using CodeBase.UI.Crafts;

// The buttons that stand for saved crafts.
public sealed partial class UIFactory
{
    public Task<UIVehicleBuildingSaveButton> CreateVehicleSaveDataButton(VehicleCraftSaveFile vehicleSaveFile, Transform parent) =>
        CreateButton<UIVehicleBuildingSaveButton>(parent, button => button.Init(vehicleSaveFile));

    public Task<UIVehicleBuildingSandboxSavePreviewButton> CreateVehicleBuildingSandboxSavePreviewButton(
        VehicleCraftSaveFile vehicleSaveFile, Transform parent) =>
        CreateButton<UIVehicleBuildingSandboxSavePreviewButton>(parent, button => button.Init(vehicleSaveFile));
}
