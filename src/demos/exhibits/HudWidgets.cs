/*
 * Puts components of the older HUD to work in three exhibits. Register hands over the hall, and
 * the Build method of an exhibit runs when its scene is built: it creates the component, makes the
 * buttons, writes them into the component's fields and lays the result over the stand. Order
 * matters throughout, because a component should have its references before it is attached or
 * shown. Toolbox and Hand act on objects in the scene, while Modes has only its buttons.
 */
namespace Tarnwick.Data.Demos.Exhibits;

using Game.InteractiveSystem;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Huds;
using Tarnwick.Data.Menus;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Older;
using Tarnwick.Data.Sound;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.Sensors;
using Tarnwick.Toolkit.UI;

/// <summary>The pieces of the older HUD that none of its windows holds.</summary>
internal static class HudWidgets
{
    private const float BallRadius = 0.4f;
    private const float HandReach = 1.5f;
    private const float KickSpeed = 6f;

    private static readonly ExhibitHall Hall = new(
        "hud-widgets",
        Palette.Blue,
        new("Toolbox", "One panel drops balls, and the other works the door of the taxi.",
            [typeof(UISandboxWidget), typeof(UISandboxWidgetReactor), typeof(UIEntitySpawnerPanel), typeof(UIInteractButton)],
            BuildToolbox),
        new("Hand", "The buttons and the crosshair follow what a hand holds, and what is in its reach.",
            [typeof(UIPlayerActionController), typeof(UICrosshairController)], BuildHand),
        new("Modes", "Each mode has its own buttons. No tool is behind them.", [typeof(UISandboxHUDPanel)], BuildModes));

    public static void Register() => Hall.Register();

    /// <summary>
    /// The entity needs an address from which a SceneObject can be loaded, since neither the
    /// address nor the result is checked for null.
    /// </summary>
    private static SceneObject Place(Game.Older.ResourceEntity entity, Vector3 position, float yaw = 0f) =>
        Assets.ByAddress.Load<SceneObject>(entity.InteractableObjectReference.Address!)!
            .Instantiate(position, Quaternion.FromAngles(new Vector3(0f, yaw, 0f)));

    private static SoundSource Sound(Node holder, SoundClip clip) => holder.SceneObject.Add(new SoundSource { Clip = clip, Spatial = 0f });

    /// <summary>
    /// The same radius goes to the look and to the collider, so the ball rolls on the surface that
    /// is seen.
    /// </summary>
    private static SceneObject Ball()
    {
        var ball = new SceneObject("Ball");
        Shapes.Sphere(BallRadius).Matte(Palette.Orange).AddAsChild(ball, "Look");
        ball.Add(new SphereCollider { Radius = BallRadius });
        ball.Add(new Body { Interpolates = true });
        return ball;
    }

    private static void BuildToolbox(Stand stand)
    {
        var spawner = new UIEntitySpawnerPanel { _template = Template.Build(Ball) };
        // Each As writes a control straight into the spawner's field. The call to With comes last
        // in the chain, so the spawner joins the row with its fields filled.
        Node balls = Hud.Row(
            Hud.Command(Icons.Minus, "Fewer", Key.Q).As(out spawner._decreaseEntitiesCountButton),
            Hud.Readout(Icons.Ball, "Count", "0").As(out spawner._spawnedEntitiesCount),
            Hud.Command(Icons.Plus, "More", Key.E).As(out spawner._increaseEntitiesCountButton)).With(spawner);

        var handle = new UIInteractButton();
        Node door = Hud.Row(Hud.Command(Icons.Door, "Swing", Key.E).As(out handle._button).With(handle));
        // First throws when no door has this name, so the string must agree with the taxi's model.
        // Doors that are switched off are searched too.
        handle.Init(Place(OlderVehicles.Taxi, new Vector3(3f, 0.2f, 0f), yaw: -60f).GetAllInChildren<PhysicalDoor>(includeInactive: true)
            .First(part => part.SceneObject.Name == "Left door"));

        ButtonNode ballsTab = Hud.Command(Icons.Ball, "Balls", Key.Digit1);
        ButtonNode doorTab = Hud.Command(Icons.Car, "Taxi", Key.Digit2);
        (Node tabs, ButtonNode close) = (Hud.Row(ballsTab, doorTab), Hud.Command(Icons.Close, "Put away", Key.X));
        // The toolbox is made before the box, because the close button in the box and the opening
        // button both need it as their target.
        var toolbox = new UISandboxWidget
        {
            _toolsButtonsRoot = tabs,
            _closeSandboxModeButton = close,
            _toolboxPanels = [Drawer(ballsTab, balls), Drawer(doorTab, door)],
        };
        Node box = Hud.Actions(balls, door, Hud.Row(tabs, close.OnClick(toolbox, static widget => widget.Hide()))).With(toolbox);
        ButtonNode open = Hud.Command(Icons.Wrench, "Toolbox", Key.T).OnClick(toolbox, static widget => widget.Show());

        UISandboxWidgetReactor reactor = box.SceneObject.Add<UISandboxWidgetReactor>();
        reactor._toolPanelChanged.Wire(Sound(box, InterfaceSounds.Tick), static tick => tick.Play());
        // Closes a chain: a pressed drawer calls the reactor, and the reactor's _toolPanelChanged
        // plays the tick wired above.
        Array.ForEach(toolbox._toolboxPanels, panel => panel.Pressed += reactor.OnToolboxPanelChanged);
        stand.Overlay(box);
        // An overlay of its own, so the button that opens the toolbox does not depend on the box
        // being shown.
        stand.Overlay(open.At(Spot.TopRight, Hud.Margin));
        // Put off until the stand starts, when the box and its drawers are in place.
        stand.WhenStarted(toolbox.Show);
    }

    /// <summary>
    /// Turns the contents into a panel and pairs it with its tab. Listing the tab's Selection among
    /// the active objects ties the mark on the tab to the drawer.
    /// </summary>
    private static UISandboxWidget.ToolboxPanel Drawer(ButtonNode tab, Node contents)
    {
        contents.AsPanel(out UIPanel panel);
        return new UISandboxWidget.ToolboxPanel { _button = tab, _panel = panel, _activeObjects = [tab.Selection] };
    }

    private static void BuildHand(Stand stand)
    {
        SceneObject cone = Place(OlderProps.TrafficCone, Vector3.Up * 0.1f);
        var palm = new SceneObject("Hand");
        Hand hand = palm.Add<Hand>();
        // The palm is never moved from the origin, so the reach is a radius of 1.5 around that
        // point.
        Sensor reach = palm.Add(new AreaSensor { Radius = HandReach, DetectsTriggers = false, DetectsLayers = GameLayers.Shots });
        InteractableObjectCollector inReach = palm.Add(new InteractableObjectCollector { _itemSensor = reach });
        Body body = cone.Require<Body>();
        Node sights = PlayerHud.Crosshairs(out UIPlayerCrosshairPanel crosshair);
        stand.Overlay(sights.With(new UICrosshairController { _uiCrosshair = crosshair, _hand = hand }));
        stand.WhenStarted(crosshair.Show);

        // A held cone is kinematic, so that gravity does not pull it out of the hand. The flag is
        // assigned before the position.
        void Carry(Vector3 position, bool isHeld) => (body.IsKinematic, body.Transform.Position) = (isHeld, position);
        // A speed of 6 gives a velocity of (6, 3, 0), and a speed of 0 stops the cone.
        void Launch(float speed) => body.Velocity = new Vector3(speed, speed / 2f, 0f);
        // The action travels as the argument of the click, so the handler can be static and
        // captures nothing.
        ButtonNode Does(Sprite icon, string text, Key key, Action action) =>
            Hud.Command(icon, text, key).OnClick(action, static does => does());

        // Grab, throw and fetch all answer to G, which works only while the
        // UIPlayerActionController, given all three below, shows one of them at a time.
        Node grab = Does(Icons.Hand, "Grab", Key.G, () =>
        {
            hand.Grab(cone.Require<InteractableObject>().GetInteractive<IGrabbable>());
            Carry(Vector3.Up, isHeld: true);
            crosshair.ActivateCrosshair(CrosshairType.Round);
        });
        Node hurl = Does(Icons.ArrowRight, "Throw", Key.G, () =>
        {
            hand.Ungrab();
            Launch(KickSpeed);
        });
        // Frees the cone at the origin and then clears its velocity, or it would carry on with the
        // speed of the last throw.
        Node fetch = Does(Icons.Undo, "Fetch", Key.G, () =>
        {
            Carry(Vector3.Zero, isHeld: false);
            Launch(0f);
        });
        // The collector only decides whether the kick has force; it is the cone that is launched.
        // With nothing in reach the speed is 0, which stops a moving cone.
        Node kick = Does(Icons.Boot, "Kick", Key.Z, () => Launch(inReach.CatchedObjects.Count > 0 ? KickSpeed : 0f));
        stand.Overlay(Hud.Actions(Hud.Row(kick, grab, hurl, fetch)).With(new UIPlayerActionController
        {
            _hand = hand,
            _interactiveObjectCollector = inReach,
            _grabButton = grab,
            _hideGrabButton = fetch,
            _throwButton = hurl,
            _kickButton = kick,
        }));
    }

    private static void BuildModes(Stand stand)
    {
        var hud = new UISandboxHUDPanel();
        ButtonNode Turn(Sprite icon, string text, Key key) =>
            Hud.Command(icon, text, key).OnClick(hud, static panel => panel.RotateButtonClicked(panel.RotateLeftButton));

        Node turn = Hud.Row(
            Turn(Icons.RotateLeft, "Turn left", Key.I).AsButton(out UIButton left),
            Turn(Icons.RotateRight, "Turn right", Key.O).AsButton(out UIButton right));
        // The delete tool alone starts hidden, so the row opens with the tools for placing.
        Node placing = Hud.Row(turn,
            Hud.Tool(Icons.Hand, "To me").AsHighlighted(out UIHighlightedButton inHand),
            Hud.Tool(Icons.Plus, "Place").AsHighlighted(out UIHighlightedButton place),
            Hud.Tool(Icons.Trash, "Delete").AsHighlighted(out UIHighlightedButton delete).Hidden());
        // These handlers read the hud's fields when they are clicked, not when they are built, so
        // it is early enough to fill the remaining fields further down.
        Node root = Hud.Actions(placing, Hud.Row(
            Hud.Command(Icons.Spawn, "Adding", Key.Digit1).AsHighlighted(out hud._activateSpawnModeButton)
                .OnClick(hud, static panel => panel.OnActivateSpawnModeButtonClicked(panel._activateSpawnModeButton)),
            Hud.Command(Icons.Eraser, "Deleting", Key.Digit2).AsHighlighted(out hud._activateDeleteModeButton)
                .OnClick(hud, static panel => panel.OnActivateDeleteModeButtonClicked(panel._activateDeleteModeButton)),
            Hud.Command(Icons.Bomb, "Blasting", Key.Digit3).OnClick(hud, static panel => panel.SetExplodeMode()),
            Hud.Command(Icons.Link, "Welding", Key.Digit4).OnClick(hud, static panel => panel.SetWeldMode())));

        (hud.RotateLeftButton, hud.RotateRightButton, hud.RotateButtonsRoot) = (left, right, turn);
        (hud.SpawnInHandButton, hud.SpawnButton, hud.DeleteButton, hud._spawnModeRoot) = (inHand, place, delete, placing.Rect.Transform);
        (hud._spawnDeleteChanged, hud._rotateButtonClick) = (Sound(root, InterfaceSounds.Click), Sound(root, InterfaceSounds.Tick));
        // The hud is attached last, once its buttons, roots and sounds are set; the sounds could
        // not be made earlier, as they need the root.
        stand.Overlay(root.With(hud));
    }
}
