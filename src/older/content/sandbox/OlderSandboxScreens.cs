/*
 * Builds the two screens of the older sandbox and registers them by window type. MainButtons makes
 * the row of commands for the player with a body, and Tools makes the free camera's bar from the
 * list that Pages returns. In both, the window object is created first, the buttons fill its
 * fields, and the window is attached to the finished screen. Reports comes last, since it looks
 * its buttons up in the filled window.
 */
namespace Tarnwick.Data.Older;

using Tarnwick.Data.Huds;
using Tarnwick.Data.Menus;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>The two faces of the older sandbox: the buttons over a player who has a body, and the tools of the free camera.</summary>
internal static partial class OlderSandboxScreens
{
    private const float TopMargin = Hud.Margin + Theme.TinyGap;
    private const float RowGap = Theme.LargeGap + Theme.TinyGap;
    private const float TimeSliderWidth = 180f;
    /// <summary>
    /// One press of Slower takes the starting value of 1 to 0.75.
    /// </summary>
    private const float TimeStep = 0.25f;

    /// <summary>
    /// Hands over the building methods themselves, not finished screens.
    /// </summary>
    public static void Register()
    {
        OlderCatalogue.RegisterWindow<UISandboxMainButtonsWindow>(MainButtons);
        OlderCatalogue.RegisterWindow<UISandboxWindow>(Tools);
    }

    /// <summary>
    /// F2 to F6 and Tab have other meanings here than in Tools, so a key changed on one screen does
    /// not carry over to the other.
    /// </summary>
    private static SceneObject MainButtons()
    {
        var window = new UISandboxMainButtonsWindow();
        // Built before the row so that its button is set when Taught receives it.
        Node enter = Hud.Command(Icons.Wand, "Sandbox", Key.Tab).AsButton(out window._sandboxModeButton);
        Node left = Ui.Row(
            Hud.Command(Icons.Menu, "Menu", Key.Escape).AsButton(out window._exitToMainMenuButton),
            Taught(enter, window._sandboxModeButton, new UISandboxButtonTutorial()),
            Hud.Command(Icons.Settings, "Settings", Key.F2).AsButton(out window._settingsButton),
            TaskWindows.Opens(Hud.Command(Icons.Flag, "Tasks", Key.F3)),
            Hud.Command(Icons.Globe, "Workshop", Key.F4).AsButton(out window._workshopModeButton),
            Hud.Command(Icons.Sliders, "Developer", Key.F12).AsButton(out window._testingButton));

        // The same image is held by the Time button for display and given to UITimeButtonView to
        // drive, so it is made before either.
        Node<Image> slowness = Ui.Progress().Width(Hud.ActionWidth - Theme.HugeGap).At(Spot.Bottom, 0f, -Theme.SmallGap);
        Node slider = TimeSlider();
        // The window gets the whole row, not just the slider, so Slower and Faster appear and
        // vanish with it.
        window._timerSlider = slider;
        Node right = Ui.Row(
            slider,
            Hud.Command(Icons.SlowMotion, "Time", Key.F5).Holding(slowness).AsHighlighted(out window._timeSlowerButton)
                .With(new UITimeButtonView { _image = slowness }),
            Hud.Command(Icons.Refresh, "Respawn", Key.Equals).AsButton(out window._restartButton),
            Hud.Command(Icons.Broom, "Clear all", Key.F8).AsButton(out window._clearLocationButton));

        return Ui.Screen("Main buttons", left.At(Spot.TopLeft, Hud.Margin, TopMargin), right.At(Spot.TopRight, Hud.Margin, TopMargin))
            .With(window);
    }

    /// <summary>
    /// The two buttons only change the slider's value. UITimeScalerSlider is given that same
    /// slider, so a press and a drag take the same path.
    /// </summary>
    private static Node TimeSlider()
    {
        Node<Slider> slider = Ui.Slider(value: 1f).Width(TimeSliderWidth);
        return Ui.Row(
                Hud.Command(Icons.Minus, "Slower", Key.F6).OnClick(slider.Widget, static time => time.Value -= TimeStep),
                Ui.Row(slider).Padding(Theme.LargeGap, Theme.SmallGap).Background(Theme.Glass, Theme.Gap),
                Hud.Command(Icons.Plus, "Faster", Key.F7).OnClick(slider.Widget, static time => time.Value += TimeStep))
            .Named("Time slider").Hidden().With(new UITimeScalerSlider { _slider = slider });
    }

    /// <summary>Marks a button until it has been pressed once.</summary>
    private static Node Taught(Node node, UIButton button, ButtonTutorial tutorial)
    {
        Node mark = Ui.Badge("NEW").At(Spot.Bottom, 0f, -Theme.Gap);
        (tutorial._sandboxButton, tutorial._tutorialObjects) = (button, [mark]);
        return node.Holding(mark).With(tutorial);
    }

    private static SceneObject Tools()
    {
        var window = new UISandboxWindow();
        Node bar = Ui.Column().Named("Tools").Gap(Theme.Gap).At(Spot.TopLeft, Hud.Margin, Hud.TopEdge);
        Node pages = Ui.Layer().Named("Pages").Fill();
        // Each round ties a bar button to the panel of its page. The pages are all built before
        // the first round starts.
        foreach ((Sprite icon, string name, Key key, Node page) in Pages())
        {
            bar.Holding(Hud.Command(icon, name, key).Named($"{name} tool").AsHighlighted(out UIHighlightedButton button));
            pages.Holding(page);
            window._toolPanels.Add(button, page.SceneObject.Require<UIPanel>());
        }

        // The first pair added, which is Spawn. An empty list of pages would fail here.
        window._initialButton = window._toolPanels.GetAt(0).Key;
        Node top = Ui.Row(
            Hud.Command(Icons.Menu, "Menu", Key.Escape).AsButton(out window._menuButton),
            Hud.Command(Icons.Walk, "Play", Key.Tab).AsButton(out UIButton play));
        window._closeWindowButton = play;

        Node help = Hud.Help(("W A S D", "Fly"), ("Click", "Use the tool"));
        // A click anywhere on the scene counts as F, which is why the pages give F to their main
        // button. Reports needs the tool panels and the craft buttons, all of which are set by
        // now.
        return Ui.Screen("Sandbox", Ui.AimMark(), help, Hud.Stick(), top.At(Spot.TopLeft, Hud.Margin, TopMargin), bar, pages)
            .With(new CapturesCursor { ClickShortcut = Key.F }).With(window).With(Reports(window));
    }

    /// <summary>
    /// Finds panels and buttons by type, so it does not depend on the order of the tools. Single
    /// throws if a type is absent or occurs twice, so removing a tool page means removing its
    /// entries here.
    /// </summary>
    private static SandboxWindowAnalytics Reports(UISandboxWindow window)
    {
        T Page<T>() => window._toolPanels.Values.OfType<T>().Single();
        UIButton Opening<T>() => window._toolPanels.Single(tool => tool.Value is T).Key;

        return new SandboxWindowAnalytics
        {
            _uiEntitiesPanel = Page<UISpawnPanel>(),
            _sandboxWindowButtons =
            {
                [Opening<UISpawnPanel>()] = SandboxWindowButtonID.SpawnerTool,
                [Opening<UISandboxMovePanel>()] = SandboxWindowButtonID.MoverTool,
                [Opening<UISandboxWeldPanel>()] = SandboxWindowButtonID.ConnectTool,
                [Opening<UISandboxToolsPanel>()] = SandboxWindowButtonID.ExplodeTool,
                [Opening<UISandboxCraftPanel>()] = SandboxWindowButtonID.LoadVehicleCraftSaveTool,
                [Page<UISandboxCraftPanel>()._createCraftButton] = SandboxWindowButtonID.LoadVehicleCraftSave,
                [Page<UISandboxCraftPanel>()._createNewCraftButton] = SandboxWindowButtonID.OpenCreateNewVehicleCraftPanel,
                [Page<UISandboxCraftPanel>()._goToCraftButton] = SandboxWindowButtonID.GoToCreateNewVehicleCraftMap,
            },
        };
    }
}
