/*
 * Creates a craft's button under the given parent and has Init bind it to its save file; callers
 * must allow for a null result.
 */
namespace Game.Older;

using CodeBase.UI.Crafts;

// The buttons that stand for saved crafts.
public sealed partial class UIFactory
{
    public Task<UIVehicleBuildingSandboxSavePreviewButton?> CreateVehicleBuildingSandboxSavePreviewButton(
        VehicleCraftSaveFile vehicleSaveFile, Transform parent) =>
        CreateButton<UIVehicleBuildingSandboxSavePreviewButton>(parent, button => button.Init(vehicleSaveFile));
}
