using Tarnwick.Engine.Input;
using Tarnwick.Engine.Rendering;

/// <summary>On the 0 key, saves what the main camera sees to the data folder, at twice the size of the screen.</summary>
public sealed class ScreenshotMaker : Component
{
    private const string FileName = "scr.png";
    private const float Enlargement = 2f;

    protected override void EachFrame()
    {
        if (!Keyboard.WentDown(Key.Digit0) || Camera.Main is not { } view)
            return;

        Vector2 size = Host.ScreenSize * Enlargement;
        AtomicFile.WriteBytes(Path.Combine(Host.DataFolder, FileName), view.Capture((int)size.X, (int)size.Y).EncodePng());
    }
}
