namespace Tarnwick.Engine.UI;

/// <summary>Finds things on the screen as a player would: by what they say, and only while they show.</summary>
public static class UiSearch
{
    /// <summary>Everything that shows, front to back. What is merely scrolled out of view counts as showing.</summary>
    public static List<UiRect> Shown()
    {
        List<UiRect> shown = [];
        foreach (Canvas layer in Canvases.Layers())
        {
            if (Canvases.OpacityOf(layer.Rect.Parent) > 0f)
                Collect(layer.Rect, shown);
        }

        shown.Reverse();
        return shown;
    }

    public static List<string> VisibleTexts() => [.. Shown().Select(TextOf).OfType<string>().Where(text => text.Length > 0)];

    /// <summary>Labels with that text, whatever its case, then objects of that name; each group front to back.</summary>
    public static List<UiRect> FindAll(string textOrName)
    {
        List<UiRect> shown = Shown();
        IEnumerable<UiRect> byText = shown.Where(rect => string.Equals(TextOf(rect), textOrName, StringComparison.OrdinalIgnoreCase));
        return [.. byText.Union(shown.Where(rect => rect.SceneObject.Name == textOrName))];
    }

    /// <summary>The first match that belongs to a control, or else the first of all.</summary>
    public static UiRect? Find(string textOrName) =>
        FindAll(textOrName).OrderBy(rect => rect.GetInParents<Control>() is null).FirstOrDefault();

    /// <summary>Scrolls every list around a rectangle until it is in view.</summary>
    public static void Reveal(UiRect rect)
    {
        foreach (ScrollView view in rect.GetAllInParents<ScrollView>())
            view.Reveal(rect);
    }

    /// <summary>Whether a press at the point would arrive at the rectangle or its control, with nothing else in the way.</summary>
    public static bool Reaches(UiRect rect, Vector2 screenPoint)
    {
        Transform owner = (rect.GetInParents<Control>() ?? rect.GetInParents<IPressTarget>() as Component ?? rect).Transform;
        return UiPointer.HitTest(screenPoint) is { } hit && hit.Transform.IsWithin(owner)
            && (hit.GetInParents<Control>() is not { } nearest || owner.IsWithin(nearest.Transform));
    }

    private static string? TextOf(UiRect rect) => rect.Running<Label>()?.PlainText.Trim();

    private static void Collect(UiRect rect, List<UiRect> shown)
    {
        if (rect.Running<UiGroup>() is { Opacity: <= 0f })
            return;

        shown.Add(rect);
        foreach (UiRect child in rect.Children.Where(Canvases.FollowsParent))
            Collect(child, shown);
    }
}
