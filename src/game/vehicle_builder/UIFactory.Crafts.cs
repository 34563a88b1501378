/*
 * Creates the buttons that stand for saved crafts, each by the same two steps: await the instance
 * under the parent, then hand it the save with Init, so a caller only gets a button that is filled
 * in.
 */
namespace CodeBase.Infrastructure.Factories;

using CodeBase.UI.Crafts;

public sealed partial class UIFactory
{
    public async Task<UIVehicleBuildingSaveButton> CreateVehicleSaveDataButton(VehicleCraftSaveFile save, Transform parent)
    {
        // The name asked for is that of the class itself, so renaming the class changes the
        // request too.
        UIVehicleBuildingSaveButton entry = await Create<UIVehicleBuildingSaveButton>(nameof(UIVehicleBuildingSaveButton), parent);
        entry.Init(save);
        return entry;
    }

    public async Task<UIVehicleBuildingSandboxSavePreviewButton> CreateVehicleBuildingSandboxSavePreviewButton(
        VehicleCraftSaveFile save, Transform parent)
    {
        UIVehicleBuildingSandboxSavePreviewButton button =
            await Create<UIVehicleBuildingSandboxSavePreviewButton>(nameof(UIVehicleBuildingSandboxSavePreviewButton), parent);
        button.Init(save);
        return button;
    }
}
