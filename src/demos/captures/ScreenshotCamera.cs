/*
 * Renders one picture through a camera at a multiple of the set size, writes it through Captures
 * and opens the file. TakeScreenshot does the work, and GetScreenShotName makes the path from the
 * final size.
 */
using System.Globalization;
using Tarnwick.Engine.Rendering;
using Tarnwick.Providers;

/// <summary>Takes large pictures through a camera. Keep it disabled: once enabled, it removes its object as a leftover.</summary>
public sealed class ScreenshotCamera : Component
{
    /// <summary>Without one, it is the one on this object.</summary>
    [Authored] internal Camera? _camera;
    [Authored] internal int _screenshotWidth;
    [Authored] internal int _screenshotHeight;
    [Authored] internal int _scale = 1;
    [Authored] internal bool _isTransparent;
    [Authored] internal string _savePath = "";
    [Authored] internal bool _useSceneNameAsScreenshotName = true;

    public void TakeScreenshot()
    {
        (int width, int height) = (_screenshotWidth * _scale, _screenshotHeight * _scale);
        Texture picture = (_camera ?? Require<Camera>()).Capture(width, height);
        string path = GetScreenShotName(width, height);
        Captures.Write(path, _isTransparent ? picture.EncodePng() : picture.EncodeOpaquePng());
        Log.Info($"Took screenshot to: {path}");
        OutsideServices.Current.Links.Open(Path.GetFullPath(path));
    }

    /// <summary>
    /// Named after the scene, the path is the same for each picture of it. Otherwise the size and
    /// the time to the second tell them apart: 1920 by 1080 at scale 2 begins with
    /// screen_3840x2160.
    /// </summary>
    public string GetScreenShotName(int width, int height) => Path.Combine(_savePath, _useSceneNameAsScreenshotName
        ? $"{SceneDirector.Current?.AssetName}.png"
        : $"screen_{width}x{height}_{DateTime.Now.ToString("yyyy-MM-dd_HH-mm-ss", CultureInfo.InvariantCulture)}.png");

    protected override void WhenEnabled() => SceneObject.Destroy();
}
