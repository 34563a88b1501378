using CodeBase.Infrastructure.Services;
using Tarnwick.Engine.Rendering;

/// <summary>Captures the main camera into a texture at once, or into a file after the frame's updates.</summary>
public sealed class ScreenshotTaker : Component, IScreenshotTaker
{
    public int resWidth = 1024;
    public int resHeight = 576;

    private string? _pendingFile;

    /// <summary>A second request in one frame replaces the first.</summary>
    public void TakeScreenshot(string path, string name) => _pendingFile = Path.Combine(path, name + ".png");

    public Texture TakeScreenshot(int heigth, int width) =>
        (Camera.Main ?? throw new InvalidOperationException("There is no main camera to take a picture with.")).Capture(width, heigth);

    protected override void AfterUpdates()
    {
        if (_pendingFile is not { } file)
            return;

        _pendingFile = null;
        try
        {
            AtomicFile.WriteBytes(file, TakeScreenshot(resHeight, resWidth).EncodePng());
        }
        catch (Exception exception) when (FileManagementService.IsFileProblem(exception))
        {
            Log.Warning($"Cannot write the screenshot {file}: {exception.Message}");
        }
    }
}
