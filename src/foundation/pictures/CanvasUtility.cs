using Tarnwick.Engine.Rendering;
using Tarnwick.Engine.UI;

public static class CanvasUtility
{
    /// <summary>Where a point of the world shows on the canvas, counted from the canvas's middle.</summary>
    public static Vector2 WorldToCanvasPosition(this Canvas canvas, Vector3 worldPosition, Camera? camera = null) =>
        ((camera ?? Camera.Main!).WorldToViewport(worldPosition).XY - new Vector2(0.5f)) * canvas.Size;

    /// <summary>Puts a marker that is anchored at the canvas's middle on a point of the world, and hides it while that is behind.</summary>
    public static void PlaceMarker(this Canvas canvas, UiRect marker, Vector3 worldPosition)
    {
        bool isAhead = Camera.Main?.WorldToViewport(worldPosition).Z > 0f;
        marker.SceneObject.SetActive(isAhead);
        if (isAhead)
            marker.Offset = canvas.WorldToCanvasPosition(worldPosition);
    }
}
