namespace Tarnwick.Data.SandboxUI;

using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI;
using CodeBase.UI.Windows;
using Tarnwick.Data.Menus;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>The pieces of any screen that picks things from a catalogue.</summary>
internal static class CatalogueParts
{
    public const Key CatalogueKey = Key.C;

    private const float CardWidth = 124f;
    private const float CardHeight = 146f;
    private const float PreviewWidth = 230f;

    /// <summary>A category with nothing in it gets no button.</summary>
    public static bool HasEntries(ResourceTag tag) =>
        UIEntitiesGrid.ListsSaves(tag) || StaticDataService.Instance.GetEntitiesByTag(tag).Any(UIEntitiesGrid.IsOffered);

    /// <summary>A scrolling grid of cards that takes the spare room of its parent.</summary>
    public static Node Grid(out UIEntitiesGrid grid) =>
        Cards(out Transform root).With(new UIEntitiesGrid { _contentRoot = root }, out grid);

    /// <summary>The same without the component, for an owner that puts it on something larger which is to show and hide with it.</summary>
    public static Node Cards(out Transform root)
    {
        Node<ScrollView> cards = Ui.ScrollGrid(CardWidth, CardHeight).Named("Cards");
        root = cards.Body.Transform;
        return cards;
    }

    /// <summary>A bar of tabs that drives the grid. It is a panel: hidden until shown.</summary>
    public static Node CategoryRow(UIEntitiesGrid grid, IEnumerable<(string Text, ResourceTag Tag)> tabs, out UIEntitiesCategoryPanel row)
    {
        row = new UIEntitiesCategoryPanel { _entitiesGrid = grid };
        Node bar = Ui.TabBar();
        foreach ((string text, ResourceTag tag) in tabs)
        {
            bar.Holding(Ui.Tab(text).AsHighlighted(out UIHighlightedButton button));
            row._selectCategoryButtons.Add(button, tag);
        }

        return bar.AsPanel(row);
    }

    /// <summary>A column that shows the card under the mouse large, with its description.</summary>
    public static Node Preview(UIEntitiesGrid grid)
    {
        const float PictureSize = PreviewWidth - 2f * Theme.LargeGap;
        Node<Image> shadow = Ui.Picture().Colored(Theme.Scrim.WithAlpha(0.25f)).Fill(new Edges(10f, 12f, 2f, 0f));
        Node<Image> picture = Ui.Picture().Fill(6f);
        Node<Image> well = Ui.Box(Color.Hex(0x4F608A)).Height(PictureSize).Holding(shadow, picture);
        well.Widget.BottomColor = Color.Hex(0x3F4C6E);

        Node<Label> name = Ui.Heading("").Verbatim().ShrinksTo(Theme.SmallTextSize);
        Node<Label> description = Ui.Paragraph().FontSize(Theme.SmallTextSize + 1f).Verbatim().Grow();
        var preview = new UIEntitiesPreviewPanel { _mainImage = picture, _backImage = shadow, _name = name, _description = description };
        return Ui.Group(well, name, description).Named("Preview").Width(PreviewWidth)
            .With(preview)
            .With(new HoveredCardPreview { _grid = grid, _preview = preview });
    }

    /// <summary>The catalogue button followed by the slots of the latest picks, for the bottom of a HUD.</summary>
    public static Node QuickRow(out UIHighlightedButton catalogueButton, out UIQuickSpawnPanel panel)
    {
        ButtonNode open = Ui.ToolButton(Icons.Tiles, "Catalogue").Size(CatalogueCards.SlotWidth, CatalogueCards.SlotHeight).Primary()
            .Shortcut(CatalogueKey).AsHighlighted(out catalogueButton);
        Node slots = Ui.Row().Named("Slots");
        return Ui.Row(open, slots.With(new UIQuickSpawnPanel { _buttonsRoot = slots.Rect.Transform }, out panel)).Named("Quick row");
    }

    /// <summary>The ways to the editor and the workshop. Wire the catalogue's <c>CategoryChanged</c> to the panel.</summary>
    public static Node MakeYourOwn(out UIModdableEntityPanel panel) => Ui.Column(
            Ui.Button("Make your own", Icons.Wrench).Small().ShownIf(EditorWindows.AnyExists)
                .AsButton(new UIOpenGameplayEditorButton(), out UIOpenGameplayEditorButton editor),
            Ui.Button("Get more", Icons.Globe).Small()
                .AsButton(new UIOpenWorkshopButton(), out UIOpenWorkshopButton workshop))
        .Gap(Theme.SmallGap).AsPanel(new UIModdableEntityPanel { _editorButton = editor, _workshopButton = workshop }, out panel);
}
