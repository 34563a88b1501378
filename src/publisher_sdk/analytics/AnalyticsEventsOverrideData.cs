/*
 * Lists the levels and view counts at which one provider reports, with default lists for any that
 * are not set.
 */
namespace OstrelSDK.Module.Analytics;

/// <summary>One provider's thresholds.</summary>
public sealed class AnalyticsEventsOverrideData
{
    public AnalyticsOverridableModule AnalyticsModule { get; init; }

    public List<int> GameEventsOverride { get; init; } = [5, 10, 15, 20];

    public List<int> RewardedEventsOverride { get; init; } = [5, 10];

    public List<int> InterstitialEventsOverride { get; init; } = [5, 10, 15];

    /// <summary>
    /// Builds a new set on each read, so later changes to the list are seen and duplicates
    /// collapse.
    /// </summary>
    public HashSet<int> GameEventsOverrideHash => [.. GameEventsOverride];

    public HashSet<int> RewardedEventsOverrideHash => [.. RewardedEventsOverride];

    public HashSet<int> InterstitialEventsOverrideHash => [.. InterstitialEventsOverride];
}
