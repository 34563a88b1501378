/*
 * Turns a press of either button into one analytics event that differs only in its label, followed
 * by a log line. Construct has to supply the service before the first press, because the handlers
 * use it unchecked.
 */
namespace CodeBase.UI.Windows;

using CodeBase.Infrastructure.Services;

/// <summary>Reports the answer to the offer that comes when an interstitial is due.</summary>
public sealed class DisableAdsWindowAnalytics : Component
{
    [Authored] internal UIButton _disableAdsButton = null!;
    [Authored] internal UIButton _keepAdsButton = null!;

    private AnalyticsService _analyticsService = null!;

    public void Construct(AnalyticsService analyticsService) => _analyticsService = analyticsService;

    /// <summary>
    /// Listening starts at creation and not at each enabling, so hiding and showing the object adds
    /// no second handler and a press is not reported twice.
    /// </summary>
    protected override void WhenCreated()
    {
        _disableAdsButton.ButtonClicked += DisableAdsClicked;
        _keepAdsButton.ButtonClicked += KeepAdsClicked;
    }

    private void DisableAdsClicked(UIButton button)
    {
        _analyticsService.SendDisableAdsWindowButtonClickedEvent("Disable ads");
        Log.Info("Disable Ads button event!");
    }

    private void KeepAdsClicked(UIButton button)
    {
        _analyticsService.SendDisableAdsWindowButtonClickedEvent("Keep ads");
        Log.Info("Keep Ads button event!");
    }
}
