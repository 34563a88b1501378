/*
 * Journals activations and app events, and remembers the privacy settings it is given without
 * letting them hold back any event.
 */
namespace Tarnwick.Providers.Analytics;

using Tarnwick.Providers.Ads;

/// <summary>Journals activations and app events.</summary>
public sealed class LocalSocialReporter(AnalyticsJournal journal) : JournalWriter(journal, AnalyticsSink.Social), ISocialReporter
{
    public DataUseLimits? Limits { get; private set; }

    public bool TracksForAdvertisers { get; private set; } = true;

    public bool CollectsAdvertiserId { get; private set; } = true;

    /// <summary>
    /// IsStarted is settled before the callback runs, so the callback can read the outcome from it.
    /// A stalled provider does neither.
    /// </summary>
    public void Start(Action done) => Answer(() =>
    {
        IsStarted = !IsFailing;
        done();
    });

    public void LimitDataUse(DataUseLimits limits) => Limits = limits;

    public void AllowAdvertiserTracking(bool isAllowed) => TracksForAdvertisers = isAllowed;

    public void AllowAdvertiserIdCollection(bool isAllowed) => CollectsAdvertiserId = isAllowed;

    public void ReportActivation() => Record("activation");

    public void Report(string name, IReadOnlyDictionary<string, object?>? fields = null) => Record(name, fields);
}
