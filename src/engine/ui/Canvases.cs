namespace Tarnwick.Engine.UI;

/// <summary>All enabled canvases: lays them out once a frame and keeps them in drawing order.</summary>
internal static class Canvases
{
    private static readonly List<Canvas> Enabled = [];
    private static readonly List<Canvas> Sorted = [];

    static Canvases()
    {
        FrameLoop.On(FramePhase.Presentation, LayOut);
        Runtime.OnReset(Enabled.Clear);
        UiPointer.Listen();
    }

    public static void Add(Canvas canvas) => Enabled.Add(canvas);

    public static void Remove(Canvas canvas) => Enabled.Remove(canvas);

    public static void LayOut()
    {
        foreach (Canvas canvas in Enabled)
        {
            if (!canvas.IsOutermost)
                continue;

            canvas.CoverScreen();
            canvas.Rect.Arrange();
        }
    }

    /// <summary>The canvases that are drawn by themselves, laid out, back to front. The list is reused by the next call.</summary>
    public static List<Canvas> Layers()
    {
        LayOut();
        Sorted.Clear();
        foreach (Canvas canvas in Enabled)
        {
            if (!canvas.IsOwnLayer)
                continue;

            int index = Sorted.Count;
            while (index > 0 && Sorted[index - 1].SortOrder > canvas.SortOrder)
                index--;

            Sorted.Insert(index, canvas);
        }

        return Sorted;
    }

    /// <summary>Whether a rectangle is drawn along with its parent, and not hidden or lifted out by a canvas of its own.</summary>
    public static bool FollowsParent(UiRect rect) => rect.Get<Canvas>() is not { } canvas || (canvas.IsRunning && !canvas.SortsByItself);

    /// <summary>What the groups and canvases from a rectangle upwards leave of its opacity.</summary>
    public static float OpacityOf(UiRect? rect)
    {
        float opacity = 1f;
        for (; rect is not null; rect = rect.Parent)
            opacity *= rect.Get<Canvas>() is { IsRunning: false } ? 0f : rect.Running<UiGroup>()?.Opacity ?? 1f;

        return opacity;
    }
}
