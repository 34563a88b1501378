/*
 * Builds the starter pack window, with a tab and a page for stickmen, crafts and maps, and the
 * card for one item of such a list. Window pairs each tab with its panel in the window object,
 * which works from those pairs. Card and its helpers build the nodes and store them in the item's
 * fields for the item to fill and switch.
 */
namespace Tarnwick.Data.Workshop;

using _Tarnwick._0._CodeBase.UI.Workshop;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Data.Menus;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>The window of the maps, stickmen and crafts that come with the game, and their cards.</summary>
internal static class BuiltInLists
{
    private const int MostStars = 5;
    private const float FigureIconSize = 15f;

    public static SceneObject Window()
    {
        var lists = new UIWorkshopWindow();
        Node tabs = Ui.TabBar();
        Node pages = Ui.Layer().Grow();

        // Keeps the four places that must agree in step: the tab, the scrolling page, the notice
        // for an empty list, and the pair that ties the tab to the panel. The order of the calls
        // below is the order of the tabs.
        void Add<T>(string name, Sprite icon, WorkshopListPanel<T> panel) where T : ResourceEntity
        {
            Node<ScrollView> grid = Ui.ScrollGrid(240f, 260f);
            panel._root = grid.Body.Transform;
            tabs.Holding(Ui.Tab(name, icon).AsHighlighted(out UIHighlightedButton tab));
            pages.Holding(grid.Fill().AsPanel(panel));
            pages.Holding(Ui.Empty(icon, "Nothing here yet", "Look for more in the workshop.").Fill().AsPanel(out panel._noItemsPanel!));
            lists._categoryPairs[tab] = panel;
        }

        Add("Stickmen", Icons.Person, new UIWorkshopStickmansPanel());
        Add("Crafts", Icons.Car, new UIWorkshopVehicleCraftsPanel());
        Add("Maps", Icons.Map, new UIWorkshopMapsPanel());
        return Ui.Window("Starter pack", 1080f, pages, Ui.Note("Unlocked stickmen and crafts are in the sandbox catalogue."))
            .WithTools(tabs).Tall(430f).Above(MenuOrder.Window).AsWindow(lists);
    }

    public static SceneObject Card<T>(WorkshopItemButton<T> item, string whenUnlocked) where T : ResourceEntity
    {
        ButtonNode card = Ui.Card();
        // A map's picture fills the frame and may lose its edges, while a stickman or a craft is
        // shown whole.
        card.Icon.Fit = item is UIWorkshopMapButton ? ImageFit.Cover : ImageFit.Contain;
        Node padlock = Ui.Icon(Icons.Lock, Theme.SmallIconSize).At(Spot.Center);
        Node locked = Ui.Box(Theme.Glass, Theme.FullRadius).Size(Theme.SmallControlHeight).At(Spot.TopLeft, Theme.Gap).Holding(padlock);
        Node download = Ui.Badge("DOWNLOAD").At(Spot.TopRight, Theme.Gap);
        // Shares its corner with the download badge, so the two are readable only while the item
        // shows one of them.
        Node unlocked = Ui.Badge(whenUnlocked, Theme.Success).At(Spot.TopRight, Theme.Gap);
        Node loading = Ui.Box(Theme.Scrim).Fill().Holding(Ui.Spinner(Theme.LargeIconSize).At(Spot.Center)).Hidden();

        (item._icon, item._name, item._loadingPreviewPanel) = (card.Icon, card.Caption, loading);
        (item._downloadIcon, item._downloadLabel, item._selectLabel) = (locked, download, unlocked);
        return card.Holding(Figures(item), locked, download, unlocked, loading).AsButton(item);
    }

    private static Node Figures<T>(WorkshopItemButton<T> item) where T : ResourceEntity
    {
        // Star also appends to item._stars, so running this lazy query once gives five entries,
        // from left to right. Running it twice would leave ten in the list, five of them belonging
        // to no visible star.
        Node stars = Ui.Row(Enumerable.Range(0, MostStars).Select(_ => Star(item._stars))).Gap(1f);
        return Ui.Row(
                stars,
                Ui.Spacer(),
                Ui.Icon(Icons.Download, FigureIconSize).Colored(Theme.MutedText), Ui.Note().As(out item._downloadsText!), Ui.Space(Theme.TinyGap),
                Ui.Icon(Icons.ThumbUp, FigureIconSize).Colored(Theme.MutedText), Ui.Note().As(out item._likesText!))
            .Gap(Theme.TinyGap).Padding(Theme.SmallGap, Theme.TinyGap);
    }

    /// <summary>It is lit like a chosen button, but a click goes to the card.</summary>
    private static Node Star(List<UIHighlightedButton> stars)
    {
        Node lit = Ui.Icon(Icons.StarFilled, FigureIconSize).Colored(Theme.Accent);
        Node dark = Ui.Icon(Icons.StarFilled, FigureIconSize).Colored(Theme.FaintText);
        // Both icons have the same shape and differ only in colour, so switching between them
        // looks like one star that lights up.
        var star = new UIHighlightedButton { IsEnabled = false, _activateObjects = [lit], _deactivateObjects = [dark] };
        stars.Add(star);
        return Ui.Row(lit, dark).With(star);
    }
}
