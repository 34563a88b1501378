/*
 * Builds the bottom strips from which a paint, a ground or a sky is picked, and the card used for
 * one choice. The three panel methods go through Samples, which makes an empty grid and hands its
 * transform to the panel component as the parent for its buttons. Compose calls them once each,
 * and they fill the components held in the class's fields.
 */
namespace Tarnwick.Data.Maps;

using CodeBase.UI;
using Tarnwick.Data.Huds;
using Tarnwick.Data.Menus;
using Tarnwick.Data.SandboxUI;
using Tarnwick.Engine.Input;
using Tarnwick.Toolkit.UI;

internal sealed partial class EditorHud
{
    private const int PaintColumns = 8;
    private const float PaintWidth = 64f;
    private const float SceneryWidth = 92f;
    private const float CaptionHeight = 18f;

    /// <summary>
    /// Works for both kinds of material button: the caller makes the component, and its icon and
    /// caption are pointed at those of a fresh card.
    /// </summary>
    public static SceneObject Sample(UIMapEditorMaterialButton button)
    {
        ButtonNode card = Ui.Card().Adjusted(node => (node.Caption.FontSize, node.Caption.MinFontSize) = (11f, 9f));
        (button._standardIcon, button._caption) = (card.Icon, card.Caption);
        return card.AsButton(button);
    }

    private static Node Samples(UIMapEditorMaterialPanel panel, string title, string advice, float width, int columns)
    {
        // Cells are taller than wide by the caption's height: 64 by 82 for paints, 92 by 110 for
        // grounds and skies.
        Node grid = Ui.Grid(width, width + CaptionHeight).Columns(columns).Gap(Theme.TinyGap + 2f);
        panel._buttonsParent = grid.Rect.Transform;
        return Ui.Panel(Ui.Row(Ui.Heading(title).Grow(), Ui.Note(advice)), grid).Gap(Theme.SmallGap).AtBottom();
    }

    private Node PaintPanel()
    {
        Node actions = Hud.Actions(
            Hud.Row(
                Hud.Command(Icons.Bucket, "Whole", Key.Digit1).AsHighlighted(out _painting._paintModeFullButton),
                Hud.Command(Icons.Brush, "One side", Key.Digit2).AsHighlighted(out _painting._paintModePartButton)),
            Hud.Row(Hud.Tap(Icons.Roller, "Paint it", Key.F).Primary()));
        (_reports._paintToolFull, _reports._paintToolPart) = (_painting._paintModeFullButton, _painting._paintModePartButton);

        // The key's name comes from KeyNames, but it must stay the key of the "Paint it" button
        // above, or the advice misleads.
        Node paints = Samples(_painting, "Paint", $"Pick one, aim at a shape and press {KeyNames.Printed("F")}", PaintWidth, PaintColumns);
        return Ui.Layer(paints, actions).Named("Paint panel").Fill().AsPanel(_painting);
    }

    private Node FloorPanel() =>
        Samples(_floors, "Ground", "Click one to lay it", SceneryWidth, columns: 6).Named("Ground panel").AsPanel(_floors);

    private Node SkyPanel() => Samples(_skies, "Sky", "It sets the light too", SceneryWidth, columns: 4).Named("Sky panel").AsPanel(_skies);
}
