/*
 * Builds the catalogue window, with its sidebar of categories, a row of tabs for each and the grid
 * of cards. The constructor creates the grid and Panel first, then calls AddCategory for each
 * category, which fills the sidebar, the tabs and the lookups together. ButtonOf and TabOf later
 * find the buttons made there. Categories without entries get no button, so callers must expect
 * null.
 */
namespace Tarnwick.Data.SandboxUI;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI;
using Tarnwick.Data.Menus;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>All that can be spawned: categories at the left, their tabs over the cards, a preview at the right.</summary>
internal sealed class SpawnCatalogue
{
    private const float SidebarWidth = 210f;

    /// <summary>
    /// The order here is the order in the sidebar and of the digit keys. Names serve as lookup keys
    /// and must be unique, or Single and the dictionary would throw.
    /// </summary>
    private static readonly Category[] Categories =
    [
        new("Characters", Icons.Person,
        [
            ("Humans", ResourceTag.Human),
            ("Animals", ResourceTag.Animal),
            ("Monsters", ResourceTag.Monster),
            ("Stickmen", ResourceTag.Stickman),
        ]),
        new("Vehicles", Icons.Car, [("Ready-made", ResourceTag.Vehicle), ("Crafts", ResourceTag.VehicleCraft)]),
        new("Weapons", Icons.Pistol, [("All weapons", ResourceTag.Weapon)]),
        new("Props", Icons.Crate, [("All props", ResourceTag.Prop)]),
        new("Clothes", Icons.Shirt, [("All clothes", ResourceTag.Cloth)]),
    ];

    /// <summary>
    /// Holds only categories that have entries. Its count also picks the next digit key.
    /// </summary>
    private readonly Dictionary<string, UIButton> _categoryButtons = [];
    private readonly Node _sidebar = Ui.Column().Named("Categories").Gap(Theme.SmallGap).Width(SidebarWidth);
    private readonly Node _tabs = Ui.Layer().Named("Tabs").Height(Theme.ControlHeight);

    /// <param name="quickRow">Gets the picks, if there is one.</param>
    public SpawnCatalogue(UIQuickSpawnPanel? quickRow)
    {
        // The grid comes first: Panel needs it, and AddCategory reads it back through Panel.
        Node cards = CatalogueParts.Grid(out UIEntitiesGrid grid);
        Panel = new UISandboxEntitiesGrid { _entitiesGrid = grid, _quickSpawnPanel = quickRow };
        Array.ForEach(Categories, AddCategory);

        // Added after the categories, so that the spacer pushes this entry to the foot of the
        // sidebar.
        _sidebar.Holding(Ui.Spacer(), CatalogueParts.MakeYourOwn(out UIModdableEntityPanel makeYourOwn));
        Panel.CategoryChanged.Wire(makeYourOwn, static (panel, tag) => panel.OnCategoryChanged(tag));

        Node columns = Ui.Row(_sidebar, Ui.Column(_tabs, cards).Grow(), CatalogueParts.Preview(grid));
        Window = Ui.FullWindow("Catalogue", columns.Gap(Theme.HugeGap).Across(Align.Stretch).Grow()).Named("Catalogue window")
            .WithTools(Ui.Note("Click a card to choose it"), Ui.KeyHelp(Keyboard.Caption(CatalogueParts.CatalogueKey), "Close"))
            .AsPanel(Panel);
        // The cover moves under the window without keeping its world pose, so its fill layout
        // applies to the new parent.
        SavedEntryCards.Busy(out UIPanel busy).Rect.Transform.SetParent(Window.Rect.Transform, keepWorldPose: false);
        grid._loadingPanel = busy;
        Window.CloseButton.With(new KeyShortcut { Key = CatalogueParts.CatalogueKey });
    }

    /// <summary>Its owner says what the close button does.</summary>
    public WindowNode Window { get; }

    public UISandboxEntitiesGrid Panel { get; }

    /// <summary>
    /// Throws for an unknown category name, and gives an empty array for a known one without
    /// entries.
    /// </summary>
    public static (string Text, ResourceTag Tag)[] FilledTabsOf(string category) =>
        Array.FindAll(Categories.Single(known => known.Name == category).Tabs, tab => CatalogueParts.HasEntries(tab.Tag));

    /// <summary>None for a category that is empty.</summary>
    public UIButton? ButtonOf(string category) => _categoryButtons.GetValueOrDefault(category);

    /// <summary>
    /// Looks through the tab rows of all filled categories. If none has the tag, FirstOrDefault
    /// yields an empty pair, whose key is null.
    /// </summary>
    public UIButton? TabOf(ResourceTag tag) => Panel._selectCategoryButtons.Values.OfType<UIEntitiesCategoryPanel>()
        .SelectMany(row => row._selectCategoryButtons).FirstOrDefault(tab => tab.Value == tag).Key;

    private void AddCategory(Category category)
    {
        (string Text, ResourceTag Tag)[] filled = FilledTabsOf(category.Name);
        if (filled.Length == 0)
            return;

        ButtonNode entry = Ui.ListItem(category.Name, category.Icon).Height(Theme.LargeControlHeight);
        // Digits run on without gaps: with Characters filled and Vehicles empty, Weapons finds one
        // button in the dictionary and gets Digit2. The button must therefore be added to the
        // dictionary only after this.
        _sidebar.Holding(entry.Shortcut(Key.Digit1 + _categoryButtons.Count).AsHighlighted(out UIHighlightedButton button));
        // Every row goes to the same spot, and Panel links each row to its category button below.
        _tabs.Holding(CatalogueParts.CategoryRow(Panel._entitiesGrid, filled, out UIEntitiesCategoryPanel row).At(Spot.Left));
        _categoryButtons.Add(category.Name, button);
        Panel._selectCategoryButtons.Add(button, row);
    }

    private sealed record Category(string Name, Sprite Icon, (string Text, ResourceTag Tag)[] Tabs);
}
