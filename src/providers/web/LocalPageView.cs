/*
 * Keeps the visited pages in a list, with _place marking the current one, and shows that page in a
 * PageWindow while the view is open. Moving through the history, opening, closing and resizing all
 * end in Redraw, which replaces the window instead of updating it.
 */
namespace Tarnwick.Providers.Web;

/// <summary>One open page, and the pages that came before and after it.</summary>
public sealed class LocalPageView(PageStyle style) : IPageView
{
    private const int NotFoundCode = 404;

    private readonly List<TextPage> _history = [];
    /// <summary>
    /// At -1 nothing is loaded and Page is null.
    /// </summary>
    private int _place = -1;
    private SceneObject? _window;

    public event Action<ProviderError>? LoadFailed;

    public PageStyle Style { get; } = style;

    public bool IsOpen { get; private set; }

    public TextPage? Page => _history.ElementAtOrDefault(_place);

    public bool CanGoBack => _place > 0;

    public bool CanGoForward => _place < _history.Count - 1;

    public Func<bool>? MayClose { get; set; }

    public Rect Frame
    {
        get;
        set
        {
            field = value;
            Redraw();
        }
    }

    public void Load(string url)
    {
        // Drops the pages ahead of the current one. With A, B and C loaded and A showing, loading
        // D leaves A and D.
        _history.RemoveRange(_place + 1, _history.Count - _place - 1);
        _history.Add(Assets.ByPath.Load<TextPage>(url) ?? ReportMissing(url));
        Step(1);
    }

    public void Show()
    {
        IsOpen = true;
        Redraw();
    }

    /// <summary>Goes back (-1) or forward (1).</summary>
    public void Step(int direction)
    {
        // Needs at least one loaded page, since Math.Clamp throws when its upper bound is -1.
        _place = Math.Clamp(_place + direction, 0, _history.Count - 1);
        Redraw();
    }

    public void Close()
    {
        // Only an explicit false keeps the view open. Without MayClose the result is null, and it
        // closes.
        if (!IsOpen || MayClose?.Invoke() == false)
            return;

        IsOpen = false;
        Redraw();
    }

    private void Redraw()
    {
        _window?.Destroy();
        _window = IsOpen ? PageWindow.Open(this) : null;
    }

    private TextPage ReportMissing(string url)
    {
        MainThread.Post(() => LoadFailed?.Invoke(new ProviderError(NotFoundCode, "The page is not part of the game.")));
        // This page enters the history like any other, so stepping back and forward still works.
        return new TextPage("Page not found", [new PageSection("Nothing here", $"The game has no page at {url}")], []);
    }
}
