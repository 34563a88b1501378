namespace Tarnwick.Providers.Web;

/// <summary>Shows the game's own text pages in place of web pages.</summary>
public sealed class LocalPageViewer : IPageViewer
{
    public LocalPageView? LastView { get; private set; }

    public IPageView Create(PageStyle style) => LastView = new LocalPageView(style);
}
