/*
 * Journals attribution events and answers a start with conversion data, by default that of an
 * organic install. Prepare belongs before Start, because it keeps the receiver and the
 * first-launch finding that Deliver passes on; without a receiver the conversion goes nowhere.
 * Start marks the provider as started at once, while Deliver runs later through Answer. Reports go
 * straight to the journal and wait for neither call.
 */
namespace Tarnwick.Providers.Analytics;

using System.Text.Json;

/// <summary>Journals events, and finds that the player came of their own accord.</summary>
public sealed class LocalAttribution(AnalyticsJournal journal) : JournalWriter(journal, AnalyticsSink.Attribution), IAttribution
{
    private const string DeviceIdKey = "Local.Attribution.DeviceId";

    private IAttributionReceiver? _receiver;
    /// <summary>
    /// True when Prepare found nothing stored under the device id's key.
    /// </summary>
    private bool _isFirstLaunch;

    public event Action<DeepLink>? DeepLinkResolved;

    public string DeviceId => Id(DeviceIdKey);

    /// <summary>The link that the game is to have been opened through, if any.</summary>
    public DeepLink? DeepLink { get; set; }

    /// <summary>Conversion data to deliver in place of that of an organic install.</summary>
    public string? ConversionJson { get; set; }

    public bool IsVerbose { get; private set; }

    public bool FollowsStoredConsent { get; private set; }

    public bool? IsSubjectToGdpr { get; private set; }

    public void SetVerbose(bool isVerbose) => IsVerbose = isVerbose;

    public void Prepare(string developerKey, string appId, IAttributionReceiver? receiver)
    {
        Accept();
        (_receiver, _isFirstLaunch) = (receiver, !Preferences.Has(DeviceIdKey));
    }

    public void FollowStoredConsent() => FollowsStoredConsent = true;

    public void DeclareConsent(bool isSubjectToGdpr) => IsSubjectToGdpr = isSubjectToGdpr;

    public void Start()
    {
        StartAtOnce();
        Answer(Deliver);
    }

    public void Report(string name, IReadOnlyDictionary<string, string> values) => Record(name, values);

    public void ReportRevenue(AdRevenue revenue) => Record("revenue", revenue);

    public void ReportPromotionSeen(string appId, string campaign, IReadOnlyDictionary<string, string> values) =>
        Record($"promotion seen:{appId}:{campaign}", values);

    public void OpenPromotedStore(string appId, string campaign, IReadOnlyDictionary<string, string> values, IAttributionReceiver receiver)
    {
        Record($"promotion opened:{appId}:{campaign}", values);
        // The journal has its entry before the link goes out, and a failing provider still sends
        // the link. An app id of "a b" arrives as store:a%20b.
        Answer(() => receiver.ReceiveStoreLink($"store:{Uri.EscapeDataString(appId)}"));
    }

    private void Deliver()
    {
        // The deep link goes out ahead of the conversion, even when the provider is failing.
        if (DeepLink is not null)
            DeepLinkResolved?.Invoke(DeepLink);

        // Failure is judged at delivery, not when Start was called. With no override, a first
        // launch yields {"af_status":"Organic","is_first_launch":true}.
        if (IsFailing)
            _receiver?.ReceiveConversionFailure(Failure.Message);
        else
            _receiver?.ReceiveConversion(
                ConversionJson ?? JsonSerializer.Serialize(new { af_status = "Organic", is_first_launch = _isFirstLaunch }));
    }
}
