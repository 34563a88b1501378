/*
 * Builds the window that shows locations under four tabs, the simpler scene window, and the two
 * card templates. Selection makes a toggle and a page for each tab; the pages put their grids into
 * one shared scroll list and their notices into the area around it. The toggle-to-page map then
 * goes to the window object, which needs it to tell which page belongs to the chosen tab. CardGrid
 * serves the pages and the scene window alike, so their cards share one set of measurements.
 */
namespace Tarnwick.Data.Menus;

using _Tarnwick._0._CodeBase.UI.Workshop;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI.Windows;
using Tarnwick.Data.SandboxUI;
using Tarnwick.Data.Sound;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;
using LocationsPage = global::UILocationsPanel;

/// <summary>The windows in which a place to play is chosen, and their cards.</summary>
internal static class LocationWindows
{
    /// <summary>
    /// Both windows take this width, and CardGrid divides it by Columns: 1120 / 3 passes about 373
    /// to the grid, so a change to either number changes the cards too.
    /// </summary>
    private const float Width = 1120f;
    private const float Height = 490f;
    private const int Columns = 3;

    public static SceneObject Selection()
    {
        Node tabs = Ui.TabBar().With(new ToggleGroup(), out ToggleGroup group);
        Node<ScrollView> pages = Ui.List().Fill();
        Node area = Ui.Layer(pages).Grow();
        // The hint hangs on the list's own scrollbar, so the list must have been built with one;
        // the exclamation mark only silences the compiler and does not check.
        pages.Widget.Bar!.SceneObject.Add(MoreBelowHint(pages.Widget.Bar));

        // Makes a toggle in the shared group and adds it to the tab bar as a side effect, so the
        // order of the calls below is the order of the tabs. The text is what the player reads,
        // while the state is what the analytics sender gets: "My maps" is sent as "MyMaps".
        Toggle Tab(string text, string state)
        {
            Node<Toggle> tab = Ui.Choice(text, isOn: false, group).Background(Color.Clear, Theme.SmallGap);
            tabs.Holding(tab.With(new UISandboxSelectionToggleAnalyticsSender { _state = state, _toggle = tab }));
            return tab;
        }

        (Toggle all, Toggle basic) = (Tab("All", "All"), Tab("Basic", "Basic"));
        (Toggle workshop, Toggle mine) = (Tab("Workshop", "Workshop"), Tab("My maps", "MyMaps"));
        // The braces after _categoryToggles add to a dictionary that the window has already made
        // for itself; they do not create one. The keys are the same toggle objects as in the tab
        // bar, and _startToggle has to be one of them to have a page.
        var selection = new UISandboxSelectionWindow
        {
            _locationsScroll = pages,
            _startToggle = all,
            _categoryToggles =
            {
                [all] = ScenesPage(SceneTag.All, pages, area, NoLocations()),
                [basic] = ScenesPage(SceneTag.Sandbox, pages, area, NoLocations()),
                [workshop] = ScenesPage(SceneTag.WorkshopSandbox, pages, area, NoWorkshopMaps()),
                [mine] = OwnMapsPage(pages, area),
            },
        };

        WindowNode window = Ui.Window("Choose a location", Width, area).WithTools(tabs).Tall(Height).Above(MenuOrder.Window);
        // The cast holds because the page under "All" comes from ScenesPage, which makes a
        // LocationsPage and returns it as a UIPanel. Another kind of page under that key would
        // throw here.
        Tutorials.ChooseLocation((LocationsPage)selection._categoryToggles[all]).Into(window.Rect.Transform);
        return window.AsWindow(selection).With(new SandboxSelectionWindowAnalytics
        {
            _closeButton = window.Cross,
            _allMapsButton = all,
            _basicMapsButton = basic,
            _workshopMapsButton = workshop,
            _myMapsButton = mine,
        });
    }

    /// <summary>
    /// This window has a single grid and no pages: the cards' parent and the cell sizer are handed
    /// over directly, and the three tools lead elsewhere through the window's button fields.
    /// </summary>
    public static SceneObject SceneSelection()
    {
        Node grid = CardGrid(out AdaptiveGridCellSize cellSize);
        return Ui.Window("Choose a scene", Width, Ui.Scroll(grid)).Tall(Height).Above(MenuOrder.Window)
            .WithTools(
                Ui.Button("Sandboxes").Small().AsButton(out UIButton sandboxes),
                Ui.Button("Workshop").Small().AsButton(out UIButton workshop),
                Ui.Button("Map editor").Small().AsButton(out UIButton mapEditor))
            .AsWindow(new UISceneSelectionWindow
            {
                _sandboxesButton = sandboxes,
                _workshopButton = workshop,
                _mapEditorButton = mapEditor,
                _locationButtonsRoot = grid.Rect.Transform,
                _adaptiveGridCellSize = cellSize,
            });
    }

    public static SceneObject LocationCard()
    {
        ButtonNode card = Card("");
        return card.AsButton(
            new UILocationButton { _locationImage = card.Icon, _locationName = card.Caption, _locationDescription = card.Detail });
    }

    /// <summary>
    /// The detail line is fixed text here, so only the picture and the name are handed over,
    /// whereas LocationCard starts with an empty detail and hands that label over as well.
    /// </summary>
    public static SceneObject MapCard()
    {
        ButtonNode card = Card("Made in the map editor.");
        return card.AsButton(new UIMapEditorLocationButton { _locationImage = card.Icon, _locationName = card.Caption });
    }

    private static ButtonNode Card(string detail) =>
        Ui.Card(detail: detail).Adjusted(card => (card.Caption.FontSize, card.Detail.FontSize) = (Theme.HeadingSize, 12f));

    /// <summary>
    /// The sizer is attached to the grid it measures and also comes back through the out parameter,
    /// because the page or window that owns the grid needs a reference to it.
    /// </summary>
    public static Node CardGrid(out AdaptiveGridCellSize cellSize) => Ui.Grid(Width / Columns, Width / Columns).Columns(Columns)
        .With(grid => new AdaptiveGridCellSize { _container = grid, _width = Columns, _height = 3f }, out cellSize);

    /// <summary>
    /// The arrow is placed inside the scrollbar's transform, so it moves and hides with the bar.
    /// The limit of 0.05 is compared with the bar's value.
    /// </summary>
    private static UIScrollArrow MoreBelowHint(Scrollbar bar) => new()
    {
        _scrollbar = bar,
        _arrow = Ui.Icon(Icons.ChevronDown, Theme.SmallIconSize).At(Spot.Bottom, -Theme.SmallIconSize).Into(bar.Transform),
        _showArrowWhileValueLess = 0.05f,
    };

    /// <summary>The grid scrolls with the other pages; its notices stand in the middle of the area.</summary>
    private static UIPanel ScenesPage(SceneTag filter, Node pages, Node area, Node empty)
    {
        Node grid = CardGrid(out AdaptiveGridCellSize cellSize);
        area.Holding(
            Ui.Spinner(Theme.LargeIconSize).At(Spot.Center).AsPanel(out UIPanel loading),
            empty.Fill());
        // Require finds the panel that NoLocations or NoWorkshopMaps attached with AsPanel, so a
        // notice passed in without a panel fails here, while the window is being built.
        var page = new LocationsPage
        {
            _UILocationButtonsRoot = grid.Rect.Transform,
            _initialFilter = filter,
            _adaptiveGridCellSize = cellSize,
            _loadingPanel = loading,
            _noDataPanel = empty.SceneObject.Require<UIPanel>(),
        };
        // The page sits on the grid itself. Its spinner and notice are children of the area
        // instead, so hiding the grid does not hide them; the page reaches them through the two
        // fields set above.
        pages.Holding(grid.AsPanel(page));
        return page;
    }

    private static UIPanel OwnMapsPage(Node pages, Node area)
    {
        Node grid = CardGrid(out AdaptiveGridCellSize cellSize);
        // Without a map editor scene the button is not shown, and the notice is left with its text
        // alone.
        Node start = Ui.Button("Open the map editor", Icons.Map).Primary().AsButton(out UIButton open)
            .ShownIf(EditorWindows.Exists(SceneTag.MapEditor));
        area.Holding(Ui.Empty(Icons.Map, "No maps of your own yet", "Maps that you save in the map editor are listed here.", start).Fill()
            .AsPanel(new UIMapsEditorNoItemsPanel { _openWorkshopButton = open }, out UIMapsEditorNoItemsPanel noData));

        // The sound source is added to the shared area rather than to this page's grid, so it does
        // not depend on the grid being active. Spatial 0 plays it flat, without a position.
        var page = new UIMapEditorLocationsPanel
        {
            _UILocationButtonsRoot = grid.Rect.Transform,
            _adaptiveGridCellSize = cellSize,
            _noDataPanel = noData,
            _selectedLocationChangedSource = area.SceneObject.Add(new SoundSource { Clip = InterfaceSounds.Open, Spatial = 0f }),
        };
        pages.Holding(grid.AsPanel(page));
        return page;
    }

    /// <summary>
    /// Each call builds a new notice, which the "All" and "Basic" pages need, since one node cannot
    /// stand in two places. The button carries its own opener, so the panel needs no reference to
    /// it.
    /// </summary>
    private static Node NoLocations() => Ui.Empty(
            Icons.Pin,
            "No locations",
            "Look under the other tabs for a place to play.",
            Ui.Button("Browse the workshop", Icons.Search).AsButton(new UIModioBrowserButton()))
        .AsPanel(new UIPanel());

    private static Node NoWorkshopMaps() => Ui.Empty(
            Icons.Globe,
            "No workshop maps yet",
            "Maps that you download from the workshop are listed here.",
            Ui.Button("Browse the workshop", Icons.Search).Primary().AsButton(out UIButton browse))
        .AsPanel(new UIWorkshopNoItemsPanel { _openWorkshopButton = browse });
}
