/*
 * Builds the catalogue card of a saved entry, and a cover that blocks input during a wait. Build
 * lays a menu with Share and Delete over an ordinary catalogue card, then hands the picture,
 * caption, menu and buttons to a new TCard, which acts on them.
 */
namespace Tarnwick.Data.SandboxUI;

using CodeBase.UI;
using Tarnwick.Data.Menus;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>The catalogue's cards for saved stickmen and crafts.</summary>
internal static class SavedEntryCards
{
    /// <summary>
    /// The layout is the same for every kind of entry, so the type argument alone decides how a
    /// card behaves.
    /// </summary>
    public static SceneObject Build<TCard>() where TCard : SavedEntryCard, new()
    {
        ButtonNode card = CatalogueCards.Card(Theme.SmallTextSize).Rounded(Theme.Radius).Outlined(Theme.Line);

        // A mod's picture is a wide one.
        card.Icon.Fit = ImageFit.Cover;
        Node menu = Ui.Column(
                Ui.Button("Share", Icons.Share).Small().AsButton(out UIButton share),
                Ui.Button("Delete", Icons.Trash).Small().Danger().AsButton(out UIButton delete))
            .Gap(Theme.TinyGap).Padding(Theme.SmallGap).Along(Align.End).Background(Theme.Scrim, Theme.Radius)
            .Fill().AsPanel(out UIPanel menuPanel);
        ButtonNode more = Ui.IconButton(Icons.More, "More").Small().Glass().At(Spot.TopRight, Theme.SmallGap);
        // Escape is tied to the same button that serves as ContextMenuButton, so key and click
        // take one path.
        menu.With(new ClosesOnEscape { CloseButton = more });

        return card.Holding(menu, more).AsButton(new TCard
        {
            _avatar = card.Icon,
            _name = card.Caption,
            ContextMenu = menuPanel,
            ContextMenuButton = more,
            ShareButton = share,
            DeleteButton = delete,
        });
    }

    /// <summary>Dims the screen and takes its clicks and keys while something is prepared.</summary>
    public static Node Busy(out UIPanel panel) =>
        Ui.Clickable(Ui.Layer(Ui.Spinner(Theme.SmallControlHeight).At(Spot.Center)).Background(Theme.Scrim, 0f))
            .Named("Busy").Fill().AsPanel(out panel).With(new WithholdsKeys());
}
