/*
 * Lays out the controls shown while driving a craft and stores each button in the window
 * component. The out arguments fill the window's fields as the nodes are made, so they are set by
 * the time the window is attached at the end. The switches' keys are also named in the part
 * descriptions in CraftModules, so the two have to change together.
 */
namespace Tarnwick.Data.Crafts;

using CodeBase.UI.Windows;
using Tarnwick.Data.Huds;
using Tarnwick.Data.Menus;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>The HUD of one who drives a craft.</summary>
internal static class CraftHud
{
    public static SceneObject Build()
    {
        var window = new UIVehicleCraftControllerWindow();
        Node modules = Hud.Row(
            Switch(Icons.Wind, "Hovers", Key.T, out window._hoversButton),
            Switch(Icons.Thruster, "Turbines", Key.Y, out window._turbinesButton),
            Switch(Icons.Settings, "Saws", Key.U, out window._sawsButton),
            Switch(Icons.Propeller, "Rotors", Key.I, out window._propellersButton));
        // This covers the four module switches only; the chain switches have a row of their own
        // outside it.
        window._modulesRoot = modules;

        ButtonNode leave = Hud.Command(Icons.Exit, "Leave", Key.B).Primary().AsButton(out window._outButton);
        // The window keeps this object in a field and the screen carries the same one as a
        // component, so what the window does to it takes effect on the screen.
        window._wayBackToBuilding = new ClosesOnEscape { CloseButton = leave };

        return Hud.Screen("Craft",
                Hud.Help(("W S", "Drive"), ("A D", "Steer")),
                Hud.Stick(),
                Hud.Actions(
                    modules,
                    Hud.Row(
                        Switch(Icons.Hinge, "Turn", Key.G, out window._turnChainsButton),
                        Switch(Icons.RotateRight, "Bend", Key.H, out window._bendChainsButton),
                        Switch(Icons.Scale, "Expand", Key.J, out window._expandChainsButton)),
                    Hud.Row(
                        Hud.Action(Icons.Camera, "View", Key.C).AsButton(out window._switchViewModeButton),
                        leave)))
            .WithoutTrigger().With(window._wayBackToBuilding).With(window);
    }

    // The key reaches the seat through its action, so the button only shows it.
    private static Node Switch(Sprite icon, string text, Key key, out UIHighlightedButton button) =>
        Hud.Tool(icon, text).ShowsKey(Keyboard.Caption(key)).AsHighlighted(out button);
}
