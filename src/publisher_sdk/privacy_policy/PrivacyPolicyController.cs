/*
 * Runs the privacy window on screen. WhenCreated fetches the services and fills both layouts, and
 * WhenStarted makes the first fit. FitToScreen then runs at each change of screen size, keeps the
 * popup inside the safe area and shows one layout at a time. Pressing accept only stores the
 * answer; PrivacyPolicyService watches for it and destroys the window.
 */
namespace OstrelSDK.Module.PrivacyPolicy;

using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings;
using Tarnwick.Engine.UI;

/// <summary>The privacy window: picks the layout that suits the screen, and stores the player's acceptance.</summary>
public sealed class PrivacyPolicyController : Component
{
    [Authored] internal UiRect _safeAreaRect = null!;
    [Authored] internal Canvas _canvasScaler = null!;
    [Authored] internal int _landscapeStartWidth = 481;
    [Authored] internal PrivacyWindowView _portraitWindow = null!;
    [Authored] internal PrivacyWindowView _landscapeWindow = null!;
    [Authored] internal Sprite? _defaultIcon;

    private IScreenOrientationService _screenOrientationService = null!;
    private IPrivacyPolicyService _privacyPolicyService = null!;
    private ScreenUtility _screenUtility = null!;
    private PrivacyPolicyTexts _privacyPolicyTexts = null!;
    private PrivacyWindowView? _currentActiveWindow;

    /// <summary>
    /// Stores every acceptance that the start-up waits for. Without the second one, a player who
    /// needs the consent form would stay at the window.
    /// </summary>
    internal static void Accept(IPrivacyPolicyService service)
    {
        service.AcceptPrivacyPolicy();
        if (service.IsTcfGdprNeeded)
            service.AcceptTcfPrivacyPolicy();
    }

    /// <summary>
    /// The order of the cases matters. With the consent form needed, a player who accepted the
    /// policy earlier gets the second text and a new player the third.
    /// </summary>
    internal static string DescriptionFor(IPrivacyPolicyService service, PrivacyPolicyTexts texts) => service switch
    {
        { IsTcfGdprNeeded: false } => texts.DefaultDescription,
        { IsGdprAccepted: true } => texts.DefaultToTcfDescription,
        _ => texts.TcfDescription,
    };

    protected override void WhenCreated()
    {
        IServiceLocator locator = Ostrel.ServiceLocator;
        _privacyPolicyService = locator.Require<IPrivacyPolicyService>();
        _privacyPolicyTexts = locator.Resolve<PrivacyPolicyTexts>() ?? PrivacyPolicyTexts.Defaults;
        _screenOrientationService = locator.Require<IScreenOrientationService>();
        _screenUtility = locator.Require<ScreenUtility>();
        _canvasScaler.FixedScale = _screenUtility.GetScreenScale();

        // The orientation is derived from the size, so this covers a turn of the screen too.
        _screenOrientationService.OnScreenSizeChanged += FitToScreen;

        Sprite? icon = Ostrel.Settings.AppIconTexture is { } texture ? Sprite.From(texture) : _defaultIcon;
        string description = DescriptionFor(_privacyPolicyService, _privacyPolicyTexts);
        _portraitWindow.SetContent(_privacyPolicyTexts, description, icon);
        _landscapeWindow.SetContent(_privacyPolicyTexts, description, icon);
    }

    protected override void WhenStarted() => FitToScreen(Host.ScreenSize);

    /// <summary>
    /// Without this the orientation service would keep calling a destroyed window.
    /// </summary>
    protected override void WhenDestroyed() => _screenOrientationService.OnScreenSizeChanged -= FitToScreen;

    private void FitToScreen(Vector2 screen)
    {
        Insets insets = _screenUtility.GetScreenInsets();
        // Insets become fractions of the screen, whatever their sign. On a screen 2000 high, a
        // bottom inset of 100 puts the lower edge at 0.05.
        Vector2 from = Vector2.Abs(new Vector2(insets.Left, insets.Bottom)) / screen;
        Vector2 to = Vector2.One - Vector2.Abs(new Vector2(insets.Right, insets.Top)) / screen;
        _safeAreaRect.Span(from, to);

        // The safe area in canvas units. A width of 1080 at scale 2 gives 540, which reaches the
        // default limit of 481 and picks landscape; at scale 3 it gives 360 and picks portrait.
        Vector2 room = (to - from) * screen / _canvasScaler.Scale;
        PrivacyWindowView window = room.X >= _landscapeStartWidth ? _landscapeWindow : _portraitWindow;
        window.UpdateViewSize(room);
        // The size is already updated, so the same layout still follows the screen. Showing it
        // again would add its button handlers a second time.
        if (window == _currentActiveWindow)
            return;

        _currentActiveWindow?.Hide();
        _currentActiveWindow = window;
        window.Show(
            () => Accept(_privacyPolicyService), _privacyPolicyService.OpenPrivacyPolicyLink, _privacyPolicyService.OpenTermsOfUseLink);
    }
}
