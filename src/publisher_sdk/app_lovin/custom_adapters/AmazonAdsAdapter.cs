/*
 * Fetches pre-bids and attaches them to the mediator's ad units before those are loaded. The ad
 * modules call the Request methods through GatherBids, and each leads to Run, which sends the
 * request, waits for an answer or the timeout, and reports the outcome to analytics. Answers are
 * handled in Bidding, which writes the bid or the error to the mediator's channel. Initialize must
 * come first, as the requests read the slot ids from the settings it loads.
 */
namespace OstrelSDK.Module.AppLovin.AdvertisingPluginSupport.CustomAdapters;

using OstrelSDK.Module.Analytics;
using OstrelSDK.Module.AppLovin.AdvertisingPluginSupport.CustomAdapters.Interfaces;
using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;
using Tarnwick.Providers;
using Tarnwick.Providers.Ads;

/// <summary>Asks the pre-bidder once for each kind of ad, and hands its bid or its error to the mediator.</summary>
public sealed class AmazonAdsAdapter : IAppLovinCustomBannerAdapter, IAppLovinCustomInterAdapter, IAppLovinCustomRewardedAdapter
{
    /// <summary>
    /// Longest wait for a banner bid. The mediator's load waits for the bidding, so a larger value
    /// can delay the banner by as much.
    /// </summary>
    public const float BannerRequestTimeout = 10f;
    public const float InterRequestTimeout = 15f;
    public const float RewardRequestTimeout = 15f;

    private const string Label = nameof(AmazonAdsAdapter);
    private const string Mediation = OstrelConstants.AppLovinServiceName;
    private const string ResponseKey = "amazon_ad_response";
    private const string ErrorKey = "amazon_ad_error";

    /// <summary>
    /// Both services are taken when the adapter is constructed and kept from then on.
    /// </summary>
    private readonly IPreBidder _bidder = OutsideServices.Current.PreBidder;
    private readonly IAdMediator _mediator = OutsideServices.Current.Ads;
    private AmazonSettings _amazonSettings = null!;
    /// <summary>
    /// Optional: when it is not bound, bidding works the same and only the reports are skipped.
    /// </summary>
    private IAnalyticsMediationAdsService? _analyticsMediationAdsService;

    /// <summary>
    /// Tells that Initialize has been entered, not that the bidder is up; the bidder's own state is
    /// in _bidder.IsStarted.
    /// </summary>
    public bool IsInitialized { get; private set; }

    /// <summary>
    /// Turns true with the first request and is not reset, whatever the outcome. The banner module
    /// reads it to leave this adapter out of later loads.
    /// </summary>
    public bool IsBannerRequested { get; private set; }

    public bool IsInterRequested { get; private set; }

    public bool IsRewardedRequested { get; private set; }

    public void Initialize()
    {
        if (IsInitialized)
            return;

        Ostrel.Logger.LogInfo($"{Label}: Initializing started.");
        IsInitialized = true;
        _amazonSettings = Ostrel.ServiceLocator.Require<AmazonSettings>();
        _analyticsMediationAdsService = Ostrel.ServiceLocator.Resolve<IAnalyticsMediationAdsService>();
        bool isVerbose = Ostrel.ServiceLocator.Require<LoggingSettings>().IsExternalSdkInfoLogEnabled;
        _bidder.Start(
            new PreBidderSetup(_amazonSettings.AppId.CurrentPlatformValue, isVerbose, UsesLocation: false, ["1.0", "2.0", "3.0"]));
        Ostrel.Logger.LogInfo($"{Label}: Amazon is initialized: {_bidder.IsStarted}, test mode: {_bidder.IsInTestMode}" +
            $", is get location enabled {_bidder.UsesLocation}");
    }

    public IEnumerator<Wait> RequestBannerAd(string adUnitId)
    {
        if (IsBannerRequested)
            yield break;

        // Set before the first wait, so a second request made during the bidding ends at once.
        IsBannerRequested = true;
        var slot = new BidRequest(BidFormat.Banner, _amazonSettings.BannerSlotId.CurrentPlatformValue, Mediation, Width: 320, Height: 50);
        yield return Wait.For(Run(new Bidding(AdType.Banner, _mediator.Banners, adUnitId), slot, BannerRequestTimeout));
    }

    public IEnumerator<Wait> RequestRewardedAd(string adUnitId)
    {
        if (IsRewardedRequested)
            yield break;

        IsRewardedRequested = true;
        var bidding = new Bidding(AdType.RewardedVideo, _mediator.Rewarded, adUnitId);
        yield return Wait.For(Run(bidding, VideoSlot(_amazonSettings.RewardSlotId), RewardRequestTimeout));
    }

    public IEnumerator<Wait> RequestInterAd(string adUnitId)
    {
        if (IsInterRequested)
            yield break;

        IsInterRequested = true;
        // Video is tried first, and a static ad only if video brought no bid. Both use the same ad
        // unit, so the second answer writes to the same extras as the first.
        var video = new Bidding(AdType.Interstitial, _mediator.Interstitials, adUnitId, "Video");
        yield return Wait.For(Run(video, VideoSlot(_amazonSettings.InterVideoSlotId), InterRequestTimeout));
        // An error and a timeout both lead on to the static request. If both requests time out,
        // the load is held up for 15 + 15 = 30, twice InterRequestTimeout.
        if (video.HasBid)
            yield break;

        var slot = new BidRequest(BidFormat.StaticInterstitial, _amazonSettings.InterStaticSlotId.CurrentPlatformValue, Mediation);
        yield return Wait.For(
            Run(new Bidding(AdType.Interstitial, _mediator.Interstitials, adUnitId, "Static"), slot, InterRequestTimeout));
    }

    private static BidRequest VideoSlot(PlatformSpecificStringSetting slotId) =>
        new(BidFormat.Video, slotId.CurrentPlatformValue, Mediation, Width: 320, Height: 480);

    private IEnumerator<Wait> Run(Bidding bidding, BidRequest slot, float timeout)
    {
        Ostrel.Logger.LogInfo($"{Label}: Start {bidding.Name} request");
        float startTime = Clock.RealTime;
        // Only interstitials have a subtype, "Video" or "Static"; for banners and rewarded videos
        // the report carries no extra data.
        EventMap? data = bidding.SubType is null ? null : new EventMap { ["type"] = bidding.SubType };
        // Time is -1 in the start report because nothing has been measured yet; the reports after
        // the wait get the elapsed time.
        var report = new CustomAdapterRequestAdData(Mediation, AppLovinConstants.AmazonAdapterName, bidding.AdType, Time: -1f, Data: data);
        _analyticsMediationAdsService?.SendCustomAdapterAdRequestStart(report);

        // The answer may come on another thread.
        _bidder.RequestBid(slot, bid => MainThread.Post(() => bidding.Win(bid)), error => MainThread.Post(() => bidding.Fail(error)));
        // Ends at the first bid or error, or when the timeout runs out. The request itself is not
        // cancelled by a timeout.
        yield return Wait.For(RoutinesUtility.WaitWhile(timeout, () => !bidding.HasBid && bidding.Error is null));

        report = report with { Time = Clock.RealTime - startTime };
        // With neither an error nor a bid after the wait, the outcome is a timeout. An answer
        // arriving later does not change the report already sent.
        if (bidding.Error is { } failure)
            _analyticsMediationAdsService?.SendCustomAdapterAdRequestFail(
                report with { ErrorCode = failure.Code, ErrorMessage = failure.Message });
        else if (bidding.HasBid)
            _analyticsMediationAdsService?.SendCustomAdapterAdRequestSuccess(report);
        else
            _analyticsMediationAdsService?.SendCustomAdapterAdRequestTimeout(report);
    }

    /// <summary>One request and what became of it. An answer that comes too late still reaches the mediator.</summary>
    private sealed record Bidding(AdType AdType, IAdChannel Channel, string AdUnitId, string? SubType = null)
    {
        /// <summary>
        /// Used in the log to tell the two interstitial requests apart, as InterstitialVideo and
        /// InterstitialStatic; a banner is just Banner.
        /// </summary>
        public string Name => $"{AdType}{SubType}";

        public bool HasBid { get; private set; }

        public ProviderError? Error { get; private set; }

        public void Win(object bid)
        {
            Ostrel.Logger.LogInfo($"{Label}: {Name}: Request succeed.");
            // Clears an error left on the same ad unit, for instance by a failed video request
            // before a static one succeeded, so that the mediator does not find both an error and
            // a bid.
            Channel.SetExtra(AdUnitId, ErrorKey, null);
            Channel.SetExtra(AdUnitId, ResponseKey, bid);
            HasBid = true;
        }

        public void Fail(ProviderError error)
        {
            Ostrel.Logger.LogWarning($"{Label}: {Name}: Failed to request ad: Code: {error.Code} Message: {error.Message}");
            // Passes the error on so the mediator learns how the bidding ended. Setting Error then
            // ends the wait in Run.
            Channel.SetExtra(AdUnitId, ErrorKey, error);
            Error = error;
        }
    }
}
