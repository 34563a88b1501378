/*
 * Lays out the screen shown while riding: key help, a stick, the gauges and the action buttons.
 * Build creates the speedometer and nitrous components first, Gauges fills in their widget fields,
 * and the same two objects are then attached to the screen and handed to the bike's window. An
 * instance not passed through Gauges would have no widgets to write to.
 */
namespace Tarnwick.Data.Vehicles;

using CodeBase.UI.Windows;
using Tarnwick.Data.Huds;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;
using Wendleby;

/// <summary>The HUD of a motorbike.</summary>
internal static class MotorbikeHud
{
    public static SceneObject Build()
    {
        (Speedometer speedometer, NitrousUI nitrous) = (new Speedometer(), new NitrousUI());
        // Brake and Go are for touch only, since a keyboard has S and W for them.
        return Hud.Screen("Motorbike",
                Hud.Help(("W", "Throttle"), ("S", "Brake, reverse"), ("A D", "Steer"), ("Q E", "Lean back, forwards")),
                Hud.Stick(),
                Hud.Gauges(Gauges(speedometer, nitrous)),
                Hud.Actions(
                    Hud.Row(
                        Hud.Action(Icons.ArrowDown, "Brake", Key.S).With(new TouchOnly()),
                        Hud.Action(Icons.ArrowUp, "Go", Key.W).With(new TouchOnly())),
                    Hud.Row(
                        Hud.Action(Icons.Flame, "Nitro", Key.LeftShift),
                        Hud.Action(Icons.Camera, "View", Key.C),
                        Hud.Action(Icons.Exit, "Get off", Key.F))))
            .WithoutTrigger()
            .With(speedometer)
            .With(nitrous)
            .With(new UIBikeControllerWindow { _speedometer = speedometer, _nitrous = nitrous });
    }

    public static Node Gauges(Speedometer speedometer, NitrousUI nitrous)
    {
        // The slider only displays the tank: it lets clicks through and its handle is hidden. It
        // must be bound here before the next line can reach that handle.
        Node tank = Ui.Slider().As(out nitrous.slider).Width(120f).ClickThrough();
        nitrous.slider.Handle!.SceneObject.SetActive(false);
        return Ui.Row(
                Ui.Heading("0").Width(110f).As(out speedometer.mph),
                Ui.Note().Width(52f).As(out speedometer.gear),
                Ui.Icon(Icons.Flame).Colored(Theme.Accent),
                tank,
                Ui.Text().Bold().As(out nitrous.tankNo))
            .Padding(Theme.LargeGap, Theme.SmallGap).Background(Theme.Glass, Theme.Gap).Outlined(Theme.Line);
    }
}
