/*
 * Sends "sandbox_start" with the authored scene name when the component starts, so one component
 * serves many locations. Construct must come before the start.
 */
namespace CodeBase.UI;

using CodeBase.Infrastructure.Services;

/// <summary>Reports that a location has started.</summary>
public sealed class SendSceneStartEvent : Component
{
    [Authored] internal string _sceneName = "";

    private AnalyticsService _analyticsService = null!;

    public void Construct(AnalyticsService analyticsService) => _analyticsService = analyticsService;

    protected override void WhenStarted() => _analyticsService.SendGameplayEvent("sandbox_start", _sceneName);
}
