/*
 * Assembles the title screen from three groups pinned to its corners: the logo with its slogan,
 * the main buttons, and a row of small links with the version. Build first makes the controls and
 * catches them in out variables, then hands the same objects to the window, the tutorial and the
 * analytics. The small factories at the end keep the look of the entries and pills in one place.
 */
namespace Tarnwick.Data.Menus;

using CodeBase.UI.Windows;
using Tarnwick.Data.SandboxUI;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>The title screen: the name and the buttons at the left, and the stage left in view at the right.</summary>
internal static class MainMenu
{
    private const float Margin = 64f;
    private const float ButtonWidth = 320f;

    /// <summary>
    /// Expects the scene behind to fill the right side: no group is placed in the top right corner,
    /// and the button column is only 320 wide.
    /// </summary>
    public static SceneObject Build()
    {
        Node title = Ui.Column(
                Logo.Build(side: 68f, rest: 5f),
                Pill(Ui.Heading("Build it. Ride it. Knock it down.")))
            .Gap(Theme.LargeGap).Across(Align.Start);

        // The editors entry is built in every case, so the window and the analytics have a button
        // to refer to, and ShownIf hides it when there are no editors.
        Node buttons = Ui.Column(
                PlayButton().AsHighlighted(out UIHighlightedButton play),
                Entry("EDITORS", Icons.Wrench).AsHighlighted(out UIHighlightedButton editors).ShownIf(EditorWindows.AnyExists),
                Entry("WORKSHOP", Icons.Globe).AsHighlighted(out UIHighlightedButton workshop),
                Entry("SETTINGS", Icons.Settings).AsHighlighted(out UIHighlightedButton settings),
                Entry("QUIT", Icons.Power).Keep(out ButtonNode quit))
            .Width(ButtonWidth);

        // The version label starts without text; its panel is given the label here, and the window
        // is given the panel.
        Node corner = Ui.Row(
            Ui.IconButton(Icons.Sliders, "Developer").Glass().OpensDeveloperWindow(),
            SocialButton("Discord", Icons.Chat, "ID_DISCORD_ADDRESS", out UIAddressButton discord),
            SocialButton("Telegram", Icons.Mail, "ID_TELEGRAM_ADDRESS", out UIAddressButton telegram),
            Pill(Ui.Note().Colored(Theme.Text).As(out Label version))
                .AsPanel(new UIMainMenuVersionPanel { _versionLabel = version }, out UIMainMenuVersionPanel versionPanel));

        var window = new UIMainMenuWindow
        {
            _playButton = play,
            _editorsButton = editors,
            _workshopButton = workshop,
            _settingsButton = settings,
            _versionPanel = versionPanel,
        };
        // Quit has no field in the window, so its click is wired here. The window is passed only
        // because OnClick wants a target, and the handler ignores it.
        quit.OnClick(window, static _ => Host.RequestQuit());

        return Ui.Screen("Main menu",
                title.At(Spot.TopLeft, Margin), buttons.At(Spot.BottomLeft, Margin), corner.At(Spot.BottomRight, Theme.LargeGap))
            .Holding(Tutorials.PressPlay(play).With(new MainMenuWindowTutorial()))
            .With(new NeedsCursor())
            .With(window)
            .With(new MainMenuWindowAnalytics
            {
                _playButton = play,
                _editorsButton = editors,
                _workshopButton = workshop,
                _settingsButton = settings,
                _discordButton = discord,
                _telegramButton = telegram,
            });
    }

    /// <summary>
    /// Puts text on a rounded glass background, so it stays readable over the moving stage.
    /// </summary>
    public static Node Pill(Node text) => Ui.Row(text).Padding(Theme.LargeGap, 6f).Background(Theme.Glass, Theme.FullRadius);

    /// <summary>
    /// Starts from the common entry and then overrides it, so the later height of 76 and caption
    /// size of 28 win over what Large has set.
    /// </summary>
    public static ButtonNode PlayButton() =>
        Entry("PLAY", Icons.Play).Primary().Height(76f).Shadowed().Adjusted(button => button.Caption.FontSize = 28f);

    public static ButtonNode Entry(string text, Sprite icon) =>
        Ui.Button(text, icon).Large().Glass().Rounded(Theme.LargeRadius).Along(Align.Start).Gap(Theme.LargeGap);

    /// <summary>
    /// The address is given as a key, not as the address itself; the button component holds the key
    /// and gets the click.
    /// </summary>
    private static ButtonNode SocialButton(string name, Sprite icon, string addressKey, out UIAddressButton button) =>
        Ui.IconButton(icon, name).Glass().AsButton(new UIAddressButton { _addressKey = addressKey }, out button);
}
