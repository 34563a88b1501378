using Tarnwick.Engine.Rendering;

/// <summary>Takes pictures of what the main camera sees.</summary>
public interface IScreenshotTaker
{
    /// <summary>Writes <paramref name="name"/>.png into the folder once this frame's updates are done.</summary>
    void TakeScreenshot(string path, string name);

    Texture TakeScreenshot(int heigth, int width);
}
