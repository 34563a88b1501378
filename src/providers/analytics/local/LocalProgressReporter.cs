/*
 * Flattens progress and ad events into colon-separated journal names, with the optional fields as
 * payload, and can add the mediator's paid impressions to the same journal.
 */
namespace Tarnwick.Providers.Analytics;

using Tarnwick.Providers.Ads;

/// <summary>Journals progress, ad and design events.</summary>
public sealed class LocalProgressReporter(AnalyticsJournal journal, IAdMediator ads)
    : JournalWriter(journal, AnalyticsSink.Progress), IProgressReporter
{
    public void Start(bool isVerbose) => StartAtOnce();

    public void FollowAdRevenue()
    {
        // Each call subscribes again, so a second one would journal every paid impression twice.
        foreach (IAdChannel channel in (IAdChannel[])[ads.Rewarded, ads.Interstitials, ads.Banners])
            channel.RevenuePaid += ad => Record("impression", ad);
    }

    public void ReportProgress(ProgressStatus status, string stage, IReadOnlyDictionary<string, object?>? fields = null) =>
        Record($"{status}:{stage}", fields);

    /// <summary>
    /// A null part leaves its place empty: a banner shown at "home" with no network becomes
    /// Show:Banner::home.
    /// </summary>
    public void ReportAd(
        AdStep step, AdKind kind, string? network, string? placement, IReadOnlyDictionary<string, object?>? fields = null) =>
        Record($"{step}:{kind}:{network}:{placement}", fields);

    public void ReportDesign(string name, IReadOnlyDictionary<string, object?>? fields = null) => Record(name, fields);
}
