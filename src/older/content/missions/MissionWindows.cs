/*
 * Builds the user interface of the missions: the selection window with its tabs and cards, the
 * overlay during play, and the windows for results and rewards. Register hands the builder methods
 * to the catalogue. Each builder creates the window's logic object first, lets the controls write
 * themselves into its fields, and attaches it to the finished layout at the end. The three result
 * windows share their frame through Ending.
 */
namespace Tarnwick.Data.Older;

using Tarnwick.Data.Huds;
using Tarnwick.Data.Menus;
using Tarnwick.Data.Sound;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>The windows before, during and after a mission.</summary>
internal static class MissionWindows
{
    private const float EndWidth = 420f;
    private const float PrizeSize = 200f;

    public static void Register()
    {
        OlderCatalogue.RegisterWindow<UIMissionSelectionWindow>(Selection);
        OlderCatalogue.RegisterWindow<UIMissionsMainWindow>(Overlay);
        OlderCatalogue.RegisterWindow<UIMissionCompletedWindow>(Completed);
        OlderCatalogue.RegisterWindow<UIMissionFailedWindow>(Failed);
        OlderCatalogue.RegisterWindow<UIMissionsEndedWindow>(Ended);
        OlderCatalogue.RegisterWindow<UIMissionRewardWindow>(Coins);
        OlderCatalogue.RegisterWindow<UIRewardTakedWindow>(Prize);
        // The card is registered by address, under the name of its button type, so renaming that
        // type changes the address as well.
        Assets.ByAddress.Register(nameof(UIMissionButton), Card);
    }

    /// <summary>
    /// One preview panel on the right serves all four series: each mission panel gets a reference
    /// to it, while its picture, name and description start out empty. The logic objects must exist
    /// before the first Series call, because the local functions below write into them.
    /// </summary>
    private static SceneObject Selection()
    {
        var selection = new UIMissionSelectionWindow();
        var preview = new UILocationsPreviewPanel();
        (Node tabs, Node pages) = (Ui.TabBar(), Ui.Column().Grow());
        // The order of these calls is the order of the tabs and of the pages.
        Series("On foot", Icons.Run, MissionCategory.Locomotion);
        Series("Weapons", Icons.Pistol, MissionCategory.Guns);
        Series("Driving", Icons.Car, MissionCategory.Vehicles);
        Series("Flying", Icons.Helicopter, MissionCategory.Aircrafts);
        Page("Rules", Icons.Help, Rules(), new UIMissionLocationsPanel());

        // These controls store themselves in the preview's fields, which must happen before the
        // preview is attached to the group below.
        Node details = Ui.Group(
            Ui.Picture().Height(240f).As(out preview._locationImage),
            Ui.Title("").As(out preview._locationName),
            Ui.Paragraph().As(out preview._locationDescription),
            Ui.Spacer(),
            Ui.Button("Start", Icons.Play).Primary().Large().AsButton(out preview._playButton));
        return Ui.Window("Missions", 940f,
                Ui.Row(pages, details.Width(460f).AsPanel(preview)).Gap(Theme.HugeGap).Across(Align.Stretch).Grow())
            .WithTools(tabs).Tall(570f).Above(MenuOrder.Window).AsWindow(selection);

        void Series(string name, Sprite icon, MissionCategory category)
        {
            // The column starts empty and serves twice, as the page's content and as the root
            // under which the panel is to put its cards.
            Node cards = Ui.Column();
            Page(name, icon, cards, new UIMissionPanel
            {
                _missionCategory = category,
                _cardsRoot = cards.Rect.Transform,
                _uiLocationsPreview = preview,
            });
        }

        void Page(string name, Sprite icon, Node content, UIPanel panel)
        {
            // Adds the tab, the page and the link between them in one place. A tab without its
            // entry in the window's collection would have no panel to go with it.
            tabs.Holding(Ui.Tab(name, icon).AsHighlighted(out UIHighlightedButton tab));
            pages.Holding(content.AsPanel(panel));
            selection._entitiesShopPanels.Add(tab, panel);
        }
    }

    private static Node Rules() => Ui.Group(
        Rule(Icons.Flag, "Each mission has one goal, which stays at the top of the screen."),
        Rule(Icons.Drop, "You lose if you die, or fall into the lake."),
        Rule(Icons.Refresh, "F5 starts over at any time."),
        Rule(Icons.Coin, "The first win brings coins, and the last mission of a series a trophy."));

    private static Node Rule(Sprite icon, string text) => Ui.Row(Ui.Icon(icon).Colored(Theme.Accent), Ui.Text(text)).Gap(Theme.LargeGap);

    /// <summary>
    /// The mission's name is there twice, plain and in the accent colour, and the button switches
    /// between the two labels: one is in its list to activate, the other in its list to deactivate.
    /// Both labels have to be given to the button as name fields, or the name would be missing in
    /// one of the two states.
    /// </summary>
    private static SceneObject Card()
    {
        (Node<Label> plain, Node<Label> chosen) = (Ui.Heading("").Grow(), Ui.Heading("").Colored(Theme.Accent).Grow());
        // The amount is fixed text and has to agree with the usual reward offered in Coins.
        Node reward = Ui.Row(Ui.Icon(Icons.Coin).Colored(Theme.Accent), Ui.Text("200").Bold());
        Node won = Ui.Icon(Icons.Success).Colored(Theme.Success);
        return Ui.Clickable(Ui.Row(plain, chosen, reward, won).Padding(Theme.LargeGap, 0f).Height(64f).Background(Theme.Raised))
            .AsButton(new UIMissionButton
            {
                _levelName = plain,
                _levelName1 = chosen,
                _reward = reward,
                _completed = won,
                _activateObjects = [chosen],
                _deactivateObjects = [plain],
            });
    }

    /// <summary>
    /// Menu and restart are handed over as button fields, whereas the advert command calls the
    /// overlay directly. Its handler is static and receives the overlay as an argument, so it
    /// captures nothing.
    /// </summary>
    private static SceneObject Overlay()
    {
        var overlay = new UIMissionsMainWindow();
        Node buttons = Ui.Row(
            Hud.Command(Icons.Menu, "Menu", Key.Escape).AsButton(out overlay._exitToMainMenuButton),
            Hud.Command(Icons.Refresh, "Restart", Key.F5).AsButton(out overlay._restartButton),
            Hud.Command(Icons.NoAdverts, "No ads", Key.F3).OnClick(overlay, static own => own.DisableAdsButtonClicked()));
        // Title and goal are blank here and are reached through the overlay's fields. The panel
        // lets clicks through, so that it does not block what lies behind it.
        Node goal = Ui.Panel(
                Ui.Heading("").Colored(Theme.Accent).Centered().As(out overlay._title),
                Ui.Note().Colored(Theme.Text).Centered().As(out overlay._goal))
            .Gap(0f).Padding(Theme.HugeGap, Theme.SmallGap).ClickThrough();
        return Ui.Screen("Mission", buttons.At(Spot.TopLeft, Hud.Margin), goal.At(Spot.Top, Hud.Margin)).With(overlay);
    }

    private static SceneObject Completed()
    {
        var window = new UIMissionCompletedWindow();
        return Ending(window, "Mission complete", Icons.Success, Theme.Success,
            Ui.Button("Next mission", Icons.ArrowRight).Primary().AsButton(out window._nextLevelButton));
    }

    /// <summary>
    /// F5 is also the overlay's restart key, so the same key starts over during play and after a
    /// loss.
    /// </summary>
    private static SceneObject Failed()
    {
        var window = new UIMissionFailedWindow();
        return Ending(window, "Mission failed", Icons.Ragdoll, Theme.Danger,
            Ui.Button("Try again", Icons.Refresh).Primary().Shortcut(Key.F5).AsButton(out window._restartButton));
    }

    /// <summary>
    /// The trophy button starts hidden, so until it is shown the main menu button is the only one
    /// in this window.
    /// </summary>
    private static SceneObject Ended()
    {
        var window = new UIMissionsEndedWindow();
        return Ending(window, "Series complete", Icons.Crown, Theme.Accent,
            Ui.Button("See the trophy", Icons.Gift).Primary().AsButton(out window._prizeButton).Hidden());
    }

    /// <summary>
    /// The caller creates the onward button, which fills a field of its own window type; the main
    /// menu button fills the field that the shared base type declares. There is no close button, so
    /// the player has to choose one of the offered ways on.
    /// </summary>
    private static SceneObject Ending(MissionEndWindow window, string title, Sprite icon, Color color, Node onwards) =>
        Ui.Window(title, EndWidth,
                OlderMenus.Emblem(icon, color),
                Ui.Column(onwards, Ui.Button("Main menu", Icons.Home).AsButton(out window._exitToMainMenuButton)))
            .WithoutCloseButton().With(window);

    /// <summary>
    /// Both amounts are fixed text, the second being three times the first. Changing the rewards
    /// means changing these labels and the number on the card too.
    /// </summary>
    private static SceneObject Coins()
    {
        var window = new UIMissionRewardWindow();
        return Ui.Window("Your reward", EndWidth,
                Ui.Row(Ui.Picture(CoinWindows.Pile(1000)).Size(PrizeSize)).Along(Align.Center),
                Ui.Actions(
                    Ui.Button("Take 200").Grow().AsButton(out window._takeUsualReward),
                    Ui.Button("Take 600", Icons.Advert).Primary().Grow().AsButton(out window._takeMultipliedReward)))
            .Above(MenuOrder.Window).AsWindow(window);
    }

    /// <summary>
    /// The sound source is made first because two places need it: the window's field, to play it,
    /// and the layout, to which it must be added to be part of the scene. The closing button starts
    /// hidden, which leaves taking the trophy as the first step.
    /// </summary>
    private static SceneObject Prize()
    {
        var window = new UIRewardTakedWindow { _rewardTakedSource = new SoundSource { Clip = InterfaceSounds.Success, Spatial = 0f } };
        return Ui.Window("Your trophy", EndWidth,
                Ui.Row(Ui.Picture().Size(PrizeSize).As(out window._rewardImage)).Along(Align.Center),
                Ui.Title("").Centered().As(out window._rewardName),
                Ui.Button("Take it", Icons.Gift).Primary().AsButton(out window._takeButton),
                Ui.Button("Done").AsButton(out window._closeButton).Hidden())
            .With(window._rewardTakedSource).Above(MenuOrder.Window).AsWindow(window);
    }
}
