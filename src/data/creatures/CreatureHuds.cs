/*
 * Builds one screen for each kind of creature body: help, a stick and rows of action buttons, with
 * the window component that drives them attached last. Leave and Roar are shared, so their keys
 * are the same on whichever screens show them.
 */
namespace Tarnwick.Data.Creatures;

using CodeBase.UI.Windows;
using Tarnwick.Data.Huds;
using Tarnwick.Data.Menus;
using Tarnwick.Engine.Input;
using Tarnwick.Toolkit.UI;

/// <summary>What the player sees while being a creature.</summary>
internal static class CreatureHuds
{
    private const string RoarControl = "<Gamepad>/select";

    /// <summary>
    /// The restart button is caught by the out variable while the arguments are evaluated, which is
    /// why the window can be given it in With afterwards.
    /// </summary>
    public static SceneObject Walker() => Hud.Screen("Creature",
            Hud.Help(("W A S D", "Run")),
            Hud.Stick(),
            Hud.Actions(
                Hud.Row(Ui.Button("Restart").AsButton(out UIButton restart), Leave()),
                Hud.Row(Hud.Action(Icons.Ragdoll, "Tumble", Key.N), Hud.Action(Icons.Hand, "Let go", Key.G), Roar()),
                Hud.Row(Hud.Action(Icons.Jump, "Jump", Key.Space), Hud.TriggerAction(Icons.Fist, "Attack"))))
        .With(new UICreatureControllerWindow { _restartButton = restart });

    public static SceneObject Flyer() => Hud.Screen("Flying creature",
            Hud.Help(("W A S D", "Walk, or fly where you look"), ("W", "Into the ground to land")),
            Hud.Stick(),
            Hud.Actions(Hud.Row(Hud.Action(Icons.Jump, "Take off", Key.E), Leave())))
        .With(new UIFlyingCreatureControllerWindow());

    /// <summary>
    /// Has no Leave button, unlike the other two; the help names Tab for that.
    /// </summary>
    public static SceneObject Animal() => Hud.Screen("Animal",
            Hud.Help(("W A S D", "Run"), ("Tab", "Leave, and pick another body")),
            Hud.Stick(),
            Hud.Actions(
                Hud.Row(Hud.Action(Icons.Ragdoll, "Flop", Key.N), Hud.Action(Icons.Gravity, "Lie down", Key.C)),
                Hud.Row(Roar(), Hud.TriggerAction(Icons.Fist, "Butt"))))
        .With(new UIAnimalControllerWindow());

    private static Node Leave() => Hud.Action(Icons.Undo, "My body", Key.L);

    private static Node Roar() => Hud.Action(Icons.Sound, "Roar", Hud.RightClick, RoarControl);
}
