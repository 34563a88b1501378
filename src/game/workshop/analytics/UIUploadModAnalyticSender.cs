/*
 * Sends a mod upload event with an authored panel and button name, either at a click on its Button
 * or when other code calls SendEvent.
 */
using CodeBase.Infrastructure.Services;
using Tarnwick.Engine.UI;

/// <summary>Reports one button of the upload window.</summary>
public sealed class UIUploadModAnalyticSender : Component
{
    [Authored] internal string _panelName = "";
    [Authored] internal string _buttonName = "";

    /// <summary>Something else calls <see cref="SendEvent"/>.</summary>
    [Authored] internal bool _outerSubscription;

    private AnalyticsService _analyticsService = null!;

    public void Construct(AnalyticsService analyticsService) => _analyticsService = analyticsService;

    public void SendEvent() => _analyticsService.SendModUploadEvent(_panelName, _buttonName);

    protected override void WhenEnabled()
    {
        if (!_outerSubscription)
            Get<Button>()?.Clicked += SendEvent;
    }

    /// <summary>
    /// Removing a handler that was never added does nothing, so the flag needs no check here.
    /// </summary>
    protected override void WhenDisabled() => Get<Button>()?.Clicked -= SendEvent;
}
