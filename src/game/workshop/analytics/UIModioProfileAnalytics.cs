/*
 * Sends an analytics event when the logout or the close button of the account window is clicked;
 * the service is read at the click, so Construct must have run by then.
 */
using CodeBase.Infrastructure.Services;

/// <summary>Reports the account window's buttons.</summary>
public sealed class UIModioProfileAnalytics : Component
{
    [Authored] internal UIButton _logoutButton = null!;
    [Authored] internal UIButton _closeButton = null!;

    private AnalyticsService _analyticsService = null!;

    public void Construct(AnalyticsService analyticsService) => _analyticsService = analyticsService;

    protected override void WhenCreated()
    {
        _logoutButton.ButtonClicked += _ => Send("Logout");
        _closeButton.ButtonClicked += _ => Send("Close");
    }

    /// <summary>
    /// Only the last key differs between the buttons.
    /// </summary>
    private void Send(string button) =>
        _analyticsService.SendUIEvent(AnalyticsService.ModioProfileWindowEventName, "Panel", "Main", "Button", button);
}
