/*
 * Takes the craft in the builder to the mod upload window. Upload records the craft as a temporary
 * save behind the loading panel, and OpenUploadWindow describes that save as mod data and hooks
 * the window's events. One CraftUploadStage goes through all of it: a changed name renames its
 * save, and closing the window finishes it.
 */
namespace CodeBase.UI.Crafts;

using _Tarnwick._0._CodeBase.UI.Workshop.NewWorkshop;
using CodeBase.Gameplay.Crafts;
using CodeBase.Infrastructure.Services;
using Tarnwick.Providers.Mods;

public sealed partial class UIVehicleBuildingWindow
{
    private FileManagementService _fileManagementService = null!;
    private InputService _inputService = null!;

    public void Construct(FileManagementService fileManagementService, InputService inputService) =>
        (_fileManagementService, _inputService) = (fileManagementService, inputService);

    private async Task Upload()
    {
        if (DataSaver is not { } saver)
        {
            Log.Error("VehicleBuildingDataSaver not found.");
            return;
        }

        _loadingPanel.Show();
        try
        {
            // The window may be destroyed during this wait, hence the check before a save is
            // recorded.
            await Wait.RealSeconds(ShortestCover);
            if (this.IsAlive())
                await OpenUploadWindow(new CraftUploadStage(_fileManagementService, saver.Record(CraftUploadStage.TempVehicleSaveName)));
        }
        catch (Exception exception) when (FileManagementService.IsFileProblem(exception))
        {
            // File problems end here with a message. Other exceptions leave through the task,
            // after the finally block has hidden the panel.
            Log.Error($"Failed to create temporary vehicle save for upload. {exception.Message}");
            _uiFactory.CreateMessageWindow($"The craft could not be prepared. {exception.Message}").Unawaited();
        }
        finally
        {
            _loadingPanel.IfAlive()?.Hide();
        }
    }

    private async Task OpenUploadWindow(CraftUploadStage stage)
    {
        var mod = new ModData
        {
            Name = stage.Save.SaveName,
            Description = "This is a vehicle",
            Logo = await stage.Save.GetOrLoadIconTextureAsync(),
            FolderPath = stage.Save.Directory!.FullName,
            Tag = ModTags.Craft,
        };
        if (await UIService.OpenWindow<UIUploadModWindow>(mod, _loadingPanel) is not { } window)
            return;

        // Added only once a window exists, so that WindowClosed can pair it with its removal.
        _inputService.AddVehicleBuildingBlock();
        window.PreBuildModDataModifier += change =>
        {
            // The rename comes first, because the folder path below is read from the save after
            // it.
            stage.Rename(change.Name);
            (change.Data.Name, change.Data.FolderPath) = (change.Name, stage.Save.Directory!.FullName);
        };
        window.WindowClosed += _ =>
        {
            _inputService.RemoveVehicleBuildingBlock();
            // The builder takes over a saved name only when Finish hands back a save.
            if (stage.Finish(window.LastUploadSucceeded) is { } kept)
                DataSaver?.MarkSaved(kept.SaveName);
        };
    }
}
