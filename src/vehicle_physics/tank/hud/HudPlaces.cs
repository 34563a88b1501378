namespace Pelloran.Ironrut;

using Tarnwick.Engine.Rendering;
using Tarnwick.Engine.UI;

/// <summary>Where on the screen the HUD puts things.</summary>
internal static class HudPlaces
{
    /// <summary>Pixels for each unit of the width that the HUD was laid out for.</summary>
    public static float Ratio => Host.ScreenSize.X / Canvas.DesignSize.X;

    /// <returns>Null for a point behind the camera.</returns>
    public static Vector2? Of(Vector3 point) => Camera.Main?.WorldToScreen(point) is { Z: >= 0f } seen ? seen.XY : null;

    public static void PutAt(this Transform element, Vector2 place) => element.Position = new Vector3(place, 0f);
}
