namespace Tarnwick.Engine.Rendering;

/// <summary>Draws a camera's view off screen and reads it back.</summary>
public interface ICameraCapturer
{
    Texture Capture(Camera camera, int width, int height);
}
