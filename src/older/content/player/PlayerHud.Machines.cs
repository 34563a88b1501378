/*
 * Lays out the controls for a creature, a borrowed mind, a crane and a chair. Each method makes a
 * controller view, builds buttons for it and passes both to View, which adds the common root and
 * the strip for weapon modes. Buttons that the view has to reach are stored in its fields while
 * the layout is built; the rest work through their own keys alone.
 */
namespace Tarnwick.Data.Older;

using Tarnwick.Data.Huds;
using Tarnwick.Data.Menus;
using Tarnwick.Engine.Input;
using Tarnwick.Toolkit.UI;

// The controls of a creature, a crane, a craft's seat and any other borrowed mind.
internal sealed partial class PlayerHud
{
    /// <summary>The action that gives a creature back has no key of its own.</summary>
    private const string LeaveCreatureControl = "<Touchscreen>/touch6/tap";

    private static Node Creature()
    {
        var view = new UIPlayerSkibidiControllerView();
        // A click, by key or pointer, is turned into a tap on the on-screen control at
        // LeaveCreatureControl. The tap object is passed to OnClick as an argument, so the static
        // lambda captures nothing.
        Node back = Hud.Command(Icons.Undo, "My body", Key.L)
            .With(new OnScreenTap { ControlPath = LeaveCreatureControl }, out OnScreenTap tap)
            .OnClick(tap, static control => control.Tap());
        return View(view, "Creature",
            Hud.Help(("W A S D", "Move")),
            Hud.Stick(),
            Hud.Actions(
                Hud.Row(Hud.TriggerAction(Icons.Crosshair, "Fire")),
                Hud.Row(back, Hud.Action(Icons.Target, "Aim", Key.V), Hud.Action(Icons.Jump, "Jump", Key.Space).AsButton(out view._jump))));
    }

    private static Node Borrowed()
    {
        // Both nodes are made before the view because they are used twice: as fields of the view
        // and as parts of the layout.
        Node jump = Hud.Action(Icons.Jump, "Jump", Key.Space), help = Hud.Help(("W A S D", "Move"));
        return View(new UIPlayerBorrowedControllerView { _jumpButton = jump, _moveHelp = help }, "Borrowed",
            help, Hud.Stick(), Hud.Actions(Hud.Row(Hud.Action(Icons.Undo, "My body", Key.L), jump)));
    }

    private static Node Crane()
    {
        // Hook on and Let go share the G key, so the view holds them in separate fields and can
        // treat them differently. The other buttons are not given to it.
        var view = new UIPlayerTowerCraneControllerView();
        return View(view, "Crane",
            Hud.Help(("A D", "Turn the boom"), ("W S", "Trolley out, in")),
            Hud.Stick(),
            Hud.Actions(
                Hud.Row(
                    Hud.Action(Icons.ArrowDown, "Lower", Key.Q),
                    Hud.Action(Icons.ArrowUp, "Raise", Key.E),
                    Hud.Command(Icons.Anchor, "Hook on", Key.G).AsHighlighted(out view._grabButton),
                    Hud.Command(Icons.Rope, "Let go", Key.G).AsHighlighted(out view._dropButton)),
                Hud.Row(Hud.Action(Icons.Camera, "View", Key.X), Hud.Action(Icons.Exit, "Get out", Key.F))));
    }

    private static Node Chair()
    {
        // The view is created first, since the out arguments below write straight into its fields.
        var view = new UIPlayerChairControllerView();
        // The eight module buttons are known to the view one by one, and their row as a whole
        // becomes _modulesRoot, so it can be handled as a group.
        Node modules = Hud.Row(
            Hud.Command(Icons.Rope, "Ropes", Key.R).AsHighlighted(out view._ropesButton),
            Hud.Command(Icons.Wind, "Hovers", Key.T).AsHighlighted(out view._hoversButton),
            Hud.Command(Icons.Thruster, "Turbines", Key.Y).AsHighlighted(out view._turbinesButton),
            Hud.Command(Icons.Settings, "Saws", Key.U).AsHighlighted(out view._sawsButton),
            Hud.Command(Icons.Propeller, "Rotors", Key.I).AsHighlighted(out view._propellersButton),
            Hud.Command(Icons.RotateRight, "Turn", Key.G).AsHighlighted(out view._turnChainsButton),
            Hud.Command(Icons.Hinge, "Bend", Key.H).AsHighlighted(out view._bendChainsButton),
            Hud.Command(Icons.Scale, "Extend", Key.J).AsHighlighted(out view._expandChainsButton));
        // Getting out is kept apart from the modules in a row of its own, so handling _modulesRoot
        // leaves it alone.
        Node getOut = Hud.Action(Icons.Exit, "Get out", Key.F);
        (view._modulesRoot, view._driveOutButton) = (modules, getOut);
        return View(view, "Chair", Hud.Help(("W S", "Drive"), ("A D", "Steer")), Hud.Stick(), Hud.Actions(Hud.Row(getOut), modules));
    }
}
