/*
 * Sends one analytics event when the component starts, so Construct must have stored the service
 * by then, or the call fails on null.
 */
namespace CodeBase.Gameplay.Crafts;

using CodeBase.Infrastructure.Services;

/// <summary>Reports that the craft editor was opened.</summary>
public sealed class VehicleBuildingStartEventSender : Component
{
    private AnalyticsService _analyticsService = null!;

    public void Construct(AnalyticsService analyticsService) => _analyticsService = analyticsService;

    protected override void WhenStarted() => _analyticsService.SendGameplayEvent("editor_start", "CraftsEditor");
}
