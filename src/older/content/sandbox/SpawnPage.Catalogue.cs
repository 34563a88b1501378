/*
 * Builds the card drawer and the row of categories for the spawn page from the entities found in
 * the static data. CategoryRow adds the categories one by one, and each goes through AddCategory,
 * which puts its cards in the drawer's list and its button in the row. Drawer lays out those same
 * lists, so the nodes held in fields are what joins the two halves. The cards themselves are not
 * made here: each sub-panel is given the empty grids in which they belong.
 */
namespace Tarnwick.Data.Older;

using Game.Older;
using Tarnwick.Data.Huds;
using Tarnwick.Data.Menus;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

internal sealed partial class SpawnPage
{
    private const float DrawerWidth = 372f;
    private const float DrawerHeight = 436f;
    private const float CardWidth = 100f;
    private const float CardHeight = 116f;
    /// <summary>
    /// Three cards of 100 take 300 of the drawer's 372, which leaves 72 for padding, gaps and the
    /// scroll bar.
    /// </summary>
    private const int CardColumns = 3;

    /// <summary>
    /// Loaded once for the page and searched for each category, to find which subgroups and kinds
    /// have anything to show.
    /// </summary>
    private readonly List<ResourceEntity> _entities = Assets.ByPath.LoadAll<ResourceEntity>("StaticData/Entities");
    private readonly Node _categories = Ui.Row().Named("Categories");
    private readonly Node _tabs = Ui.Column().Named("Tabs");
    private readonly Node<ScrollView> _cards = Ui.List().Named("Cards");

    private static Node Cards() => Ui.Grid(CardWidth, CardHeight).Columns(CardColumns);

    /// <summary>
    /// Makes a button walk through a list, with step 1 going forward and -1 back. The key and the
    /// click both end in the same call to Step.
    /// </summary>
    private static ButtonNode Stepping(ButtonNode button, Node list, int step, Key key) => button.Shortcut(key)
        .With(new ButtonStepper { _list = list, _step = step }, out ButtonStepper stepper).OnClick(stepper, static keys => keys.Step());

    /// <summary>
    /// Gives the title of a shelf and also decides what shares it, since AddCharacters groups by
    /// this text. A subgroup not named here lands under "Monsters".
    /// </summary>
    private static string ShelfName(Subgroup subgroup) => subgroup switch
    {
        Subgroup.Titans => "Giants",
        Subgroup.None or Subgroup.BasicHumans or Subgroup.AdvancedHumans => "People",
        Subgroup.Zoo => "Animals",
        _ => "Monsters",
    };

    private Node Drawer(out UISpawnPanelButtonsGroup pages)
    {
        // Teams and Back share P. Back starts hidden, so the drawer opens on its cards with only
        // Teams on offer.
        Node switches = Ui.Row(
            Ui.Button("Teams", Icons.Sliders).Small().Shortcut(Key.P).AsHighlighted(out _panel._parametersContentButton),
            Ui.Button("Back", Icons.ChevronLeft).Small().Shortcut(Key.P).AsHighlighted(out UIHighlightedButton back).Hidden());
        Node steps = Ui.Row(
            Stepping(Ui.Button("Previous").Small().Quiet(), _cards, -1, Key.Q),
            Stepping(Ui.Button("Next").Small().Quiet(), _cards, 1, Key.E));
        Node list = Ui.Column(_cards.Grow(), steps).Gap(Theme.SmallGap).Grow();
        Node drawer = Ui.Panel(_tabs, list, Parameters(), switches.At(Spot.BottomRight, Theme.Gap)).Named("Drawer")
            .Gap(Theme.SmallGap).Padding(Theme.Gap).Size(DrawerWidth, DrawerHeight).At(Spot.TopRight, Hud.Margin, Hud.TopEdge);

        // Has to follow the switches, which set both buttons. The panel and the parameters get the
        // same two buttons, so they answer to the same presses.
        pages = new UISpawnPanelButtonsGroup { _buttons = [_panel._parametersContentButton, back] };
        (_panel._entitiesContentRoot, _panel._parametersButtonsRoot, _panel._itemsRoot) = (drawer, switches, _cards);
        (_parameters._openParametersPanelButton, _parameters._openSpawnPanelButton) = (_panel._parametersContentButton, back);
        (_parameters._spawSubGroupsRoot, _parameters._entitiesRoot) = (_tabs, list);
        return drawer;
    }

    private Node Cover()
    {
        Node cover = Ui.KeyHelp("C", "Show the cards").At(Spot.TopRight, Hud.Margin, Hud.TopEdge).Hidden();
        _panel._cover = cover;
        return cover;
    }

    private Node CategoryRow()
    {
        // The order of these calls sets the order of the buttons and, through AddCategory, their
        // number keys.
        AddCharacters();
        AddTabbed("Creatures", Icons.Paw, (EntityType.Creatures, "Creatures"));
        AddTabbed("Weapons", Icons.Pistol,
            (EntityType.Firearm, "Guns"), (EntityType.MeleeWeapon, "Melee"), (EntityType.Tool, "Tools"), (EntityType.Syringe, "Syringes"));
        AddTabbed("Vehicles", Icons.Car,
            (EntityType.Car, "Land"), (EntityType.Helicopter, "Helicopters"), (EntityType.Plane, "Planes"), (EntityType.Craft, "Crafts"));
        AddProps();
        AddTabbed("Building", Icons.Wall,
            (EntityType.BuildingBlock, "Blocks"), (EntityType.Decor, "Decor"), (EntityType.Trap, "Traps"),
            (EntityType.Mechanism, "Machines"));

        Node blocker = Ui.Box(Theme.Scrim).Named("Blocker").Fill().Hidden();
        // Added after the categories, so these stand at the end of the row. Fold and Cards share
        // C, and Cards starts hidden because the drawer starts open.
        _categories.Holding(
            Hud.Command(Icons.ChevronDown, "Fold", Key.C).AsButton(out _panel._hideEntitiesContentButton),
            Hud.Command(Icons.Tiles, "Cards", Key.C).AsButton(out _panel._showEntitiesContentButton).Hidden(),
            blocker);
        (_panel._entitiesCategories, _parameters._spawnCategoriesBlocker) = (_categories, blocker);
        // A quarter of the drawer's width is 93, which moves the row off centre, away from the
        // drawer on the right.
        return _categories.At(Spot.Bottom, Hud.Margin).Shifted(-DrawerWidth / 4f, 0f);
    }

    private void AddCharacters()
    {
        var characters = new UISpawnCreaturesSubPanel();
        Node shelves = Ui.Column();
        // Only subgroups that have a character are listed, so no shelf is made for an empty one.
        IEnumerable<Subgroup> subgroups = _entities.Where(entity => entity.EntityType == EntityType.Character).Select(one => one.Subgroup);
        foreach (IGrouping<string, Subgroup> shelf in subgroups.Distinct().GroupBy(ShelfName))
        {
            Node cards = Cards();
            shelves.Holding(Ui.Note(shelf.Key).Bold(), cards);
            // Several subgroups can point to one grid: None and BasicHumans are both "People", so
            // their cards end up side by side.
            foreach (Subgroup subgroup in shelf)
                characters._groups[subgroup] = cards.Body.Transform;
        }

        AddCategory("Characters", Icons.Person, EntityType.Character, characters, shelves);
    }

    private void AddProps()
    {
        Node cards = Cards();
        AddCategory("Props", Icons.Crate, EntityType.Prop, new UISpawnObjectsSubPanel { _itemsRoot = cards.Body.Transform }, cards);
    }

    /// <summary>A kind with nothing in it gets no tab, and a category without tabs no button.</summary>
    private void AddTabbed(string name, Sprite icon, params (EntityType Kind, string Text)[] kinds)
    {
        // Uses the same IsOffered test as the weapons sub-panel, so a kind whose entities are all
        // withheld counts as empty.
        kinds = [.. kinds.Where(tab => _entities.Exists(one => one.EntityType == tab.Kind && UISpawnWeaponsSubPanel.IsOffered(one)))];
        if (kinds.Length == 0)
            return;

        (Node bar, Node cards) = (Ui.TabBar().Grow(), Cards());
        // Every tabbed category has its own R button that steps through its own bar. The row
        // starts hidden, as do the cards that go with it.
        Node row = Ui.Row(bar, Stepping(Ui.Button("").Named("Next tab").Small().Quiet(), bar, 1, Key.R)).Gap(Theme.TinyGap).Hidden();
        // The tabs share one grid, so the sub-panel has to change what the grid shows when the tab
        // changes.
        var category = new UISpawnWeaponsSubPanel { _entitiesRoot = cards.Body.Transform, _subCategoryButtonsRoot = row };
        foreach ((EntityType kind, string text) in kinds)
        {
            ButtonNode tab = Ui.Tab(text).Adjusted(node => node.Caption.FontSize = Theme.SmallTextSize).Padding(Theme.SmallGap, 0f);
            bar.Holding(tab.AsHighlighted(out UIHighlightedButton button));
            category._subGroups.Add(new UISpawnWeaponsSubPanel.SubGroup { EntityType = kind, GroupButton = button });
        }

        _tabs.Holding(row);
        // The first kind left after the filter stands for the category. With no guns on offer,
        // Weapons is entered as MeleeWeapon.
        AddCategory(name, icon, kinds[0].Kind, category, cards);
    }

    /// <summary>
    /// The last step for each category. The one button becomes the key of the sub-panel and part of
    /// the category entry, so the two collections stay matched only if both are filled here.
    /// </summary>
    private void AddCategory(string name, Sprite icon, EntityType kind, UISpawnCategorySubPanel subPanel, Node content)
    {
        (subPanel._name, subPanel._root) = (name, content.Named($"{name} cards").Hidden());
        _cards.Holding(content);
        // The key follows from how many categories there are so far, so this must run before the
        // new one is added below. The first gets 1, and if Creatures is left out, Weapons moves
        // from 3 to 2. With at most six categories the keys stay within the digits.
        _categories.Holding(Hud.Command(icon, name, Key.Digit1 + _panel._categories.Count).AsHighlighted(out UIHighlightedButton button));
        _panel._spawnSubPanels.Add(button, subPanel);
        _panel._categories.Add(new EntityCategory { _name = name, _button = button, _entityType = kind });
    }
}
