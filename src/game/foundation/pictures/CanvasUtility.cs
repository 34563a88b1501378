using Tarnwick.Engine.Rendering;
using Tarnwick.Engine.UI;

public static class CanvasUtility
{
    /// <summary>Where a point of the world shows on the canvas, counted from the canvas's middle.</summary>
    public static Vector2 WorldToCanvasPosition(this Canvas canvas, Vector3 worldPosition, Camera? camera = null) =>
        ((camera ?? Camera.Main!).WorldToViewport(worldPosition).XY - new Vector2(0.5f)) * canvas.Size;
}
