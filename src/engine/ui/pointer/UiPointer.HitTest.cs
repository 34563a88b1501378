/*
 * Finds the frontmost object under a screen point. Canvases are tried from the last to the first,
 * and HitTree asks a rectangle's children, last child first, before the rectangle itself, so the
 * first match is the one in front.
 */
namespace Tarnwick.Engine.UI;

public static partial class UiPointer
{
    /// <summary>The frontmost object with a graphic that blocks the pointer at a screen point.</summary>
    public static SceneObject? HitTest(Vector2 screenPoint)
    {
        List<Canvas> layers = Canvases.Layers();
        for (int i = layers.Count - 1; i >= 0; i--)
        {
            if (CanBeHitWithin(layers[i].Rect.Parent) && HitTree(layers[i].Rect, screenPoint) is { } hit)
                return hit.SceneObject;
        }

        return null;
    }

    private static bool CanBeHitWithin(UiRect? rect) =>
        rect is null || (!LetsThrough(rect) && rect.Get<Canvas>() is not { IsRunning: false } && CanBeHitWithin(rect.Parent));

    private static bool LetsThrough(UiRect rect) => rect.Running<UiGroup>() is { BlocksPointer: false };

    private static UiRect? HitTree(UiRect rect, Vector2 point)
    {
        // A clipper that misses the point rules out the whole subtree; with no running clipper the
        // comparison yields false and the search goes on.
        if (LetsThrough(rect) || rect.Running<Clipper>()?.ScreenBounds.Contains(point) == false)
            return null;

        List<UiRect> children = rect.Children;
        for (int i = children.Count - 1; i >= 0; i--)
        {
            if (Canvases.FollowsParent(children[i]) && HitTree(children[i], point) is { } hit)
                return hit;
        }

        foreach (Component component in rect.SceneObject.Components)
        {
            // A rectangle without such a graphic is never hit itself, though its children can be.
            if (component is Graphic { IsRunning: true, BlocksPointer: true })
                return rect.Contains(point) ? rect : null;
        }

        return null;
    }
}
