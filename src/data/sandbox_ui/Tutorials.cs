/*
 * Builds the guided tutorials and the cards that explain a tool. PressPlay and ChooseLocation
 * describe their steps as data and pass them to Guide, which adds the dimming, the skip button and
 * the pointing finger. Guide and Finger also fill in the tutorial's references, so a tutorial
 * object is complete only once Guide has returned. Explanation stands apart from these and needs
 * no tutorial object.
 */
namespace Tarnwick.Data.SandboxUI;

using CodeBase.UI;
using CodeBase.Utilities;
using Tarnwick.Data.Huds;
using Tarnwick.Data.Menus;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>What a newcomer is shown: guided steps over a dimmed screen, and cards that explain a tool.</summary>
internal static class Tutorials
{
    private const float BubbleWidth = 380f;
    private const float CardWidth = 290f;
    /// <summary>
    /// A least width for the key caps, so that the texts beside short keys line up.
    /// </summary>
    private const float CardKeyWidth = 44f;

    /// <summary>The first half of the menu's tutorial. The choice of location carries it on.</summary>
    public static Node PressPlay(UIButton play) => Guide(0, new SandboxGameplayControllerTutorial
    {
        _mainMenuTutorial = true,
        _tutorialStages = [new SandboxSimpleButton { _button = play, _key = Key.Enter, _advice = "Welcome to Tarnwick! Start here." }],
    });

    /// <summary>
    /// Passes the order of a window, since it has to lie over one. Unlike the first half, it
    /// completes the tutorial after its last stage.
    /// </summary>
    public static Node ChooseLocation(UILocationsPanel locations) => Guide(MenuOrder.Window, new SandboxGameplayControllerTutorial
    {
        _mainMenuTutorial = true,
        _completeAfterLastStage = true,
        _tutorialStages =
        [
            new LocationsPanelButton { _uiLocationsPanel = locations, _key = Key.Enter, _advice = "Here is room to try things out." },
        ],
    });

    /// <summary>The layer that a guided tutorial runs in. It can always be skipped, with Esc too.</summary>
    /// <param name="windowOrder">The sort order of the window that it lies over.</param>
    public static Node Guide(int windowOrder, SandboxGameplayControllerTutorial tutorial)
    {
        // Three neighbouring orders are used: the dimming lies one below the lift order and the
        // finger one above it. That leaves the lift order itself for the target, between the two.
        int liftOrder = windowOrder + SandboxTutorialButtonBase.LiftOrder;
        Node skip = Ui.Button("Skip").Small().Glass().Shortcut(Key.Escape).OnClick(tutorial, static guide => guide.Complete());
        Node dimming = Ui.Screen("Dimming", Finger(out tutorial._tutorialFinger).Above(liftOrder + 1), skip.At(Spot.Top, Hud.Margin))
            .Background(Theme.Scrim, 0f).Above(liftOrder - 1).Hidden()
            .With(new WithholdsKeys())
            .With(new AdsPauser());

        tutorial._tutorialBackground = dimming;
        // The tutorial component goes on the outer layer, because the dimming starts hidden and is
        // the tutorial's to show.
        return Ui.Layer(dimming).Named("Tutorial").Fill().With(tutorial);
    }

    /// <summary>A card at the right edge that says how a tool is used. Play goes on beside it.</summary>
    public static Node Explanation(string title, Sprite[] story, (string Keys, string Does)[] steps, out UIPanel panel)
    {
        Node strip = Ui.Row().Along(Align.Center).Gap(Theme.Gap).Padding(Theme.LargeGap).Background(Theme.Sunken);
        foreach ((int index, Sprite icon) in story.Index())
        {
            // No arrow comes before the first picture, so three pictures get two arrows.
            Node? arrow = index == 0 ? null : Ui.Icon(Icons.ArrowRight, Theme.SmallIconSize).Colored(Theme.FaintText);
            strip.Holding(arrow, Ui.Icon(icon, Theme.ControlHeight).Colored(Theme.Accent));
        }

        Node lines = Ui.Column(steps.Select(Step)).Gap(Theme.SmallGap);
        ButtonNode close = Ui.Button("Got it").Small().Shortcut(Key.Enter);
        Node card = Ui.Panel(Ui.Heading(title), strip, lines, close).Width(CardWidth)
            .At(Spot.TopRight, Hud.Margin, Hud.TopEdge).AsPanel(out panel);
        // Wired up last, as the panel exists only after AsPanel. It is passed as an argument
        // because a lambda cannot capture an out parameter.
        close.OnClick(panel, static explanation => explanation.Hide());
        return card;
    }

    private static Node Step((string Keys, string Does) step) =>
        Ui.Row(Ui.KeyCap(step.Keys).AtLeast(CardKeyWidth), Ui.Note(step.Does).Colored(Theme.Text));

    private static Node Finger(out TutorialFinger finger)
    {
        Node<Image> halo = Ui.Box(Theme.Accent, Theme.LargeRadius).Named("Halo").Size(0f).At(Spot.Center);
        halo.Widget.RimWidth = 3f;
        halo.Holding(Ui.Icon(Icons.Pointer, Theme.ControlHeight).At(Spot.BottomRight, -Theme.SmallGap, -Theme.SmallGap));
        // Removed at once so that the halo is not resized to fit the pointer icon inside it. Its
        // size starts at zero and is left to TutorialFinger.
        halo.SceneObject.Require<FitToContent>().DestroyComponentNow();

        // One shortcut is shared by the bubble, which it presses, and the key cap, which displays
        // it, so the two agree when the key changes between steps.
        var shortcut = new KeyShortcut();
        Node<Label> advice = Ui.Paragraph().Colored(Theme.Text).FontSize(Theme.HeadingSize);
        Node how = Ui.Row(Ui.Note("Click it, or press"), CatalogueCards.ChangingKeyCap(shortcut, out KeyBadge badge));
        ButtonNode bubble = Ui.Clickable(Ui.Panel(advice, how).Background(Theme.Surface, Theme.LargeRadius))
            .Named("Advice").Outlined(Theme.Accent, 2f).Shadowed().Width(BubbleWidth).At(Spot.Center).With(shortcut);

        finger = new TutorialFinger { _halo = halo.Rect, _bubble = bubble.Rect, _advice = advice, _keyBadge = badge };
        bubble.OnClick(finger, static pointing => pointing.PressTarget());
        // A canvas of its own lets Guide sort the finger above the lifted target. The layer lets
        // clicks through, while the bubble takes its own.
        return Ui.Layer(halo, bubble).Named("Finger").With(new Canvas()).ClickThrough().Hidden().With(finger);
    }
}
