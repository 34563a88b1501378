/*
 * Turns the steps of an ad's life into analytics events that carry a running ad number and a count
 * of failed loads. Subclasses supply the event names and decide when an ad counts by calling
 * CountAd. The Send methods build their property maps through CreateParameters, directly or by way
 * of Counted and Placed, and pass them to the shared analytics object. Retry and Number belong to
 * the instance, so the order in which steps arrive decides which number an event gets.
 */
namespace OstrelSDK.Module.Analytics;

using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising.AdActionParams;
using OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;
using Tarnwick.Providers;
using static OstrelSDK.Module.Analytics.AdAnalyticsEvents;

/// <summary>Base of the handlers that report every step, numbered by the ads shown and the loads that failed in between.</summary>
public abstract class AbstractAnalyticsMediationAdsWithCounters : IAnalyticsMediationAds
{
    protected readonly IAnalytics analytics;

    /// <summary>
    /// Holds the last need that was sent for each mediation and placement. Repeats that were held
    /// back are not stored, so they do not prolong the wait.
    /// </summary>
    private readonly Dictionary<(string? Mediation, string? Placement), AdNeededEventLog> lastAdNeededLogByMediation = [];

    protected AbstractAnalyticsMediationAdsWithCounters(IAnalyticsGameService? gameService, IAnalytics analytics)
    {
        this.analytics = analytics;
        // An event announced by the game service forgets the stored needs, so the next need is
        // reported whatever its age. Without a game service only the delay and the cached state
        // decide.
        gameService?.OnAnyEventSent += lastAdNeededLogByMediation.Clear;
    }

    /// <summary>Failed loads since the last ad.</summary>
    protected int Retry { get; private set; }

    /// <summary>Which ad of this run it is, from 1.</summary>
    protected int Number { get; private set; } = 1;

    /// <summary>
    /// These keys are virtual so that a provider can rename a property without rebuilding the maps.
    /// Impression data comes from the ad with keys of its own, which do not pass through here.
    /// </summary>
    protected virtual string MediationParameter => Parameters.Mediation;

    protected virtual string RetryParameter => Parameters.Retry;

    protected virtual string NumberParameter => Parameters.Number;

    protected virtual string ErrorCodeParameter => Parameters.ErrorCode;

    protected virtual string ErrorMessageParameter => Parameters.ErrorMessage;

    protected virtual string IsAdCachedParameter => Parameters.IsAdCached;

    protected virtual string PlacementParameter => Parameters.Placement;

    protected virtual string RevenueParameter => Parameters.Revenue;

    protected virtual string CreativeIdParameter => Parameters.CreativeId;

    protected virtual string AdNetworkParameter => Parameters.AdNetwork;

    protected virtual string DeviceVolumeParameter => Parameters.DeviceVolume;

    protected virtual string DeviceIsMutedParameter => Parameters.DeviceIsMuted;

    protected abstract string RequestedEventName { get; }

    protected abstract string LoadedEventName { get; }

    protected abstract string LoadFailedEventName { get; }

    protected abstract string ImpressionEventName { get; }

    protected abstract string ClickedEventName { get; }

    protected abstract string NeededEventName { get; }

    protected abstract string TryShowEventName { get; }

    /// <summary>For this long, the same need in the same place is reported only once.</summary>
    protected virtual double AdNeededEventDelaySeconds => 60.0;

    /// <summary>The number of the ad to which revenue that arrives now belongs.</summary>
    protected virtual int ImpressionNumber => Number;

    public abstract void SendAdRequested(IMediationAdActionParams ad);

    public abstract void SendAdLoaded(IMediationAdActionParams ad);

    public abstract void SendAdShow(IMediationAdActionParams ad);

    public abstract void SendAdClosed(IMediationAdActionParams ad);

    public virtual void SendAdShowFailed(IMediationAdActionParams ad) { }

    public virtual void SendAdFullyWatched(IMediationAdActionParams ad) { }

    public virtual void SendAdLoadFailed(IMediationAdActionParams ad)
    {
        analytics.SendEvent(LoadFailedEventName, WithError(Counted(ad, includeAdNetwork: false), ad));
        // Raised after sending, so the first failure is reported with retry 0 and the second with
        // 1, while a request made after two failures carries 2.
        Retry++;
    }

    public virtual void SendAdTryShow(IMediationAdActionParams ad)
    {
        EventMap properties = Placed(ad);
        properties[DeviceVolumeParameter] = SoundUtility.Volume.ToStringInvariant(2);
        properties[DeviceIsMutedParameter] = SoundUtility.IsMuted;
        analytics.SendEvent(TryShowEventName, properties);
    }

    public virtual void SendAdNeeded(IMediationAdActionParams ad)
    {
        // Every result other than NotAvailable counts as cached.
        bool isCached = ad.ActionResultType != AdActionResultType.NotAvailable;
        var need = new AdNeededEventLog(OutsideServices.UtcNow, ad.MediationName, ad.Placement, isCached);
        (string? Mediation, string? Placement) key = (need.Mediation, need.Placement);
        // With a delay of 60, a need at 0 s is sent, one at 40 s is dropped and one at 70 s is
        // sent, as the dropped one left the stored time alone. Exactly 60 s is still dropped. A
        // change in the cached state is reported at once.
        if (lastAdNeededLogByMediation.TryGetValue(key, out AdNeededEventLog last) && last.IsAdCached == isCached &&
            (need.TimeStamp - last.TimeStamp).TotalSeconds <= AdNeededEventDelaySeconds)
        {
            return;
        }

        EventMap properties = CreateParameters(ad, includeImpressionData: false, includeMediation: true, includeAdNetwork: false);
        properties[NumberParameter] = Number;
        properties[IsAdCachedParameter] = isCached ? 1 : 0;
        properties[PlacementParameter] = ad.Placement;
        analytics.SendEvent(NeededEventName, properties);
        // Stored only after sending: if SendEvent raises OnAnyEventSent, the dictionary is
        // emptied, and an entry written earlier would be lost along with its power to hold back
        // repeats.
        lastAdNeededLogByMediation[key] = need;
    }

    /// <summary>
    /// The only event of this class sent with force.
    /// </summary>
    public virtual void SendAdClicked(IMediationAdActionParams ad) => analytics.SendEvent(ClickedEventName, Placed(ad), force: true);

    public virtual void SendAdImpressionReceived(IMediationAdActionParams ad)
    {
        EventMap properties = CreateParameters(ad, includeImpressionData: true, includeMediation: true, includeAdNetwork: false);
        // Written after the impression data, so it wins over an equal key there. ImpressionNumber
        // stands in for Number because revenue can arrive once the counter has moved on.
        properties[NumberParameter] = ImpressionNumber;
        analytics.SendEvent(ImpressionEventName, WithCreative(properties, ad));
    }

    /// <summary>
    /// An override reaches each event built in this class. The order settles clashes: impression
    /// data may replace the mediation, and the ad network, written last, replaces either.
    /// </summary>
    protected virtual EventMap CreateParameters(
        IMediationAdActionParams ad, bool includeImpressionData, bool includeMediation, bool includeAdNetwork)
    {
        var properties = new EventMap();
        if (includeMediation)
            properties[MediationParameter] = ad.MediationName;

        if (includeImpressionData)
            ValueUtility.Add(properties, ad.GetImpressionParameters(), overwrite: true);

        if (includeAdNetwork)
            properties[AdNetworkParameter] = ad.AdNetworkName;

        return properties;
    }

    /// <summary>
    /// Call it after sending the event that closes the count, or that event gets the next ad's
    /// number. Number 3 with Retry 2 becomes 4 with 0.
    /// </summary>
    protected void CountAd() => (Retry, Number) = (0, Number + 1);

    /// <summary>The properties of a step of loading.</summary>
    protected EventMap Counted(IMediationAdActionParams ad, bool includeAdNetwork)
    {
        // The caller decides on the network: requests and failures leave it out, loads put it in.
        EventMap properties = CreateParameters(ad, includeImpressionData: false, includeMediation: true, includeAdNetwork);
        properties[NumberParameter] = Number;
        properties[RetryParameter] = Retry;
        return properties;
    }

    /// <summary>The properties of a step of showing.</summary>
    protected EventMap Placed(IMediationAdActionParams ad, bool includeError = false)
    {
        EventMap properties = CreateParameters(ad, includeImpressionData: false, includeMediation: true, includeAdNetwork: true);
        properties[NumberParameter] = Number;
        properties[PlacementParameter] = ad.Placement;
        return WithCreative(includeError ? WithError(properties, ad) : properties, ad);
    }

    /// <summary>
    /// Writes into the map it is given and returns that same map, so calls can be nested.
    /// </summary>
    protected EventMap WithCreative(EventMap properties, IAdActionParams ad)
    {
        properties[CreativeIdParameter] = ad.CreativeId;
        return properties;
    }

    protected EventMap WithError(EventMap properties, IAdActionParams ad)
    {
        properties[ErrorCodeParameter] = ad.ErrorCode;
        properties[ErrorMessageParameter] = ad.ErrorMessage;
        return properties;
    }

    /// <summary>
    /// Mediation and Placement only feed the dictionary key; TimeStamp and IsAdCached are what a
    /// later need is compared with.
    /// </summary>
    private readonly record struct AdNeededEventLog(DateTime TimeStamp, string? Mediation, string? Placement, bool IsAdCached);
}
