/*
 * Builds the pause menu and the settings window. In both, the controls are made first and caught
 * in out variables, then given to the window's behaviour and to its analytics, so the two refer to
 * the same buttons. Both windows also carry an AdsPauser. What the pause entries do is left to
 * UIPauseMenuWindow, except for "Back", while the settings steppers are wired here.
 */
namespace Tarnwick.Data.Menus;

using _Tarnwick2.CodeBase.UI.Windows.PauseMenu;
using CodeBase.UI.Windows;
using CodeBase.Utilities;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>The menu on Esc, behind which the game goes on, and the settings.</summary>
internal static class OptionWindows
{
    /// <summary>
    /// The entries stand in the order in which they are written, and AsButton gives each one the
    /// component that the window listens to.
    /// </summary>
    public static SceneObject Pause()
    {
        WindowNode window = Ui.Window("Menu", 380f, Ui.Column(
            Entry("Back", Icons.Play).Primary().Keep(out ButtonNode back),
            Entry("New save", Icons.Save).AsButton(out UIButton save),
            Entry("Load save", Icons.FolderOpen).AsButton(out UIButton load),
            Entry("Change map", Icons.Map).AsButton(out UIButton changeMap),
            Entry("Settings", Icons.Settings).AsButton(out UIButton settings),
            Entry("Main menu", Icons.Home).AsButton(out UIButton mainMenu)).Gap(Theme.SmallGap));
        // Closing needs the finished window, so this cannot be part of the expression that builds
        // it. It is also why "Back" is kept as a node and has no field in UIPauseMenuWindow.
        back.ClosesThe(window);

        return window.With(new AdsPauser())
            .AsWindow(new UIPauseMenuWindow
            {
                _newSaveButton = save,
                _loadSaveButton = load,
                _changeMapButton = changeMap,
                _settingsButton = settings,
                _mainMenuButton = mainMenu,
            })
            .With(new UIPauseMenuAnalytics
            {
                _closeButton = window.Cross,
                _settingsButton = settings,
                _mainMenuButton = mainMenu,
                _saveLocationButton = save,
                _loadLocationButton = load,
            });
    }

    /// <summary>
    /// The steppers are made before the window because they are used twice: as content of the
    /// fields, and as the source of the labels and buttons below.
    /// </summary>
    public static SceneObject Settings()
    {
        StepperNode quality = Stepper("Lower quality", "Higher quality");
        StepperNode sensitivity = Stepper("Lower sensitivity", "Higher sensitivity");
        WindowNode window = Ui.Window("Settings", 600f,
            Ui.Group(Ui.Field("Graphics quality", quality), Ui.Divider(), Ui.Field("Look sensitivity", sensitivity)),
            Ui.Row(
                Page("Privacy policy", Icons.Shield, new UIPrivacyPolicyButton(), out Button policy),
                Page("Terms of use", Icons.Document, new UITermsOfUseButton(), out Button terms),
                Page("Privacy settings", Icons.Sliders, new UIPrivacySettingsButton(), out Button consent)));

        // A stepper can be assigned to a label field directly, so the window writes the current
        // value between the two arrows.
        var settings = new UISettingsWindow
        {
            _graphicsQualityLabel = quality,
            _sensetivityLabel = sensitivity,
            _decreaseSensetivityButton = sensitivity.Previous,
            _increaseSensetivityButton = sensitivity.Next,
        };
        // The settings object is passed as the target and comes back as the handler's argument, so
        // the lambdas can be static and capture nothing. It must exist before these four lines,
        // but need not be attached to the window yet.
        quality.Previous.OnClick(settings, static shown => shown.DecreaseQualityLevel());
        quality.Next.OnClick(settings, static shown => shown.IncreaseQualityLevel());
        sensitivity.Previous.OnClick(settings, static shown => shown.DecreaseSensetivity());
        sensitivity.Next.OnClick(settings, static shown => shown.IncreaseSensetivity());

        return window.With(new AdsPauser()).AsWindow(settings).With(new UISettingsAnalytics
        {
            _closeButton = window.CloseButton,
            _decreaseQuality = quality.Previous,
            _increaseQuality = quality.Next,
            _decreaseSensitivity = sensitivity.Previous,
            _increaseSensitivity = sensitivity.Next,
            _privacyPolicy = policy,
            _termsOfService = terms,
            _privacySettings = consent,
        });
    }

    /// <summary>
    /// Unlike the entry of the same name in MainMenu, this one has no glass or wide rounding, as it
    /// lies on a window and not over the stage.
    /// </summary>
    public static ButtonNode Entry(string text, Sprite icon) => Ui.Button(text, icon).Large().Along(Align.Start).Gap(Theme.LargeGap);

    /// <summary>
    /// The arrows carry no text, so they get names that tell the two steppers' buttons apart.
    /// </summary>
    private static StepperNode Stepper(string previous, string next)
    {
        StepperNode stepper = Ui.Stepper();
        stepper.Previous.Named(previous);
        stepper.Next.Named(next);
        return stepper;
    }

    /// <summary>
    /// The opener component handles the click by itself; the control is returned only so that the
    /// analytics can refer to it. Grow lets the three buttons share the row.
    /// </summary>
    private static Node Page(string text, Sprite icon, UIButton opener, out Button control) =>
        Ui.Button(text, icon).Small().AsButton(opener).Grow().As(out control);
}
