/*
 * Builds the node tree of the spawn page and fills in the panel object that runs it. Build makes
 * one page, hands out its panel and returns the tree from Compose. Compose and Actions store
 * buttons, sounds and nodes in the panel and its HUD through out arguments as they create them, so
 * the panel is complete only once Compose has returned.
 */
namespace Tarnwick.Data.Older;

using Tarnwick.Data.Huds;
using Tarnwick.Data.Menus;
using Tarnwick.Data.Sound;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>The older sandbox's spawn page: categories at the bottom, their cards at the right, and the actions below those.</summary>
internal sealed partial class SpawnPage
{
    /// <summary>Spawns or deletes, whichever the mode is. A click does the same.</summary>
    private const Key UseKey = Key.F;

    private readonly UISpawnPanel _panel = new();
    /// <summary>
    /// Kept apart from the panel because Parameters attaches it to its own node and stores it in
    /// the panel in the same step.
    /// </summary>
    private readonly UISpawnParametersPanel _parameters = new();

    public static Node Build(out UISpawnPanel panel)
    {
        var page = new SpawnPage();
        panel = page._panel;
        return page.Compose();
    }

    private Node Compose()
    {
        Node drawer = Drawer(out UISpawnPanelButtonsGroup drawerPages);
        Node main = Ui.Layer(drawer, Cover(), CategoryRow(), Actions()).Named("Controls").Fill();
        // The hide button is left out of this layer. If it were inside, hiding the main UI would
        // take away the button that brings it back.
        _panel._mainUI = main;

        // Outside what it hides, in the place that the actions leave free for it.
        Node hide = Hud.Command(Icons.Eye, "Panels", Key.H).AsHighlighted(out _panel._hideUIButton).At(Spot.BottomRight, Hud.Margin);
        return Ui.Layer(main, hide).Named("Spawn page").Fill()
            .With(new CapturesCursor { ClickShortcut = UseKey })
            .With(new SoundSource { Clip = InterfaceSounds.Tick, Spatial = 0f }, out _panel._selectedEntityChanged)
            .With(new SoundSource { Clip = InterfaceSounds.Close, Spatial = 0f }, out _panel._categoryPanelClosed)
            .With(drawerPages)
            .AsPanel(_panel);
    }

    private Node Actions()
    {
        // The HUD object already belongs to the panel; the lines below only fill its fields.
        UISpawnPanelHUD hud = _panel._spawnHUD;
        Node turn = Hud.Row(
            Hud.Command(Icons.RotateLeft, "Turn left", Key.I).AsButton(out hud._rotateLeftButton),
            Hud.Command(Icons.RotateRight, "Turn right", Key.O).AsButton(out hud._rotateRightButton));
        // The two turn buttons are kept as one row so that they can be shown or hidden together.
        hud._rotateRoot = turn;

        Node battle = Hud.Command(Icons.Sword, "Battle", Key.B).AsHighlighted(out _panel._battleButton);
        // The battle button starts out highlighted.
        _panel._battleButton.Highlight();
        // Place and Delete share one key, so only one of them should be visible at a time. Delete
        // starts hidden, which makes placing the first mode. The blank space that ends the second
        // row has the width of one action.
        return Hud.Actions(
            Hud.Row(
                turn,
                Hud.Command(Icons.Hand, "To me", Key.T).AsHighlighted(out hud._spawnInHandButton),
                Hud.Command(Icons.Users, "To them", Key.G).AsHighlighted(out _panel._spawnInGrabberButton),
                Hud.Command(Icons.Plus, "Place", UseKey).Primary().AsHighlighted(out hud._spawnButton),
                Hud.Command(Icons.Trash, "Delete", UseKey).AsHighlighted(out hud._deleteButton).Hidden()),
            Hud.Row(
                Hud.Command(Icons.Spawn, "Adding", Key.Z).AsHighlighted(out hud._spawnerToolButton),
                Hud.Command(Icons.Eraser, "Deleting", Key.X).AsHighlighted(out hud._destroyerToolButton),
                battle,
                Hud.Command(Icons.Flag, "Truce", Key.N).AsButton(out _panel._stopBattleButton),
                Ui.Space(Hud.ActionWidth)));
    }
}
