/*
 * Assembles the older player's whole HUD and the template for weapon mode buttons. Build makes a
 * fresh PlayerHud, and Compose asks Views for the ten layouts, collects their controller views
 * into _panel and puts them on a screen with the crosshairs. View gives those layouts their common
 * frame. The layout methods write into _panel and _person as they go, so an instance serves for
 * one HUD.
 */
namespace Tarnwick.Data.Older;

using Tarnwick.Data.Huds;
using Tarnwick.Data.Menus;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>The older player's HUD. It holds the controls of every kind of entity, of which one shows at a time.</summary>
internal sealed partial class PlayerHud
{
    private const float ModesHeight = 110f;

    /// <summary>
    /// A mode may be listed once only, as ModesButton turns this into a dictionary and a duplicate
    /// key throws. A mode that is not listed gets no picture.
    /// </summary>
    private static readonly (UIShotButtonViewType Mode, Sprite Icon)[] ModeIcons =
    [
        (UIShotButtonViewType.Bullets, Icons.Ammo), (UIShotButtonViewType.PhysicalRay, Icons.Gravity),
        (UIShotButtonViewType.Arrow, Icons.ArrowUp), (UIShotButtonViewType.Electrical, Icons.Bolt), (UIShotButtonViewType.Pin, Icons.Pin),
        (UIShotButtonViewType.Rocket, Icons.Rocket), (UIShotButtonViewType.Subgun, Icons.Rifle),
        (UIShotButtonViewType.LightCannon, Icons.Explosion), (UIShotButtonViewType.Bomb, Icons.Bomb),
    ];

    /// <summary>
    /// Shared by the layouts and the window: Stances and Nearby set some of its buttons, and
    /// Compose adds the views.
    /// </summary>
    private readonly UIPlayerInputPanel _panel = new();

    public static SceneObject Build() => new PlayerHud().Compose();

    public static SceneObject ModesButton()
    {
        // The icons lie on top of each other in the middle of the button, all hidden, so showing
        // one by its mode picks the picture. The same nodes go into the layout and, as widgets,
        // into UIModesButton.
        Dictionary<UIShotButtonViewType, Node<Image>> icons =
            ModeIcons.ToDictionary(mode => mode.Mode, mode => Ui.Icon(mode.Icon, Theme.SmallControlHeight).At(Spot.Center).Hidden());
        Node<Label> key = Ui.KeyCap("").At(Spot.TopRight, -Theme.TinyGap, -Theme.Gap);
        ButtonNode button = Ui.Clickable(Ui.Layer([.. icons.Values, key]).Named("Mode").Size(Hud.ActionWidth, Hud.ActionHeight)
            .Background(Theme.Glass, Theme.Gap).Outlined(Theme.Line));
        return Numbered(button, key).With(new UIModesButton
        {
            _button = button,
            _scaleWhenPressed = true,
            Icons = icons.ToDictionary(icon => icon.Key, icon => icon.Value.Widget),
        });
    }

    /// <summary>Gives a view its controls, and the strip on which it may have buttons made for weapon modes.</summary>
    private static Node View(UIControllerView view, string name, params IEnumerable<Node?> controls)
    {
        // The strip is empty here; buttons put in it later hang from its transform, which the
        // modes panel gets as their parent.
        Node strip = Ui.Row().Named("Modes").At(Spot.Bottom, ModesHeight);
        strip.AsPanel(new UIModesPanel { _buttonsParent = strip.Rect.Transform }, out view._modesPanel);
        // Only this inner root is hidden. The view sits on the outer node, which stays active, so
        // it can still run and show its root again.
        Node root = Ui.Layer([.. controls, strip]).Named("Controls").Fill().Hidden();
        view._root = root;
        return Ui.Layer(root).Named(name).Fill().With(view);
    }

    /// <summary>
    /// Links an empty shortcut with the caption that goes with it, so that both can be set from one
    /// number. The action and mode buttons share this.
    /// </summary>
    private static ButtonNode Numbered(ButtonNode button, Label key) =>
        button.With(new KeyShortcut(), out KeyShortcut shortcut).With(new NumberedShortcut { _shortcut = shortcut, _caption = key });

    /// <summary>The first that fits is shown: creature, person, tank, bike, helicopter, aeroplane, car, crane, chair, any mind.</summary>
    private Node[] Views() =>
    [
        Creature(),
        Person(),
        Tank(),
        Bike(),
        Helicopter(),
        Aeroplane(),
        Car(),
        Crane(),
        Chair(),
        Borrowed(),
    ];

    private SceneObject Compose()
    {
        // Views comes first, as it also fills the button fields of _panel.
        Node[] views = Views();
        // Require finds the controller view that View attached to the outer node. The array keeps
        // the order of Views, on which the choice of the first fitting one depends.
        _panel._views = [.. views.Select(view => view.SceneObject.Require<UIControllerView>())];
        Node input = Ui.Layer(views).Named("Input").Fill().AsPanel(_panel);
        return Hud.Screen("Player", Crosshairs(out UIPlayerCrosshairPanel crosshairs), input)
            .With(new UIPlayerWindow { _uiPlayerCrosshairPanel = crosshairs, _uiPlayerInputPanel = _panel });
    }
}
