namespace Tarnwick.Providers.Web;

/// <summary>Makes views that show a page over the game.</summary>
public interface IPageViewer
{
    IPageView Create(PageStyle style);
}

/// <summary>The toolbar of a page view, and how the view comes in.</summary>
public sealed record PageStyle(string CloseLabel, Color ToolbarColor, Color TitleColor)
{
    public bool HasNavigation { get; init; }

    public bool CanZoom { get; init; }

    public float TransitionSeconds { get; init; }
}
