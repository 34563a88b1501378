/*
 * Sends a nested gameplay event under the main menu's event name, with "Open" as its parameter,
 * when the component starts. Construct must have run by then, as the service is used unchecked.
 */
namespace CodeBase.UI;

using CodeBase.Infrastructure.Services;

/// <summary>Reports that the main menu's scene has started.</summary>
public sealed class SendMainMenuStartEvent : Component
{
    private AnalyticsService _analyticsService = null!;

    public void Construct(AnalyticsService analyticsService) => _analyticsService = analyticsService;

    protected override void WhenStarted() => _analyticsService.SendNestedEvent(
        AnalyticsEventType.Gameplay, AnalyticsService.MainMenuWindowEventName, AnalyticsEventParam.P("Open"));
}
