/*
 * Composes the windows around ads out of Ui nodes and attaches the game's components that run
 * them. Buttons and labels leave the composition through out variables and are then assigned to
 * the fields of those components, so a node must be created before the component that uses it. The
 * private Dialog and WatchButton hold what the offers share. Everything that opens as a window or
 * a screen here is placed at MenuOrder.Notice.
 */
namespace Tarnwick.Data.Menus;

using CodeBase.Infrastructure.Services;
using CodeBase.UI;
using CodeBase.UI.Windows;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>The windows that announce an ad, offer time without ads, and say how a video went.</summary>
internal static class AdWindows
{
    /// <summary>
    /// Dividing by 60 turns the seconds of the constant into minutes, so the text follows the
    /// constant.
    /// </summary>
    private static readonly string Offer =
        $"Watch one short video, and play for {AdvertisingService.DISABLE_ADS_CD / 60} minutes without ads.";

    /// <summary>For a HUD.</summary>
    public static ButtonNode DisableAdsButton() => Ui.ToolButton(Icons.NoAdverts, "No ads").AsButton(out UIButton button)
        .With(new UiGroup(), out UiGroup group)
        .With(new UIDisableAdsButton { _uiButton = button, _canvasGroup = group });

    public static SceneObject Countdown()
    {
        Node panel = Ui.Panel(
            Ui.Heading("Ad break in"),
            Ui.Title("3").FontSize(Theme.DisplaySize).Colored(Theme.Accent).As(out Label timer));
        // A screen has no cross, so the component is added using With and not AsWindow. The
        // component receives the label to write the remaining time, and 3 is merely its first
        // text.
        return Ui.Screen("Ad break", panel.Gap(0f).Across(Align.Center).Width(200f).At(Spot.Center)).Background(Theme.Scrim, 0f)
            .Above(MenuOrder.Notice).With(new WithholdsKeys()).With(new UIInterstitialWindow { _timerText = timer });
    }

    /// <summary>
    /// The buttons are assigned while the arguments of Dialog are evaluated, which is why the
    /// chained calls can already use them. AsWindow makes the cross a further way to close, beside
    /// the button given as _closeButton.
    /// </summary>
    public static SceneObject Choice() => Dialog("Remove ads", "Ads can be switched off for a while, free of charge.",
            Ui.Button("Not now").AsButton(out UIButton close),
            Ui.Button("Show me how", Icons.NoAdverts).Primary().AsButton(out UIButton watch))
        .With(new UINoAdsChoiseWindowAnalytics { _closeButton = close.Button, _watchAdButton = watch.Button })
        .AsWindow(new UINoAdsChoiseWindow { _closeButton = close, _watchAdButton = watch });

    public static SceneObject FreeOffer() =>
        Dialog("Play without ads", Offer, Ui.Button("No, thanks").AsButton(out UIButton close), WatchButton(out UIButton watch))
            .With(new UINoAdsFreeWindowAnalytics { _closeButton = close.Button, _watchAdsButton = watch.Button })
            .AsWindow(new UINoAdsFreeWindow { _closeButton = close, _watchAdToDisableButton = watch });

    public static SceneObject DueOffer()
    {
        ButtonNode decline = Ui.Button("Keep ads").AsButton(out UIButton keep).With(new UiGroup(), out UiGroup group);
        WindowNode dialog = Dialog("Tired of ads?", Offer, decline, WatchButton(out UIButton watch)).WithoutCloseButton();
        // Without a cross, Esc needs another button to press, so it is led to the one that
        // declines. For the same reason the window gets _closeWindowButton by hand below: AsWindow
        // would ask for the missing cross.
        dialog.SceneObject.Require<ClosesOnEscape>().CloseButton = decline;
        dialog.With(new DisableAdsWindowAnalytics { _disableAdsButton = watch, _keepAdsButton = keep });
        return dialog.With(
            new UIDisableAdsWindow { DisableAds = watch, KeepAds = keep, KeepAdsCanvasGroup = group, _closeWindowButton = keep });
    }

    public static SceneObject Disabled()
    {
        WindowNode window = Ui.Window("Ads are off", 460f,
            Ui.Group(Ui.Field("Time left", Ui.Title("").Colored(Theme.Accent).As(out Label timer))),
            Ui.Actions(Ui.Button("OK").Primary().Keep(out ButtonNode ok)));
        // This has to wait until the window exists. The button clicks the cross rather than
        // closing anything itself, so both take the same path.
        ok.ClosesThe(window);
        return window.Above(MenuOrder.Notice).With(new UIDisableAdsTimerView { _timer = timer }).AsWindow(new UIAdsDisabledWindow());
    }

    public static SceneObject Failed()
    {
        WindowNode dialog = Dialog("No reward this time", "The video could not be loaded, or was not watched to the end. Please try again.",
            Ui.Button("OK").Primary().Keep(out ButtonNode ok));
        ok.ClosesThe(dialog);
        return dialog.AsWindow(new UIFailedToLoadAdsWindow());
    }

    private static WindowNode Dialog(string title, string message, params Node[] buttons) =>
        Ui.Dialog(title, message, buttons).Above(MenuOrder.Notice);

    /// <summary>
    /// Shared by the two offers. The out button is the component their windows and analytics listen
    /// to.
    /// </summary>
    private static ButtonNode WatchButton(out UIButton button) => Ui.Button("Watch video", Icons.Video).Primary().AsButton(out button);
}
