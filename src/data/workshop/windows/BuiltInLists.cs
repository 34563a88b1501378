namespace Tarnwick.Data.Workshop;

using _Tarnwick._0._CodeBase.UI.Workshop;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Data.Menus;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>The window of the maps, stickmen and crafts that come with the game, and their cards.</summary>
internal static class BuiltInLists
{
    public static SceneObject Window()
    {
        var lists = new UIWorkshopWindow();
        Node tabs = Ui.TabBar();
        Node pages = Ui.Layer().Grow();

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

    /// <summary>It has no stars, likes or downloads: nobody has counted any.</summary>
    public static SceneObject Card<T>(WorkshopItemButton<T> item, string whenUnlocked) where T : ResourceEntity
    {
        ButtonNode card = Ui.Card();
        card.Icon.Fit = item is UIWorkshopMapButton ? ImageFit.Cover : ImageFit.Contain;
        Node padlock = Ui.Icon(Icons.Lock, Theme.SmallIconSize).At(Spot.Center);
        Node locked = Ui.Box(Theme.Glass, Theme.FullRadius).Size(Theme.SmallControlHeight).At(Spot.TopLeft, Theme.Gap).Holding(padlock);
        Node download = Ui.Badge("WATCH TO UNLOCK").At(Spot.TopRight, Theme.Gap);
        Node unlocked = Ui.Badge(whenUnlocked, Theme.Success).At(Spot.TopRight, Theme.Gap);
        Node loading = Ui.Box(Theme.Scrim).Fill().Holding(Ui.Spinner(Theme.LargeIconSize).At(Spot.Center)).Hidden();

        (item._icon, item._name, item._loadingPreviewPanel) = (card.Icon, card.Caption, loading);
        (item._downloadIcon, item._downloadLabel, item._selectLabel) = (locked, download, unlocked);
        return card.Holding(locked, download, unlocked, loading).AsButton(item);
    }
}
