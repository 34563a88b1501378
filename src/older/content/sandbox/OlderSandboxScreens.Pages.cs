/*
 * Builds the pages for the free camera's tools, each a layer of controls tied to a panel object.
 * The panel exists first, the buttons then fill its fields through their out arguments, and Page
 * joins the two. Pages lists the results with the icon, name and key that Tools turns into the
 * tool bar. Because fields are filled while nodes are being built, a control that refers to
 * another button has to be built after it.
 */
namespace Tarnwick.Data.Older;

using CodeBase.UI.Crafts;
using Game.Older;
using Tarnwick.Data.Huds;
using Tarnwick.Data.Menus;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

// The tools' pages. On each, F or a click does the main thing.
internal static partial class OlderSandboxScreens
{
    private const float SidePanelWidth = 280f;
    private const float CraftListHeight = 220f;
    private const float CardWidth = 132f;
    private const float CardHeight = 140f;
    private const float CatalogueWidth = 760f;
    private const float CatalogueHeight = 440f;

    /// <summary>
    /// The order counts: Tools adds the buttons in this order and starts with the first, so Spawn
    /// is the tool that is open at the start.
    /// </summary>
    private static (Sprite Icon, string Name, Key Key, Node Page)[] Pages() =>
    [
        (Icons.Spawn, "Spawn", Key.F1, SpawnPage.Build(out _)),
        (Icons.Move, "Move", Key.F2, MovePage()),
        (Icons.Hammer, "Build", Key.F3, BuildPage()),
        (Icons.Explosion, "Destroy", Key.F4, DestroyPages()),
        (Icons.Car, "Crafts", Key.F5, CraftPage()),
        (Icons.Link, "Weld", Key.F6, WeldPage()),
    ];

    /// <summary>
    /// Puts the panel on the page's own scene object, where Tools later asks for it with Require.
    /// Only this one panel is attached, so a page with further components adds them to the result.
    /// </summary>
    private static Node Page(string name, UIPanel panel, params IEnumerable<Node?> controls) =>
        Ui.Layer(controls).Named($"{name} page").Fill().AsPanel(panel);

    private static Node Advice(string text) => Ui.KeyHelp("Click", text).At(Spot.Bottom, Hud.Margin);

    private static Node SidePanel(string name, params IEnumerable<Node?> rows) =>
        Ui.Panel(rows).Named(name).Width(SidePanelWidth).At(Spot.TopRight, Hud.Margin, Hud.TopEdge);

    private static Node MovePage()
    {
        // One button serves two inputs, a press and a drag on its touchpad, so both are handed
        // out. The caption comes from the panel's own key constant and follows it if the key
        // changes.
        static Node Turn(string text, Key key, out UIHighlightedButton button, out OnScreenTouchpad pad) =>
            Hud.Tool(Icons.Rotate, text).ShowsKey(Keyboard.Caption(key)).AsHighlighted(out button).With(new OnScreenTouchpad(), out pad);

        var page = new UISandboxMovePanel();
        var actions = new UIEntityActions();
        // Starts with a heading only and hidden. The actions component holds it as its root and
        // the page holds it as a control, so both must get this same node.
        Node list = SidePanel("Entity actions", Ui.Heading("Actions")).Hidden();
        actions._actionsRoot = list;
        // The lower row is made of pairs that share a key: E opens and closes the actions, R
        // freezes and unfreezes, F holds and drops. Close starts hidden to match the hidden list.
        Node buttons = Hud.Actions(
            Hud.Row(
                Turn("Spin", UISandboxMovePanel.TurnYKey, out page._rotateYButton, out page._rotateYTouchpad),
                Turn("Roll", UISandboxMovePanel.TurnZKey, out page._rotateZButton, out page._rotateZTouchpad),
                Turn("Tip", UISandboxMovePanel.TurnXKey, out page._rotateXButton, out page._rotateXTouchpad)),
            Hud.Row(
                Hud.Command(Icons.Pointer, "Use", Key.E).AsHighlighted(out actions._openActionsPanelButton),
                Hud.Command(Icons.Close, "Close", Key.E).AsHighlighted(out actions._closeActionsPanelButton).Hidden(),
                Hud.Command(Icons.Lock, "Freeze", Key.R).AsHighlighted(out page._freezeButton),
                Hud.Command(Icons.Unlock, "Unfreeze", Key.R).AsHighlighted(out page._unfreezeButton),
                Hud.Command(Icons.Hand, "Hold", Key.F).AsHighlighted(out page._holdButton),
                Hud.Command(Icons.ArrowDown, "Drop", Key.F).AsHighlighted(out page._dropButton)));
        // Page attaches only the move panel, so the actions component is added here.
        return Page("Move", page, Advice("Pick something up, or let it go"), buttons, list).With(actions);
    }

    private static Node BuildPage()
    {
        var page = new UISpawnToolPanel();
        Node tilt = Hud.Row(
            Hud.Command(Icons.ArrowUp, "Tip up", Key.K).AsHighlighted(out page._rotateToUpButton),
            Hud.Command(Icons.ArrowDown, "Tip down", Key.L).AsHighlighted(out page._rotateToDownButton));
        Node turn = Hud.Row(
            Hud.Command(Icons.RotateLeft, "Turn left", Key.I).AsHighlighted(out page._rotateToLeftButton),
            Hud.Command(Icons.RotateRight, "Turn right", Key.O).AsHighlighted(out page._rotateToRightButton));
        // The extra UIPanel goes on the turn row alone. The tilt row stays outside it and is
        // handed over separately as the lift root, so the two rows can be shown or hidden
        // independently.
        Node buttons = Hud.Actions(Hud.Row(tilt, turn.With(new UIPanel(), out page._mainButtonsPanel)), Hud.Row(
            Hud.Command(Icons.Tiles, "Parts", Key.C).AsHighlighted(out page._entitiesButton),
            Hud.Command(Icons.Snap, "Snap", Key.R).AsHighlighted(out page._snapToGridButton),
            Hud.Command(Icons.Plus, "Place", Key.F).AsHighlighted(out page._spawnButton)));
        // Covers the whole page, so it has to let clicks through to what it covers.
        Node veil = Ui.Box(Color.Black.WithAlpha(0.35f), 0f).Named("Veil").Fill().ClickThrough().Hidden();
        (page._liftRoot, page._blur) = (tilt, veil);
        // The catalogue is built last because it uses the Parts button, which is set only once the
        // button rows exist.
        return Page("Build", page, veil, buttons, PartsCatalogue(page));
    }

    private static Node PartsCatalogue(UISpawnToolPanel page)
    {
        var catalogue = new UIBuilderChoicesPanel();
        // Makes the card and records which part its button stands for. It runs while the grid goes
        // through the lazy query below, so going through that query twice would make and record a
        // second set of cards.
        Node Card(ResourceEntity part)
        {
            Node card = Ui.Card(part.ResourceName, part.UIIcon).AsHighlighted(out UIHighlightedButton button);
            catalogue._choices.Add(button, part);
            return card;
        }

        // False sorts before true, so building blocks come ahead of props. Within each kind names
        // are compared ordinally, which puts "Zinc" before "apple".
        IEnumerable<ResourceEntity> parts = Assets.ByPath.LoadAll<ResourceEntity>("StaticData/Entities")
            .Where(entity => entity.EntityType is EntityType.BuildingBlock or EntityType.Prop)
            .OrderBy(entity => entity.EntityType != EntityType.BuildingBlock).ThenBy(entity => entity.ResourceName, StringComparer.Ordinal);
        // Besides being the panel's own button, this presses the Parts button, so the catalogue
        // closes by the same toggle that opened it.
        ButtonNode done = Ui.Button("Build with it", Icons.Check).Primary().Shortcut(Key.Enter)
            .AsHighlighted(out page._addEntityToQuickMenuButton).OnClick(page._entitiesButton, static toggle => toggle.SimulateClick());
        page._entitiesPanel = catalogue;
        Node cards = Ui.ScrollGrid(CardWidth, CardHeight, parts.Select(Card)).Grow();
        // Escape also goes through the Parts button, which keeps that button's lit state in step
        // with the catalogue.
        return Ui.Panel(Ui.Row(Ui.Heading("Choose what to build").Grow(), done), cards)
            .Named("Parts catalogue").Background(Theme.Surface, Theme.LargeRadius).Size(CatalogueWidth, CatalogueHeight).At(Spot.Center)
            .With(new NeedsCursor()).With(new ClosesOnEscape { CloseButton = page._entitiesButton.Button }).AsPanel(catalogue);
    }

    /// <summary>
    /// A page with two pages inside it. The outer panel maps each mode button to its inner panel,
    /// so the buttons must exist before the map is filled.
    /// </summary>
    private static Node DestroyPages()
    {
        (UISandboxToolsPanel pages, UISandboxDestroyPanel deleting, UISandboxExploderPanel exploding) = (new(), new(), new());
        // Raised by the height of one action row and a gap, so that the modes sit above the main
        // button in the same corner.
        Node modes = Hud.Row(
                Hud.Command(Icons.Eraser, "Eraser", Key.Digit1).AsHighlighted(out UIHighlightedButton eraser),
                Hud.Command(Icons.Bomb, "Charge", Key.Digit2).AsHighlighted(out UIHighlightedButton charge))
            .At(Spot.BottomRight, Hud.Margin, Hud.Margin + Hud.ActionHeight + RowGap);
        pages._toolsPanels = new() { [eraser] = deleting, [charge] = exploding };

        Node delete = Hud.Actions(Hud.Row(Hud.Command(Icons.Trash, "Delete", Key.F).AsHighlighted(out deleting._destroyButton)));
        return Page("Destroy", pages, modes, Page("Delete", deleting, Advice("Remove what is lit red"), delete), ExplodePage(exploding));
    }

    private static Node ExplodePage(UISandboxExploderPanel page)
    {
        Node<Slider> size = Ui.Slider(UIBlastSizeSlider.Smallest, UIBlastSizeSlider.Largest, 1f);
        // The Done button is built within this expression before ClosesOnEscape reads it. Its
        // "Esc" is only a caption: the key is handled by ClosesOnEscape, which uses the same
        // button.
        Node parameters = SidePanel("Blast", Ui.Heading("Size of the blast"), size.With(new UIBlastSizeSlider { _slider = size }),
                Ui.Actions(Ui.Button("Done").Small().ShowsKey("Esc").AsButton(out page._hidePanelButton)))
            .With(new NeedsCursor()).With(new ClosesOnEscape { CloseButton = page._hidePanelButton.Button }).Hidden();
        page._panel = parameters;

        // Built ahead of the row because Taught needs both the node and the button that AsButton
        // hands out.
        Node adjust = Hud.Command(Icons.Sliders, "Size", Key.R).AsButton(out page._parametersButton);
        Node buttons = Hud.Actions(Hud.Row(
            Taught(adjust, page._parametersButton, new UISandboxSettingsButtonTutorial()),
            Hud.Command(Icons.Explosion, "Explode", Key.F).Danger().AsButton(out page._explodeButton)));
        return Page("Explode", page, Advice("Set off a blast at the ring"), buttons, parameters);
    }

    private static Node CraftPage()
    {
        var page = new UISandboxCraftPanel();
        Node<ScrollView> list = Ui.List().Height(CraftListHeight);
        Node none = Ui.Paragraph("None yet. Build one in the editor, or get one from the workshop.");
        // The list's content is where the save buttons go, and the notice is a separate node
        // beside the list, so it can be shown without being taken for a save.
        page._panel = new UISandboxVehicleCraftSavesPanel { _buttonsRoot = list.Widget.Content.Transform, _emptyNotice = none };
        Node saves = SidePanel("Saved crafts", Ui.Heading("Saved crafts"), none, list).With(page._panel);

        WindowNode question = Ui.Dialog("Go to the craft editor?", "What you have put here is kept in the autosave.",
            Ui.Button("Save and go", Icons.Wrench).Primary().AsButton(out page._goToCraftButton));
        // Closing the dialog has to go through the page, so that the panel knows the question was
        // withdrawn.
        question.CloseButton.OnClick(page, static crafts => crafts.WithdrawQuestion());
        page._areYouSurePanel = question.Fill().Hidden();

        // Next acts on the saves panel directly, while New and Spawn are fields of the page, which
        // has to react to them itself.
        Node buttons = Hud.Actions(Hud.Row(
            Hud.Command(Icons.Wrench, "New", Key.R).AsButton(out page._createNewCraftButton),
            Hud.Command(Icons.ChevronDown, "Next", Key.C).OnClick(page._panel, static crafts => crafts.SelectNext()),
            Hud.Command(Icons.Plus, "Spawn", Key.F).Primary().AsButton(out page._createCraftButton)));
        return Page("Crafts", page, Advice("Put the craft at the marker"), saves, buttons, question);
    }

    // The connect tool hears G and X by itself.
    private static Node WeldPage()
    {
        var page = new UISandboxWeldPanel();
        WeldButtons buttons = page._buttons;
        // Weld and Tie share G, one for each of the two tools picked with 1 and 2. The bottom row
        // uses Keyed rather than Command because the connect tool listens for those keys.
        Node actions = Hud.Actions(
            Hud.Row(
                Hud.Command(Icons.Minus, "Beam", Key.Digit1).AsHighlighted(out buttons._beamToolButton),
                Hud.Command(Icons.Rope, "Rope", Key.Digit2).AsHighlighted(out buttons._ropeToolButton)),
            Hud.Row(
                Hud.Keyed(Icons.Scissors, "Cut rope", Key.X).AsHighlighted(out buttons._deleteButton),
                Hud.Keyed(Icons.Link, "Weld", Key.G).AsHighlighted(out buttons._beamButton),
                Hud.Keyed(Icons.Link, "Tie", Key.G).AsHighlighted(out buttons._ropeButton)));
        // The screen as a whole turns a click into F, but this tool listens for G, so the page has
        // a cursor component of its own that turns a click into a press of G.
        return Page("Weld", page, Advice("Pick a point on one craft, then on another"), actions)
            .With(new CapturesCursor { ClickPresses = Keyboard.PathOf(Key.G) });
    }
}
