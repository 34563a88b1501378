/*
 * Copies a saved map into a temporary folder, loads the copy as a save file and offers that for
 * upload. The folder is deleted before copying, after a failure and when the upload window closes,
 * so it has to outlive the Share method itself.
 */
namespace CodeBase.UI;

using Tarnwick.Engine.Rendering;

// Sharing uploads a copy, so that the saved map itself is never renamed or touched.
public sealed partial class UIMapEditorLoadSavePanel
{
    [Authored] internal UIPanel _loadingPanel = null!;

    /// <summary>The logo of a map that has no picture.</summary>
    [Authored] internal Texture _previewPlaceholder = null!;

    private static string TemporaryFolder => Path.Combine(Host.DataFolder, "Temp", "MAP_EDITOR");

    private async Task Share(LocationSaveFile saveFile)
    {
        ShareClicked?.Invoke();
        _loadingPanel.Show();
        // Taken before the copying and awaited after it, so the work counts towards the shortest
        // time the loading panel stays up.
        var busyEnough = Wait.RealSeconds(StagedMap.LeastBusySeconds);
        try
        {
            // Lets a frame pass with the panel shown before the copying, which is not awaited.
            await Wait.NextFrame;
            StagedMap.TryDeleteFolder(TemporaryFolder);
            var folder = new DirectoryInfo(SaveSharing.CopyDirectory(saveFile.Directory.FullName, TemporaryFolder));
            LocationSaveFile copy = _fileManagementService.GetLocationSaveFileFromFolder(folder)
                                    ?? throw new IOException("Failed to load temporary map save copy for upload.");
            Texture logo = copy.GetLocationPreviewTexture() ?? TextureEncodeUtil.MakeReadable(_previewPlaceholder);

            await busyEnough;
            UIWindow upload = await new StagedMap(copy).Offer(_uiService, copy.SaveName, logo, _loadingPanel);
            upload.WindowClosed += _ => StagedMap.TryDeleteFolder(TemporaryFolder);
        }
        catch (Exception exception)
        {
            Log.Error($"Failed to share map.\n{exception.Message}");
            StagedMap.TryDeleteFolder(TemporaryFolder);
        }
        finally
        {
            // Runs after success and failure alike; the panel may have been destroyed during the
            // waits.
            _loadingPanel.IfAlive()?.Hide();
        }
    }
}
