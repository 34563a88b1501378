/*
 * Builds the workshop's browser window as a tree of nodes and wires behaviour objects to it. Build
 * makes an instance whose fields are those objects; Compose links them to one another, has the
 * other methods build the parts, and attaches the objects to the window at the end. Those methods
 * return nodes, but on the way they also fill fields of the shared objects, so a part that reads
 * such a field has to be built after the part that sets it.
 */
namespace Tarnwick.Data.Workshop;

using _Tarnwick._0._CodeBase.UI.Workshop;
using CodeBase.UI;
using CodeBase.UI.Windows;
using Tarnwick.Data.Menus;
using Tarnwick.Engine.UI;
using Tarnwick.Providers.Mods.UI;
using Tarnwick.Toolkit.UI;

/// <summary>The storefront: its header, its main page and the list of cards.</summary>
internal sealed partial class BrowserWindow
{
    /// <summary>
    /// MainPage makes tabs for the first four keys only. The entries are set through the indexer,
    /// so a key written twice would keep its last texts without an error.
    /// </summary>
    private static readonly Dictionary<ModShelf, ModBrowserPanel.ShelfTexts> Shelves = new()
    {
        [ModShelf.Featured] = new("Picked for you to start with", "The workshop is empty. Be the first to share something."),
        [ModShelf.Recommended] = new("Best liked", "The workshop is empty. Be the first to share something."),
        [ModShelf.Recent] = new("Newest first", "The workshop is empty. Be the first to share something."),
        [ModShelf.Trending] = new("Most downloaded", "The workshop is empty. Be the first to share something."),
        [ModShelf.Library] = new("Your library", "Mods that you get from the workshop are kept here."),
        [ModShelf.Favorites] = new("Mods that you like", "Give a mod a thumb up on its page, and it is listed here."),
        [ModShelf.Follows] = new("From creators that you follow", "Follow a creator from the page of one of their mods."),
        [ModShelf.Approved] = new("Published by you", "Press Upload to share a map, a stickman or a craft."),
        [ModShelf.InReview] = new("Reported by other players", "None of your mods has been reported."),
        [ModShelf.Declined] = new("Taken out of the workshop", "None of your mods has been declined."),
    };

    private readonly UIModioBrowserWindow _browser = new();
    private readonly UIModioBrowserWindowAnalytics _analytics = new();
    private readonly UIModioUserProfilePanel _profile = new();
    /// <summary>
    /// Tools, DownloadQueue and the mod page add their properties to this one view. It follows the
    /// signed-in user, unlike the creator's view that ModPage makes without this flag.
    /// </summary>
    private readonly UserView _user = new() { ShowsSignedInUser = true };
    private readonly ModSearch _search = new();
    private readonly ModBrowserPanel _panel = new();

    public static SceneObject Build() => new BrowserWindow().Compose();

    private static Node Filters(out ModioUICustomFilterDisplay filters)
    {
        Node<Toggle> chip = Ui.Choice("Tag").Named("Filter")
            .Height(Theme.SmallControlHeight).Padding(Theme.Gap, 0f).Colored(Theme.Tint).Hidden();
        chip.SceneObject.GetInChildren<Label>(true)!.FontSize = Theme.SmallTextSize;
        Node row = Ui.Row(chip).Gap(6f);
        return row.With(new ModioUICustomFilterDisplay { _toggleTemplate = chip, _contentContainer = row.Rect.Transform }, out filters);
    }

    /// <summary>The first is on.</summary>
    private static Node Tabs(out Toggle[] toggles, params (ModShelf Shelf, string Text)[] shelves)
    {
        Node bar = Ui.TabBar().With(new ToggleGroup(), out ToggleGroup group);
        // The spread into an array runs the query once. Left lazy, it would run again for the bar,
        // and the toggles handed out would not be the ones on screen. With four shelves the
        // indexes run from 0 to 3, so only Featured starts on.
        Node<Toggle>[] tabs = [.. shelves.Select((tab, index) => Ui.Choice(tab.Text, isOn: index == 0, group)
            .Background(Color.Clear, Theme.SmallGap).With(new ModSearchTab { Shelf = tab.Shelf }))];
        toggles = [.. tabs.Select(tab => tab.Widget)];
        return bar.Holding(tabs);
    }

    private SceneObject Compose()
    {
        (_browser._userProfilePanel, _browser._uiUser, _analytics._accountPanel) = (_profile, _user, _profile);
        (_analytics._uiModioBrowserWindow, _panel._search, _panel._shelves) = (_browser, _search, Shelves);

        // Built first because MainPage stores it in the pull-to-refresh object; the same node then
        // goes into the window beside the main page.
        Node profile = ProfilePage();
        WindowNode window = Ui.FullWindow("Workshop", MainPage(profile).Grow(), profile.Grow()).WithTools(Tools());
        window.CloseButton.Named("Close the workshop").ReportedTo(_analytics, "Main", "Close");
        window.CoveredBy(
        [
            DownloadQueue().At(Spot.BottomRight, 2f * Theme.HugeGap),
            new ModPage(_browser, _analytics, _user).Build(),
            HelpPanel.Build(_browser, _analytics),
            .. BrowserDialogs.Build(_analytics, out ModioAuthenticationPanelCallbacks signInCallbacks),
        ]);

        // The shared objects are attached last, when the builders above have filled their fields.
        // Attached earlier, they would sit on the window only partly linked.
        return window.Above(MenuOrder.Window).AsWindow(_browser)
            .With(new ModPanels()).With(_search).With(_panel).With(_user).With(_analytics).With(signInCallbacks);
    }

    private Node[] Tools()
    {
        ButtonNode account = Ui.Button("Sign in", Icons.User).Named("Profile").ReportedTo(_analytics, "Main", "Profile");
        Node<Image> avatar = Ui.Picture().Size(Theme.IconSize + 2f).Rounded();
        account.Holding(avatar).AsButton(new UIModIOProfileButton { _browserWindow = _browser });
        // Puts the avatar ahead of the icon and the caption. The property below ties the avatar to
        // a signed-in user and the icon to a signed-out one, so they take turns in that place.
        avatar.Rect.Transform.SiblingIndex = 0;
        _user.Properties.AddRange(
            new CustomUserPropertyName { _text = account.Caption, _noUserLoggedIn = "Sign in" },
            new CustomUserPropertyCreatorAvatar
            {
                _image = avatar,
                _authorizedObjects = [avatar],
                _unauthorizedObjects = [account.Icon.SceneObject],
            });

        Node search = Ui.TextField("Search the workshop", Icons.Search).As(out _panel._searchField).Named("Search").Width(360f);
        // Reads the field that the search box has just set through its out argument, so it has to
        // stay below it.
        _analytics._searchPanel = _panel._searchField;
        return
        [
            Ui.Space(Theme.Gap),
            search,
            Ui.Spacer(),
            Ui.Button("Starter pack", Icons.Gift).Quiet().OnClick(_browser, static browser => browser.OpenBuiltInLists()),
            Ui.Button("Create", Icons.Hammer).Quiet().Adjusted(create => _browser._openEditorsButtons = create),
            Ui.IconButton(Icons.Help, "Help").Quiet()
                .OnClick(_browser, static browser => browser.OpenFaq())
                .ReportedTo(_analytics, "Main", "FAQ"),
            account,
        ];
    }

    private Node MainPage(Node profile)
    {
        Node tabs = Tabs(out Toggle[] toggles,
            (ModShelf.Featured, "Featured"),
            (ModShelf.Recommended, "Recommended"),
            (ModShelf.Recent, "Recent"),
            (ModShelf.Trending, "Trending"));
        // The first tab, Featured, serves as the browser's default, as the toggle that the profile
        // activates when it is disabled, and below as the tab for pull to refresh. Another first
        // entry in the list would change the three at once.
        _profile._activatedToggleOnDisabled = _browser._defaultTabToggle = toggles[0];

        Node results = Results(new UIPullToRefresh { _userProfile = profile, _searchCategoryTab = toggles[0].Get<ModSearchTab>() });
        // The results get a layer of their own because the profile is given both: the results as
        // its grid view, and this layer as that view's default parent.
        Node holder = Ui.Layer(results.Fill()).Grow();
        Node page = Ui.Column(Ui.Row(tabs, Ui.Spacer(), Filters(out _browser._filterDisplay)), holder).Gap(Theme.LargeGap);
        _analytics._filtersRoot = _browser._filterDisplay;
        (_profile._gridViewCombinedTransform, _profile._defaultGridViewParent, _profile._mainPage) = (results.Rect, holder.Rect, page);
        return page;
    }

    private Node Results(UIPullToRefresh pull)
    {
        ButtonNode everyone = Ui.Button("Show everyone's", Icons.Close).Small().OnClick(_search, static search => search.ShowModsOf(null));
        Node heading = Ui.Row(Ui.Heading("").Verbatim().As(out _panel._heading), everyone, Ui.Spacer(), Ui.Note().As(out _panel._count))
            .Gap(Theme.Gap);
        Node grid = Ui.Grid(ModCards.CardWidth, ModCards.CardHeight, ModCards.Card(out ModView card));
        Node<ScrollView> list = Ui.List(ModCards.Banner(out _panel._banner), heading, grid).Gap(Theme.Gap).With(pull);
        // Attached only now because the grid needs the list that scrolls it, and that list is
        // built around the grid. The hidden card inside the grid is the template named here.
        grid.With(new ModGrid { _search = _search, _cardTemplate = card, _scroll = list }, out _analytics._uiGroup);

        Node searching = Ui.Spinner(Theme.LargeIconSize).At(Spot.Center);
        Node empty = Ui.Empty(Icons.Search, "Nothing here", "").At(Spot.Center).Width(520f);
        ButtonNode retry = Ui.Button("Try again", Icons.Refresh).OnClick(_search, static search => search.Restart());
        Node failed = Ui.Empty(Icons.Offline, "Something went wrong", "", retry).At(Spot.Center).Width(520f);
        (_panel._leaveCreator, _panel._searching, _panel._empty, _panel._failed) = (everyone, searching, empty, failed);
        (_panel._emptyAdvice, _panel._failure) = (AdviceOf(empty), AdviceOf(failed));
        return Ui.Layer(list.Fill(), searching, empty, failed);

        // Finds the advice by its wrapping, since Ui.Empty returns only the whole notice. Hidden
        // labels count too, and First throws if no label wraps.
        static Label AdviceOf(Node notice) => notice.SceneObject.GetAllInChildren<Label>(includeInactive: true).First(label => label.Wraps);
    }

    private Node DownloadQueue()
    {
        Node download = Ui.Icon(Icons.Download, 20f).Colored(Theme.Accent);
        Node install = Ui.Icon(Icons.Archive, 20f).Colored(Theme.Accent);
        // ClickThrough keeps the panel from taking clicks meant for what lies beneath it. Both
        // icons sit in the row because the property below shows one for downloads only and the
        // other for installs only.
        Node queue = Ui.Panel(
            Ui.Row(download, install, Ui.Text().Bold().As(out Label percent), Ui.Note().As(out Label sizes), Ui.Note().As(out Label speed)),
            Ui.Progress().As(out Image bar))
            .Gap(Theme.SmallGap).Padding(Theme.Gap).Width(300f).Colored(Theme.Raised).ClickThrough().Named("Download queue");
        _user.Properties.Add(new CustomUserPropertyDownloadQueue
        {
            _progressBars = [bar],
            _progressPercentText = percent,
            _progressSizesText = sizes,
            _speedText = speed,
            _disableIfNoOperations = queue,
            _showForDownloadOnly = download,
            _showForInstallOnly = install,
        });
        return queue;
    }
}
