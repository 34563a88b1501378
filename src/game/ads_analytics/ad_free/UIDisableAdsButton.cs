/*
 * Shows or hides the button by the advertising service's state and opens a window when it is
 * clicked. Construct has to run before the component is enabled, because enabling subscribes to
 * the service.
 */
namespace CodeBase.UI;

using CodeBase.Infrastructure.Services;
using CodeBase.UI.Windows;
using Tarnwick.Engine.UI;

/// <summary>The HUD's way to ad-free time. It is out of sight while that time runs, and where there are no ads.</summary>
public sealed class UIDisableAdsButton : Component
{
    [Authored] internal UIButton _uiButton = null!;
    [Authored] internal UiGroup _canvasGroup = null!;

    private UIService _uiService = null!;
    private AdvertisingService _advertisingService = null!;

    public void Construct(UIService uiService, AdvertisingService advertisingService) =>
        (_uiService, _advertisingService) = (uiService, advertisingService);

    protected override void WhenEnabled()
    {
        _uiButton.ButtonClicked += OpenWindow;
        _advertisingService.NoAdsStatusChanged += ShowState;
        // The event tells only of later changes, so the state that was reached while disabled is
        // read here.
        ShowState();
    }

    protected override void WhenDisabled()
    {
        // Undoes both subscriptions; otherwise each new enabling would add another handler and one
        // click would open several windows.
        _uiButton.ButtonClicked -= OpenWindow;
        _advertisingService.NoAdsStatusChanged -= ShowState;
    }

    private void ShowState() => _canvasGroup.SetShown(_advertisingService is { ShowsAds: true, AdsDisabled: false });

    /// <summary>
    /// The status is read at the click, so the choice of window follows the state at that moment.
    /// Opening is not waited for.
    /// </summary>
    private void OpenWindow(UIButton button) =>
        _uiService.OpenWindow(_advertisingService.AdsDisabled ? typeof(UIAdsDisabledWindow) : typeof(UINoAdsChoiseWindow)).Unawaited();
}
