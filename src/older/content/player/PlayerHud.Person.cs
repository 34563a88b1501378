/*
 * Lays out the controls of a person on foot and the list of actions offered for things nearby.
 * Person creates the actions object, then calls the helpers, which fill the fields of _person and
 * return the nodes to lay out. Some buttons are wired to two owners: one switches the button, the
 * other its holder, through _person, its actions or _panel. The helpers therefore change shared
 * state as they build, and are meant to run once per PlayerHud.
 */
namespace Tarnwick.Data.Older;

using Tarnwick.Data.Huds;
using Tarnwick.Data.Menus;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

// The controls of a person. Where one key serves two actions, a button imitates the control that only its own action has.
internal sealed partial class PlayerHud
{
    private const string GrabControl = "<Gamepad>/rightShoulder";
    private const string DriveControl = "<Gamepad>/leftShoulder";
    /// <summary>
    /// Throw and Take control are both captioned P, but their buttons press different controls,
    /// this one and MindControl, so a press on screen is never ambiguous between them.
    /// </summary>
    private const string ThrowControl = "<Gamepad>/dpad/left";
    private const string MindControl = "<Touchscreen>/touch5/tap";
    private const string AimControl = "<Mouse>/rightButton";
    /// <summary>
    /// One key opens the further actions and also goes back from them, as the More and Back entries
    /// sit in different panels.
    /// </summary>
    private const Key MoreKey = Key.Q;
    private const float ActionsWidth = 260f;

    /// <summary>
    /// Filled piece by piece by Hands, Legs, Stances and SecondTrigger, and attached to the layout
    /// by View.
    /// </summary>
    private readonly UIPlayerCharacterControllerView _person = new();

    /// <summary>
    /// Template for one numbered action in a list. The key cap starts empty and is handed to
    /// Numbered together with the button, so the caption can follow the number given to the row.
    /// </summary>
    public static SceneObject ActionButton()
    {
        Node<Label> key = Ui.KeyCap("");
        ButtonNode row = Numbered(Ui.ListItem("Action", Icons.Power).Holding(key), key).AsButton(out UIButton button);
        return row.With(new UIActionButton { _uiButton = button, _text = row.Caption });
    }

    /// <summary>A second switch for a button that the view itself shows and hides, so that neither undoes the other.</summary>
    private static Node Holder(Node button) => Ui.Column(button);

    /// <summary>
    /// The caption names the keyboard key, while a press goes to the given control. Take control,
    /// for example, shows P but presses MindControl.
    /// </summary>
    private static ButtonNode Entry(Sprite icon, string text, string key, string control) =>
        Ui.ListItem(text, icon).ShowsKey(key).With(new OnScreenButton { ControlPath = control });

    /// <summary>
    /// Panels start hidden, and both share one place at the top right, so they are meant to be seen
    /// in turn and not together.
    /// </summary>
    private static Node ActionsPanel(string name, params IEnumerable<Node?> rows) =>
        Ui.Panel(rows).Named(name).Gap(Theme.SmallRadius).Padding(Theme.SmallGap).Width(ActionsWidth)
            .At(Spot.TopRight, Hud.Margin, Hud.TopEdge + Theme.LargeGap).Hidden();

    private Node Person()
    {
        // This has to come before the layout below: Stances writes a button into _playerActions
        // and Nearby receives it, so a null here would fail while building.
        _person._playerActions = new UIPlayerActions();
        return View(_person, "Person",
            Hud.Help(("W A S D", "Move"), ("G", "Pick up"), ("F", "Get in")),
            Hud.Stick(),
            SecondTrigger(),
            Hud.Actions(Hud.Row(Hands()), Hud.Row(Legs()), Hud.Row(Stances())),
            Nearby(_person._playerActions));
    }

    private Node SecondTrigger()
    {
        Node fire = Hud.TriggerAction(Icons.Crosshair, "Fire");
        // The view gets the button itself and TouchOnly goes on the holder, so the two can hide it
        // for different reasons without clashing.
        _person._shotAdditionalButton = fire;
        return Holder(fire).At(Spot.Left, Hud.Margin).With(new TouchOnly());
    }

    private Node[] Hands()
    {
        Node grab = Hud.Action(Icons.Hand, "Seize", "G", GrabControl).AsHighlighted(out _person._titanGrabButton);
        Node @throw = Hud.Action(Icons.Hand, "Throw", "P", ThrowControl);
        Node aim = Hud.Action(Icons.Target, "Aim", Hud.RightClick, AimControl);
        Node lower = Hud.Action(Icons.EyeOff, "Lower", Hud.RightClick, AimControl);
        // Aim and Lower press the same control and share one row, which the view also gets as
        // _aimRoot, so it can deal with the pair or with either button.
        Node aiming = Ui.Row(aim, lower);
        Node combat = Hud.Action(Icons.Pistol, "Stance", Key.V);
        Node hit = Hud.TriggerAction(Icons.Sword, "Hit");
        Node punch = Hud.TriggerAction(Icons.Fist, "Punch");
        Node fire = Hud.TriggerAction(Icons.Crosshair, "Fire");
        (_person._throwButton, _person._aimRoot, _person._aimButton, _person._relaxButton) = (@throw, aiming, aim, lower);
        (_person._combatButton, _person._hitButton, _person._punchButton, _person._shotButton) = (combat, hit, punch, fire);
        return [grab, @throw, combat, aiming, hit, punch, fire];
    }

    private Node[] Legs()
    {
        Node kick = Hud.Action(Icons.Boot, "Kick", Key.Z);
        Node crouch = Hud.Action(Icons.Crouch, "Crouch", Key.C);
        Node jump = Hud.Action(Icons.Jump, "Jump", Key.Space);
        (_person._kickButton, _person._crouchButton, _person._jumpButton) = (kick, crouch, jump);
        return [kick, crouch, jump];
    }

    private Node[] Stances()
    {
        Node back = Hud.Action(Icons.Undo, "My body", Key.L);
        Node use = Hud.Command(Icons.Pointer, "Use", Key.E).AsHighlighted(out _person._playerActions._openActionsPanelButton);
        Node view = Hud.Action(Icons.Eye, "View", Key.X);
        Node ragdoll = Hud.Action(Icons.Ragdoll, "Ragdoll", Key.N);
        // A held button is seen only while both it and its holder are shown. For My body and View,
        // _person has the button and _panel the holder; for Use, the actions object has the button
        // and _person the holder. Ragdoll has a single owner and needs no holder.
        Node[] holders = [Holder(back), Holder(use), Holder(view)];
        (_person._stopMindControllButton, _person._viewModeChangeButton, _person._ragdollButton) = (back, view, ragdoll);
        (_panel.StopMindControllButton, _person._interactButton, _panel.ChangeCameraViewButton) = (holders[0], holders[1], holders[2]);
        return [.. holders, ragdoll];
    }

    private Node Nearby(UIPlayerActions actions)
    {
        // The actions object switches the entry, and _panel switches the holder through
        // MindControllButton, so either of them can keep Take control out of sight.
        Node control = Holder(Entry(Icons.Mind, "Take control", "P", MindControl).AsHighlighted(out actions._controllButton));
        Node main = ActionsPanel("Main actions",
            control,
            Entry(Icons.Hand, "Pick up", "G", GrabControl).AsHighlighted(out actions._grabButton),
            Entry(Icons.Steering, "Get in", "F", DriveControl).AsHighlighted(out actions._driveButton),
            Ui.ListItem("More", Icons.More).Shortcut(MoreKey).AsHighlighted(out actions._openAdditionalActionsButton),
            Ui.ListItem("Leave", Icons.Close).ShowsKey("Esc").AsHighlighted(out actions._closeActionsPanelButton));
        Node own = ActionsPanel("Own actions",
            Ui.ListItem("Back", Icons.ChevronLeft).Shortcut(MoreKey).AsHighlighted(out actions._closeAdditionalActionsButton));

        // Escape works through the panel's own closing button. This can only be done once the
        // panels are built, because the out arguments above set the fields read here.
        main.With(new ClosesOnEscape { CloseButton = actions._closeActionsPanelButton.Button });
        own.With(new ClosesOnEscape { CloseButton = actions._closeAdditionalActionsButton.Button });
        (actions._mainActionsRoot, actions._additionalActionsRoot, _panel.MindControllButton) = (main, own, control);
        return Ui.Layer(main, own).Named("Nearby").Fill().With(actions);
    }
}
