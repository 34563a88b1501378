/*
 * Lays out the on-screen controls for driving the car and the rocket chair. Each method builds a
 * screen of key hints, a stick and rows of actions, then attaches a controller window and hands it
 * the buttons it has to work with.
 */
namespace Tarnwick.Data.Vehicles;

using CodeBase.UI.Windows;
using Tarnwick.Data.Huds;
using Tarnwick.Data.Menus;
using Tarnwick.Engine.Input;
using Tarnwick.Toolkit.UI;

/// <summary>The HUDs of the car and the seat.</summary>
internal static class VehicleHuds
{
    /// <summary>
    /// The out variables are filled while the rows are built, before With runs, so the window
    /// receives the very buttons on the screen. View, horn and drift are not handed over and have
    /// just their keys. Brake and Go are for touch alone, as the help already names W and S.
    /// </summary>
    public static SceneObject Car() => Hud.Screen("Car",
            Hud.Help(("W", "Throttle"), ("S", "Brake, reverse"), ("A D", "Steer")),
            Hud.Stick(),
            Hud.Actions(
                Hud.Row(
                    Hud.Action(Icons.Siren, "Siren", Key.O).AsButton(out UIButton lightbar),
                    Hud.Action(Icons.Flame, "Nitro", Key.LeftAlt).AsButton(out UIButton nitro),
                    Hud.Action(Icons.Camera, "View", Key.C),
                    Hud.Action(Icons.Exit, "Get out", Key.F)),
                Hud.Row(
                    Hud.Action(Icons.ArrowDown, "Brake", Key.S).With(new TouchOnly()),
                    Hud.Action(Icons.ArrowUp, "Go", Key.W).With(new TouchOnly()),
                    Hud.Action(Icons.Rotate, "Flip", Key.T).AsHighlighted(out UIHighlightedButton turnOver),
                    Hud.Action(Icons.Horn, "Horn", Key.H),
                    Hud.Action(Icons.Brake, "Drift", Key.Space))))
        .WithoutTrigger()
        .With(new UICarControllerWindow { _nitroButton = nitro, _lightbarButton = lightbar, _turnOverButton = turnOver });

    /// <summary>
    /// Unlike the car, the seat has no brake. Letting go and the belt are separate buttons, and the
    /// belt is highlighted like the flip.
    /// </summary>
    public static SceneObject Seat() => Hud.Screen("Seat",
            Hud.Help(("W", "Push"), ("A D", "Turn")),
            Hud.Stick(),
            Hud.Actions(
                Hud.Row(
                    Hud.Action(Icons.Person, "Let go", Key.L).AsButton(out UIButton letGo),
                    Hud.Action(Icons.Camera, "View", Key.C),
                    Hud.Action(Icons.Exit, "Get out", Key.F)),
                Hud.Row(
                    Hud.Action(Icons.ArrowUp, "Push", Key.W).With(new TouchOnly()),
                    Hud.Action(Icons.Rotate, "Flip", Key.T).AsHighlighted(out UIHighlightedButton turnOver),
                    Hud.Action(Icons.Lock, "Belt", Key.V).AsHighlighted(out UIHighlightedButton belt),
                    Hud.Action(Icons.Jump, "Jump", Key.Space))))
        .WithoutTrigger()
        .With(new UISeatControllerWindow { _breakControllButton = letGo, _toggleBeltButton = belt, _turnOverButton = turnOver });
}
