/*
 * Builds the overlay screen for a LocalPageView. Open reads the view's page, style and frame once,
 * while building, and puts a toolbar above a scrolling column of sections with the link buttons at
 * its end. The buttons hold no state of their own and call back into the view to close, step or
 * load.
 */
namespace Tarnwick.Providers.Web;

using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>Draws a page view: a toolbar over one column of text.</summary>
internal static class PageWindow
{
    private const float ColumnWidth = 720f;

    public static SceneObject Open(LocalPageView view)
    {
        ButtonNode close = Ui.Button(view.Style.CloseLabel).Primary();
        close.Widget.Clicked += view.Close;

        // Without a page, both the sections and the links are empty, so the sheet still opens with
        // a blank title and can be closed.
        Node text = Ui.Column([.. view.Page?.Sections.Select(Section) ?? [], Links(view)]).Gap(Theme.HugeGap).Width(ColumnWidth);
        Node<ScrollView> body = Ui.Scroll(Ui.Column(Ui.Row(text).Along(Align.Center)).Padding(Theme.HugeGap)).Grow();
        Node sheet = Ui.Column(Toolbar(view, close), body).Gap(0f).Background(Theme.Surface.WithAlpha(1f), 0f);

        // The frame counts from the top of the screen, and anchors from its bottom.
        (Vector2 from, Vector2 to) = (view.Frame.Min / Host.ScreenSize, view.Frame.Max / Host.ScreenSize);
        // Y is flipped, so the frame's bottom edge gives the lower anchor. On a screen 1000 high,
        // a frame from 100 to 800 gives 0.1 and 0.8, hence anchors from 0.2 up to 0.9.
        Node<Canvas> screen = Ui.Screen("Page", sheet.Span(new Vector2(from.X, 1f - to.Y), new Vector2(to.X, 1f - from.Y)))
            .With(new WithholdsKeys())
            .With(new ClosesOnEscape { CloseButton = close });
        return OverlayOrder.Raise(screen, OverlayOrder.Page);
    }

    private static Node Toolbar(LocalPageView view, Node close) => Ui.Row(
            view.Style.HasNavigation ? Step(view, -1, Icons.ChevronLeft, "Back", view.CanGoBack) : null,
            view.Style.HasNavigation ? Step(view, 1, Icons.ChevronRight, "Forward", view.CanGoForward) : null,
            Ui.Title(view.Page?.Title ?? "").Colored(view.Style.TitleColor).Centered().Grow(),
            close)
        .Padding(Theme.LargeGap, Theme.Gap)
        .Background(view.Style.ToolbarColor, 0f);

    private static Node Step(LocalPageView view, int direction, Sprite icon, string name, bool isPossible)
    {
        ButtonNode button = Ui.IconButton(icon, name);
        // An impossible step leaves its button in place but dead, so the toolbar keeps its layout.
        button.Widget.IsInteractable = isPossible;
        button.Widget.Clicked += () => view.Step(direction);
        return button;
    }

    private static Node Section(PageSection section) =>
        Ui.Column(Ui.Heading(section.Heading).Colored(Theme.Accent), Ui.Paragraph(section.Text).Colored(Theme.Text)).Gap(Theme.TinyGap);

    private static Node Links(LocalPageView view) => Ui.Row((view.Page?.Links ?? []).Select(link =>
    {
        ButtonNode button = Ui.Button($"Read the {link.Label}", Icons.Link);
        button.Widget.Clicked += () => view.Load(link.Url);
        return button;
    }));
}
