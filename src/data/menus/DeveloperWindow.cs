/*
 * Composes the developer window, with its tabs for ads, data, events and mods. Build creates the
 * UITestingWindow first, and the methods for the pages write their controls straight into its
 * fields through out arguments. The local function Page then pairs each tab with its panel in
 * _categoryPairs. AdButtons and Data ask only for a TesterWindow, so another window of that type
 * can show the same rows.
 */
namespace Tarnwick.Data.Menus;

using _Tarnwick._0._CodeBase.UI.Workshop;
using CodeBase.UI;
using CodeBase.UI.Windows;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>The developer window of a test launch, and the button that opens it.</summary>
internal static class DeveloperWindow
{
    /// <summary>
    /// One height for all pages, so that the window does not change size from tab to tab.
    /// </summary>
    private const float PageHeight = 330f;
    private const int MostTrayLines = 30;

    public static ButtonNode OpensDeveloperWindow(this ButtonNode button) =>
        button.AsButton(out UIButton press).With(new UIOpenTestingWindowButton { uiButton = press });

    public static SceneObject Build()
    {
        var window = new UITestingWindow();
        Node tabs = Ui.TabBar();
        // The order here is the order of the tabs. For each page the rows are built first, and
        // then Page adds the tab and the pair.
        Node[] pages = [Page("Ads", Ads(window)), Page("Data", Data(window)), Page("Events", Events(window)), Page("Mods", Mods(window))];
        // Despite its name the field takes a key of _categoryPairs, which is a tab. It must be
        // read after the pages are built, since First throws on an empty collection.
        window._firstPanel = window._categoryPairs.Keys.First();
        return Ui.Window("Developer", 640f, [tabs, .. pages]).AsWindow(window);

        Node Page(string name, Node[] rows)
        {
            tabs.Holding(Ui.Tab(name).AsHighlighted(out UIHighlightedButton tab));
            // AsPanel hides the page, and the window shows it through the panel that is paired
            // with the tab.
            Node page = Ui.Group(rows).Height(PageHeight).AsPanel(out UIPanel panel).Hidden();
            window._categoryPairs.Add(tab, panel);
            return page;
        }
    }

    private static Node[] Ads(UITestingWindow window) =>
    [
        Ui.Field("Placeholder ads", Ui.Switch().Named("Placeholder ads switch").As(out window._fakeAdsIsEnabledToggle)),
        Ui.Field("Next interstitial in", Ui.Text().As(out Label wait).With(new UIInterTimerView { _timer = wait })),
        .. AdButtons(window),
    ];

    /// <summary>
    /// Each out argument fills the window's field for that button, so a field and its caption must
    /// be kept together when rows are moved.
    /// </summary>
    public static Node[] AdButtons(TesterWindow window) =>
    [
        Ui.Field("Show now", Action("Rewarded", out window._showRW), Action("Interstitial", out window._showInter)),
        Ui.Field("Banner", Action("Show banner", out window._showBanner), Action("Hide banner", out window._hideBanner)),
        Ui.Field("End the wait for", Action("Interstitials", out window._resetInterCD), Action("All ads", out window._resetAdsCD)),
        Ui.Field("Ad-free time", Action("Disable ads", out window._disableADS), Action("Enable ads", out window._enableADS)),
        Ui.Field("Mediation", Action("Write its state to the log", out window._mediationDebugger)),
    ];

    public static Node[] Data(TesterWindow window) =>
    [
        Ui.Field("Tutorials", Action("Show them again", out window._dropTutorial)),
        Ui.Field("Location saves", Action("Delete the saves", out window._clearLocationSaves).Danger()),
        Ui.Field("Location saves and all preferences", Action("Delete everything", out window._dropAll).Danger()),
    ];

    /// <summary>
    /// The slider covers 1 to MostTrayLines. The number beside it is a separate label that starts
    /// at 1 and is handed to the window to keep up to date.
    /// </summary>
    private static Node[] Events(UITestingWindow window) =>
    [
        Ui.Field("Events tray", Ui.Switch().Named("Events tray switch").As(out window._showEventsTrayToggle)),
        Ui.Field("Lines in the tray",
            Ui.Slider(1f, MostTrayLines, 1f).Width(260f).As(out window._eventsAmount),
            Ui.Text("1").Width(32f).As(out window._eventsAmountLabel)),
    ];

    /// <summary>
    /// The two buttons at the bottom need no field in the window: their components are themselves
    /// kinds of UIButton and bring their own behaviour.
    /// </summary>
    private static Node[] Mods(UITestingWindow window) =>
    [
        Ui.Field("Test environment", Ui.Switch().Named("Test environment switch").As(out window._modioTestSpaceToggle)),
        Ui.Note("Switching signs you out of the workshop."),
        Ui.Row(
            Ui.Button("Sign in to game services").Small().AsButton(new TestManualAuthf()),
            Ui.Button("Upload the first craft").Small().AsButton(new UITestUploadButton())),
    ];

    private static ButtonNode Action(string text, out UIButton button) => Ui.Button(text).Small().AsButton(out button);
}
