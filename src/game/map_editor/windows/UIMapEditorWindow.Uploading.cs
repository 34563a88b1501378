/*
 * Takes a picture of the open map, writes a newly named save with it and hands that save to the
 * upload window. A loading window covers these steps and is closed however they end. Whether the
 * save is kept is decided only when the upload window closes.
 */
namespace CodeBase.UI.Windows;

using _Tarnwick._0._CodeBase.UI.Workshop.NewWorkshop;
using Tarnwick.Engine.Rendering;

// The open map is uploaded from a save of its own, which stays among the player's maps if the upload succeeds.
public sealed partial class UIMapEditorWindow
{
    private const string MapTempSaveBaseName = "Map";

    private async Task Upload()
    {
        await UIService.OpenWindow<UILoadingWithParamsWindow>("Uploading...");
        // Started before the work and awaited after it, so that the two overlap and only the time
        // still missing is added.
        var busyEnough = Wait.RealSeconds(StagedMap.LeastBusySeconds);
        StagedMap? staged = null;
        try
        {
            await Wait.NextFrame;
            Texture preview = _controller.TakePreview();
            if (MakeTempSave(preview) is not { } save)
            {
                Log.Error("Failed to create temporary map save for upload.");
                return;
            }

            staged = new StagedMap(save);
            await busyEnough;
            UIUploadModWindow upload = await staged.Offer(UIService, "This is a map", preview, _loadingPanel);
            upload.WindowClosed += _ =>
            {
                if (upload.LastUploadSucceeded)
                    _controller.UnsavedWork.Settle();
                else
                    staged.Delete();
            };
        }
        catch (Exception exception)
        {
            Log.Error($"Failed to upload map.\n{exception.Message}");
            // Null if the failure came before a save was found, and then there is nothing to
            // delete.
            staged?.Delete();
        }
        finally
        {
            UIService.CloseWindow<UILoadingWithParamsWindow>();
        }
    }

    private LocationSaveFile? MakeTempSave(Texture preview)
    {
        List<LocationSaveFile> maps = _fileManagementService.GetAllMapEditorSaveFiles();
        string name;
        // Four hex digits, as in "Map 3FA2", give 65,536 names, so another is drawn while a save's
        // name or folder already has this one.
        do
            name = $"{MapTempSaveBaseName} {Guid.NewGuid().ToString()[..4].ToUpperInvariant()}";
        while (maps.Exists(map => map.SaveName == name || name.Equals(map.Directory.Name, StringComparison.OrdinalIgnoreCase)));

        Log.Info($"Temp map save name: {name}");
        _sceneHandler.MakeSave(name, preview, isMapEditor: true);
        // The list is read again to find the new save; null tells Upload that it isn't there.
        return _fileManagementService.GetAllMapEditorSaveFiles().Find(map => map.SaveName == name);
    }
}
