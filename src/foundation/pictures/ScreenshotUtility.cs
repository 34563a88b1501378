/*
 * Captures a camera's view as a texture of the requested size, and throws when the main camera is
 * wanted but the scene has none.
 */
using Tarnwick.Engine.Rendering;

public static class ScreenshotUtility
{
    public static Texture TakeScreenshot(Camera camera, int width, int height) => camera.Capture(width, height);

    /// <summary>What the main camera sees, without the windows.</summary>
    public static Texture TakeScreenshot(int width, int height) =>
        TakeScreenshot(Camera.Main ?? throw new InvalidOperationException("The scene has no main camera."), width, height);
}
