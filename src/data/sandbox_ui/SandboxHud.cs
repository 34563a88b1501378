/*
 * Composes the sandbox HUD as one tree of nodes and gives the components that run it their
 * references to buttons and panels. Build makes a fresh SandboxHud, whose fields hold those
 * components, and the composing methods share them while Compose puts the pieces together. The
 * order of calls matters: ModeButtons and WorldButtons run first and create buttons that Compose
 * itself and TimeFrame then add objects to. Calling TimeFrame earlier would find those button
 * fields unset.
 */
namespace Tarnwick.Data.SandboxUI;

using _Tarnwick._0._CodeBase.UI.Core;
using CodeBase.UI;
using CodeBase.UI.Windows;
using Tarnwick.Data.Huds;
using Tarnwick.Data.Menus;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>
/// The sandbox's HUD. The top edge is always there; tools at the left, picks at the bottom and actions at the bottom right come with
/// the free camera. Each method composes one piece, and hands it to the components that need it.
/// </summary>
internal sealed partial class SandboxHud
{
    private const float ModeButtonWidth = 200f;

    /// <summary>
    /// The components exist before any node does, so that each composing method can store
    /// references in them as it goes. Compose attaches _window and _reports to the screen at the
    /// end, while WorldButtons attaches _additional to the row that it governs.
    /// </summary>
    private readonly UISandboxGameplayControllerWindow _window = new();
    private readonly UISandboxSpawnToolPanel _spawning = new();
    private readonly UISandboxBuilderToolPanel _building = new();
    private readonly UISandboxControllToolPanel _controlling = new();
    private readonly UISandboxAdditionalButtonsPanel _additional = new();
    private readonly SandboxGameplayControllerWindowAnalyticsEvents _reports = new();

    public static SceneObject Build() => new SandboxHud().Compose();

    /// <summary>
    /// Starts hidden. TimeFrame puts it among the objects that one of the time buttons activates.
    /// </summary>
    private static Node Notice(Sprite icon, string text) =>
        Ui.Row(Ui.Icon(icon, Theme.SmallIconSize).Colored(Theme.Info), Ui.Text(text).Bold())
            .Padding(Theme.LargeGap, Theme.SmallGap).Background(Theme.Glass, Theme.FullRadius)
            .At(Spot.Top, Hud.Margin + Theme.Gap).Hidden();

    private SceneObject Compose()
    {
        // Arguments are evaluated from left to right, so the mode button, the hide button and the
        // two time buttons all exist once this statement is done.
        Node topEdge = Ui.Layer(ModeButtons(), WorldButtons()).Named("Top edge").Fill().AsPanel(out _spawning._mainButtonsPanel);
        Node flight = Ui.Layer().Named("Flight").Fill().Hidden().With(Hud.ClickPresses(Key.F));
        // ModeButton has already put its second face in this list, so these two are appended to
        // it. Both start hidden, and come up together with the face that leads back to play.
        _window._switchSandboxModeButton._activateObjects.AddRange(flight, _window._hideUIButton.SceneObject);

        // The spawn panel shows its neighbours again when it hides, so they lie inside panels that only the window shows.
        Node help = Ui.Layer(Help()).Named("Help").Fill().AsPanel(out _window._HUDPanel);
        Node controls = Ui.Layer(ToolBar(), ControlPanel(), BuildPanel(), SpawnPanel()).Named("Controls").Fill()
            .AsPanel(out _window._controllersPanel);

        return Ui.Screen("Sandbox", TimeFrame(), flight, topEdge, help, controls, Death(), FirstSpawnGuide())
            .With(_window)
            .With(_reports)
            .With(_hints)
            .With(new SandboxGameplayControllerWindowInterstitialAds { _buttons = [_additional._clearLocationButton] });
    }

    private Node ModeButtons()
    {
        ButtonNode menu = Hud.Command(Icons.Menu, "Menu", Key.Escape).AsHighlighted(out _window._pauseMenuButton);
        // The report component gets the very button that the window uses, not a second one, so
        // both deal with the same clicks.
        _reports.OpenPauseMenuButton = _window._pauseMenuButton;

        ButtonNode noAds = AdWindows.DisableAdsButton().Size(Hud.ActionWidth, Hud.ActionHeight).Shortcut(Key.F3);
        // This button comes with its component already attached, so it is looked up on the scene
        // object instead of being received through an out argument.
        _reports.DisableAdsButton = noAds.SceneObject.Require<UIButton>();
        ButtonNode workshop = Hud.Command(Icons.Globe, "Workshop", Key.F4)
            .AsButton<UIButton>(new UIOpenWorkshopButton(), out _reports.WorkshopButton);

        ButtonNode developer = Hud.Command(Icons.Sliders, "Developer", Key.F12).OpensDeveloperWindow();

        // Only the inner row becomes the panel handed to _building. The menu and mode buttons stay
        // outside it, so hiding that panel leaves a way out.
        return Ui.Row(menu, ModeButton(), Ui.Row(workshop, noAds, developer).AsPanel(out _building._additionalPanelsButton))
            .At(Spot.TopLeft, Hud.Margin, Hud.Margin + Theme.TinyGap);
    }

    /// <summary>One button with two faces, each of which says where it leads.</summary>
    private Node ModeButton()
    {
        static Node Face(Sprite icon, string text, string detail) => Ui.Row(
                Ui.Icon(icon, Theme.SmallControlHeight).Colored(Theme.Accent),
                Ui.Column(Ui.Text(text).Bold(), Ui.Note(detail).FontSize(11f)).Gap(0f))
            .Gap(Theme.Gap).Padding(Theme.LargeGap, 0f).Fill();

        Node enter = Face(Icons.Wand, "Sandbox", "Fly, spawn and build");
        // The first face is visible and this one hidden, which has to agree with the lists below:
        // switching on activates this one and deactivates the other.
        Node leave = Face(Icons.Walk, "Play", "Back to your character").Hidden();
        Node frame = Ui.Layer(enter, leave).Named("Switch mode").Size(ModeButtonWidth, Hud.ActionHeight).Background(Theme.Glass, Theme.Gap);
        // The negative offsets push the key cap slightly out over the corner of the frame.
        ButtonNode button = Ui.Clickable(frame.Outlined(Theme.Line))
            .Holding(Ui.KeyCap(Keyboard.Caption(Key.Tab)).At(Spot.TopRight, -Theme.TinyGap, -Theme.Gap));

        // Both fields receive the same object. The list of activated objects must stay open to
        // additions, as Compose extends it.
        _reports.ChangeSandboxModeButton = _window._switchSandboxModeButton =
            new UIHighlightedButton { _button = button, _activateObjects = [leave], _deactivateObjects = [enter] };
        return Hud.Tapping(Key.Tab, button).With(_window._switchSandboxModeButton);
    }

    private static Node Death()
    {
        Node ways = Ui.Row(Ui.KeyHelp(Keyboard.Caption(Key.Equals), "Respawn"), Ui.KeyHelp(Keyboard.Caption(Key.Tab), "Fly instead"));
        Node notice = Ui.Panel(Ui.Heading("You are dead"), ways).Across(Align.Center).ClickThrough()
            .At(Spot.Top, 0f, Hud.TopEdge + Theme.HugeGap).Hidden();
        // The component sits on the outer layer, which stays active, and not on the notice. On the
        // notice it would be hidden along with the thing it has to show.
        return Ui.Layer(notice).Named("Death").Fill().With(new DeathNotice { _notice = notice });
    }

    private Node WorldButtons()
    {
        // The window is passed in as an argument so that the static lambda captures nothing. It
        // reads _hideUIButton at the time of the click, when the field has long been set.
        ButtonNode hide = Hud.Command(Icons.EyeOff, "Hide UI", Key.F1).AsHighlighted(out _window._hideUIButton).Hidden()
            .OnClick(_window, static window => window.HideUIButtonOnButtonClicked(window._hideUIButton));

        // Built before the button because it is used twice: as the button's child, and as the root
        // that the reset component refers to.
        Node advert = Ui.Badge("AD", Theme.Info).At(Spot.Bottom, -Theme.Gap);
        ButtonNode reset = Hud.Tap(Icons.Refresh, "Respawn", Key.Equals).Holding(advert)
            .AsButton<UIButton>(new UIResetCharacterButton { _adsRoot = advert }, out _reports.ResetButton);

        // The out arguments fill the fields of _additional first, and only then does AsPanel
        // attach it to the finished row.
        Node additional = Ui.Row(
                Hud.Command(Icons.Broom, "Clear all", Key.F8).AsButton(out _additional._clearLocationButton),
                Hud.Command(Icons.SlowMotion, "Slow", Key.F5).AsHighlighted(out _additional._switchTimeScaleButton))
            .AsPanel(_additional);
        ButtonNode pause = Hud.Tap(Icons.Pause, "Freeze", Key.Slash)
            .AsButton<UIHighlightedButton>(new UIPauseButton(), out _window._pauseTimeButton);

        // These assignments copy references, so they have to follow the creation of the buttons
        // above. The window and the spawn panel share one additional panel, and its clear button
        // is also the one that gets reported.
        _window._additionalButtonsPanel = _spawning._additionalButtonsPanel = _additional;
        _reports.DeleteAllEntitiesButton = _spawning._clearLocationButton = _additional._clearLocationButton;
        (_reports.SlowTimeButton, _reports.SetPauseButton) = (_additional._switchTimeScaleButton, _window._pauseTimeButton);
        return Ui.Row(hide, reset, additional, pause).At(Spot.TopRight, Hud.Margin, Hud.Margin + Theme.TinyGap);
    }

    /// <summary>A rim around the screen, and a word, while time does not run as usual.</summary>
    private Node TimeFrame()
    {
        Node slowed = Notice(Icons.SlowMotion, "Slow motion");
        Node frozen = Notice(Icons.Pause, "Time is frozen");
        _additional._switchTimeScaleButton._activateObjects.Add(slowed);
        _window._pauseTimeButton._activateObjects.Add(frozen);

        // The notices are children of the rim, so one is seen only while both it and the rim are
        // active. Clicks pass through, since the rim covers the whole screen.
        Node<Image> rim = Ui.Box(Theme.Info.WithAlpha(0.7f), 0f).Named("Time frame").Fill().Holding(slowed, frozen).ClickThrough().Hidden();
        rim.Widget.RimWidth = Theme.TinyGap;
        _additional._slowTimeBackgroundRoot = rim;
        return rim;
    }

    private Node Help()
    {
        Node keys = Hud.Help(("W A S D", "Fly"), ("Q  E", "Down, up"), ("Shift", "Dash ahead"), ("Click", "Use the tool"));
        // This inner panel is the spawn panel's to hide, and the outer one in Compose is the
        // window's.
        return Ui.Layer(Ui.AimMark(), keys, Hud.Stick()).Fill().AsPanel(out _spawning._HUDPanel);
    }
}
