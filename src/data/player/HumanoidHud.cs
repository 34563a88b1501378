/*
 * Composes the on-screen controls for a person and wires them to the objects that drive and
 * measure them. Build makes a fresh instance and Compose runs once on it, calling the builder
 * methods while it assembles the screen. Besides returning a node, several builders store what
 * they make in _window or _reports. Those two are attached to the finished screen last, when the
 * builders have filled them.
 */
namespace Tarnwick.Data.Player;

using _Tarnwick._0._CodeBase.UI.Core;
using CodeBase.UI.Windows;
using Tarnwick.Data.Huds;
using Tarnwick.Data.Menus;
using Tarnwick.Data.SandboxUI;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>The HUD of a person. Each method composes one piece of it, and hands that to the window and to its analytics.</summary>
internal sealed partial class HumanoidHud
{
    private const float CrosshairSize = 26f;
    /// <summary>
    /// Shared by the locked icon and the seeking ring, so both marks cover the same area around the
    /// centre.
    /// </summary>
    private const float LockOnSize = 72f;

    /// <summary>Over the top edge, whichever HUD was made first.</summary>
    private const int GunCatalogueOrder = 1;

    /// <summary>
    /// LoadSpawnerGun wires its panel and close button, and Compose then hangs its window on the
    /// screen.
    /// </summary>
    private readonly SpawnCatalogue _gunCatalogue = new(quickRow: null);
    private readonly UIHumanoidControllerWindow _window = new();
    private readonly HumanoidControllerWindowAnalyticsEvents _reports = new();

    public static SceneObject Build() => new HumanoidHud().Compose();

    /// <summary>
    /// Adds the prompt's group to a list that the window can treat as one, and returns the same
    /// node so that the call can wrap an expression in place. A group already on the node is
    /// reused, but the list is not checked for duplicates, so wrap a node once per list.
    /// </summary>
    private static Node DimmedAmong(List<UiGroup> prompts, Node prompt)
    {
        prompts.Add(prompt.SceneObject.GetOrAdd<UiGroup>());
        return prompt;
    }

    private SceneObject Compose()
    {
        // The inventories come first because Actions and Nearby need the panels that these calls
        // give out, though their nodes are placed last on the screen.
        Node ownClothes = OwnInventory(out UIInventoryPanel own);
        Node othersClothes = OthersInventory(out UIInventoryPanel others);
        return Hud.Screen("Person",
                Crosshair(), LockOn(), Help(), Hud.Stick(), Belongings(), Actions(own), Nearby(others), ownClothes, othersClothes)
            .Holding(_gunCatalogue.Window)
            .With(new InventoryPanelsHelper { _playerInventoryPanel = own, _characterInventoryPanel = others })
            .With(_window)
            .With(_reports);
    }

    private Node Help()
    {
        Node help = Hud.Help(("W A S D", "Move"), ("Alt", "Walk or run"), ("Z", "Kick"), ("P", "Drop, throw"));
        Node rope = Hud.HelpLine("]", "Rope");
        // The window gets the rope line by itself as well, so it can address that line apart from
        // the rest, while the whole block, rope included, joins _needLife.
        _window._ropeHelp = rope;
        return DimmedAmong(_window._needLife, help.Holding(rope));
    }

    private static Node Crosshair()
    {
        Node mark =
            Ui.Layer(Ui.Ring(CrosshairSize, 2f, Color.White.WithAlpha(0.7f)).At(Spot.Center), Ui.AimMark()).Named("Crosshair").Fill();
        // The widget sits on the outer layer and only the inner mark starts hidden, so showing or
        // hiding the mark leaves the widget's own object alone. The layer fills the screen, hence
        // the click-through.
        return Ui.Layer(mark.Hidden()).Fill().ClickThrough().With(new UIHumanoidCrosshairWidget { _crosshair = mark });
    }

    private static Node LockOn()
    {
        Node locked = Ui.Icon(Icons.Crosshair, LockOnSize).Colored(Theme.Danger).Named("Locked on").At(Spot.Center);
        Node seeking = Ui.Ring(LockOnSize, 2f, Theme.Accent.WithAlpha(0.7f)).Named("Seeking").At(Spot.Center);
        return Ui.Layer(locked.Hidden(), seeking.Hidden()).Fill().ClickThrough()
            .With(new UIJavelinTargetWidget { _aimTargetTransform = locked.Rect, _aimNullTargetTransform = seeking.Rect });
    }

    /// <summary>
    /// The weapon and movement rows join _needFooting whole. In the last row only Ragdoll is put in
    /// a list, _needLife, so "My body", "Clothes" and "View" stay out of both.
    /// </summary>
    private Node Actions(UIPanel inventory) => Hud.Actions(
        Ammunition(),
        DimmedAmong(_window._needFooting, Hud.Row([.. Weapons(), .. Fists()])),
        DimmedAmong(
            _window._needFooting,
            Hud.Row(Boost(), Hud.Action(Icons.Target, "Aim", Key.V).AsButton(out _reports.CombatModeButton), Jump())),
        Hud.Row(
            BreakControl(),
            Hud.Command(Icons.Shirt, "Clothes", InventoryKey).OnClick(inventory, static panel => panel.Show())
                .AsButton(out _reports.InventoryButton),
            Hud.Action(Icons.Eye, "View", Key.X).AsButton(out _reports.FPVButton),
            DimmedAmong(
                _window._needLife,
                Hud.Action(Icons.Ragdoll, "Ragdoll", Key.N).AsButton<UIButton>(new UIRagdollButton(), out _reports.RagdollButton))));

    private Node BreakControl()
    {
        Node button = Hud.Action(Icons.Undo, "My body", Key.L).AsButton(out _window._breakControllButton);
        // Copied after the out argument has filled the window's field, so that the window and the
        // analytics hold the same button.
        _reports.BreakControlButton = _window._breakControllButton;
        return button;
    }

    private Node[] Fists()
    {
        Node lasers = Hud.Action(Icons.Bolt, "Lasers", Key.J);
        Node hit = Hud.TriggerAction(Icons.Sword, "Hit");
        Node kick = Hud.Action(Icons.Boot, "Kick", Key.Z).AsHighlighted(out _window._kickButton);
        Node @throw = Hud.Action(Icons.Hand, "Throw", Key.P).AsButton(out _reports.ThrowButton);
        // Punch goes to both sides: its button to the analytics here, its node to the window
        // below. Lasers and hit go to the window alone.
        Node punch = Hud.TriggerAction(Icons.Fist, "Punch").AsButton(out _reports.PunchButton);
        (_window._laserButton, _window._hitButton, _window._throwButton, _window._punchButton) = (lasers, hit, @throw, punch);
        return [@throw, kick, lasers, hit, punch];
    }

    private Node[] Weapons()
    {
        Node reload = Hud.Action(Icons.Ammo, "Reload", Key.R).AsHighlighted(out _window._reloadButton);
        Node push = Hud.Action(Icons.Gravity, "Push", Key.F).AsHighlighted(out _window._gravityGunPushButton);
        Node blue = Portal("Blue", Key.T, Theme.Info);
        Node yellow = Portal("Yellow", Key.Y, Theme.Accent);
        Node fire = Hud.TriggerAction(Icons.Crosshair, "Fire").AsButton(out _reports.ShotButton);
        (_window._shotBluePortalButton, _window._shotYellowPortalButton, _window._shotButton) = (blue, yellow, fire);
        // Must follow the creation of the reload button, which is what fills the window's field.
        _reports.ReloadButton = _window._reloadButton;
        return [PortalColour(), LoadSpawnerGun(), reload, push, blue, yellow, fire];
    }

    /// <summary>
    /// Both portal buttons use the same sphere, so the tint and the name tell them apart.
    /// </summary>
    private static Node Portal(string name, Key key, Color color) =>
        Hud.Action(Icons.Sphere, name, key).Adjusted(b => b.Icon.Color = color);

    /// <summary>It has a face only while a portal gun is held, and so stands at the open end of its row.</summary>
    private static Node PortalColour()
    {
        Node face = Hud.Face(Icons.Swap, "Colour", Keyboard.Caption(Key.C)).Fill().Hidden();
        ButtonNode button = Ui.Clickable(Ui.Layer(face).Named("Portal colour").Size(Hud.ActionWidth, Hud.ActionHeight));
        // The pointer is caught by the face that can be hidden and not by the button's own, so the
        // empty slot does not swallow clicks while no face is shown.
        button.Face.BlocksPointer = false;
        face.SceneObject.Require<Image>().BlocksPointer = true;
        return button.With(new KeyShortcut { Key = Key.C }).With(new UIPortalChangeButton { _button = button, _activateObjects = [face] });
    }

    /// <summary>Seen, and answering its key, only while a spawner gun is held.</summary>
    private Node LoadSpawnerGun()
    {
        ButtonNode button = Hud.Command(Icons.Tiles, "Load", CatalogueParts.CatalogueKey).Hidden();
        // Runs before Compose hands the window over, since the arguments of Hud.Screen are
        // evaluated before Holding is called.
        _gunCatalogue.Window.Above(GunCatalogueOrder).CloseButton.OnClick(_gunCatalogue.Panel, static catalogue => catalogue.Hide());
        // The component sits on the wrapping row because the button is the thing being hidden; on
        // the button it would be hidden too.
        return Ui.Row(button).With(new UISpawnGunButton
        {
            _button = button,
            _activateObjects = [button],
            _entitiesGrid = _gunCatalogue.Panel._entitiesGrid,
            _sandboxEntitiesGrid = _gunCatalogue.Panel,
        });
    }

    private Node Boost()
    {
        Node boost = Hud.Action(Icons.FastForward, "Boost", Key.LeftShift).AsButton(out _reports.BoostButton);
        _window._boostButton = boost;
        return boost;
    }

    /// <summary>One button with two faces. Its key takes off for someone who can fly, and jumps for everyone else.</summary>
    private Node Jump()
    {
        Node jump = Hud.Face(Icons.Jump, "Jump", "Space").Fill();
        Node fly = Hud.Face(Icons.Wind, "Fly", "E").Fill().Hidden();
        // Pressing it sends E whichever face is showing, even under the "Space" caption. The size
        // is set on the layer that holds both faces, so swapping them does not shift the row.
        ButtonNode button = Ui.Clickable(Ui.Layer(jump, fly).Named("Jump or fly").Size(Hud.ActionWidth, Hud.ActionHeight))
            .With(new OnScreenButton { ControlPath = Keyboard.PathOf(Key.E) });
        // One object serves the window, the analytics and the node below. Creating a second for
        // any of them would split the state.
        _reports.FlyOrJumpButton = _window._jumpButton =
            new UIHighlightedButton { _button = button, _activateObjects = [fly], _deactivateObjects = [jump] };
        return button.With(_window._jumpButton);
    }

    private Node Ammunition()
    {
        Node<Label> rounds = Hud.Readout(Icons.Ammo, "Ammunition");
        Node<Image> endless = Ui.Icon(Icons.Endless, Theme.LargeIconSize - Theme.LargeGap);
        return rounds.Holding(endless).AsPanel(new UIAmmoPanel { _ammoText = rounds, _infinityIcon = endless }, out _window._ammoPanel);
    }
}
