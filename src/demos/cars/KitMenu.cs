/*
 * Builds the pause menu and the label for the time scale on one screen. Build creates the Menu
 * component first, because the nodes made afterwards write into it: the dropdowns fill its gamepad
 * fields, and each Entry registers its button with a scene. The finished window and two of its
 * parts are then stored in the component, which is attached to the screen. The key lists are plain
 * text.
 */
namespace Tarnwick.Data.Demos.CarKit;

using Kestrow;
using Tarnwick.Data.App;
using Tarnwick.Data.Huds;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>The menu that Esc calls up in the car kit's scenes.</summary>
internal static class KitMenu
{
    private const int AboveTheControls = 10;

    /// <returns>The label for the time scale.</returns>
    public static Label Build()
    {
        var menu = new Menu { CanHideMainMenu = true, CursorMode = Menu.CursorLock.Captured };
        // Kept in a variable because it is used twice: it is shown in the column, and the menu
        // holds it as SplitScreenParent.
        Node pads = Ui.Group(
            Ui.Field("Player 1", Ui.Dropdown().As(out menu.GamepadPlayer1)),
            Ui.Field("Player 2", Ui.Dropdown().As(out menu.GamepadPlayer2)));
        // The entries are evaluated from top to bottom, so ButtonScenes has the same order as the
        // visible buttons.
        Node scenes = Ui.Column(
            Ui.Title("Car kit"),
            Entry("Race", Icons.Flag, CarDemo.Race),
            Entry("On foot", Icons.Walk, CarDemo.OnFoot),
            Entry("Touch controls", Icons.Hand, CarDemo.Touch),
            Entry("Touch, walking", Icons.Run, CarDemo.TouchOnFoot),
            pads,
            Ui.Divider(),
            Ui.Button("Quality").Small().Adjusted(button => button.With(new QualitySwitch { CurrentFpsText = button.Caption })),
            Ui.Button("Max FPS").Small().Adjusted(button => button.With(new TargetFrameSwitch { CurrentFpsText = button.Caption })))
                .Width(230f);
        Node help = Help();
        Node window = Ui.Row(scenes, help).Named("Kit menu").Gap(Theme.HugeGap).Padding(Theme.HugeGap)
            .Background(Theme.Surface, Theme.LargeRadius).Shadowed().At(Spot.Center).With(new NeedsCursor());
        (menu.MainParent, menu.SplitScreenParent, menu.HelpTextGO) = (window, pads, help);

        // Starts empty; whoever calls Build gets the label and sets its text. It is a sibling of
        // the window, not a child, so hiding the window does not hide it.
        Node<Label> timeScale = Ui.Heading("").At(Spot.Top, Hud.Margin);
        timeScale.Widget.HasShadow = true;
        Ui.Screen("Menu", timeScale, window).With(menu).Widget.SortOrder = AboveTheControls;
        return timeScale;

        // Does two things at once: it adds the pair of button and scene to the menu and returns
        // the button for the layout. A button made without it would lead nowhere.
        Node Entry(string text, Sprite icon, string scene)
        {
            ButtonNode button = Ui.Button(text, icon);
            menu.ButtonScenes.Add(new ButtonScene(button, new SceneField(SideScenes.AddressOf(scene))));
            return button;
        }
    }

    /// <summary>
    /// Only describes the keys and binds none, so a changed binding has to be repeated here by
    /// hand.
    /// </summary>
    private static Node Help() => Ui.Row(
        Keys(("W A S D", "Drive"), ("Space", "Hand brake"), ("Alt", "Boost"), ("Shift", "Gear up"), ("Ctrl", "Gear down"),
            ("Num 8 2", "Lean on the bike"), ("L", "Lights"), ("Q E", "Signals"), ("X", "Hazard lights")),
        Keys(("C", "View"), ("T", "Hitch the trailer"), ("R", "Set upright"), ("F2", "Repair"), ("N", "Next car (race)"),
            ("F3", "Restart (race)"), ("- =", "Time scale (race)"), ("F", "In or out (on foot)"), ("Esc", "Close")))
        .Gap(Theme.LargeGap).Across(Align.Start);

    private static Node Keys(params IEnumerable<(string Keys, string Does)> lines) =>
        Ui.Column(lines.Select(line => Hud.HelpLine(line.Keys, line.Does))).Gap(Theme.SmallGap);
}
