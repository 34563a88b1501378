namespace Tarnwick.Providers.Ads;

/// <summary>Bids on an ad slot before the mediator loads it.</summary>
public interface IPreBidder
{
    bool IsStarted { get; }

    bool IsInTestMode { get; }

    bool UsesLocation { get; }

    void Start(PreBidderSetup setup);

    /// <summary>Calls one of the two, perhaps on another thread. A bid means something only to the mediator.</summary>
    void RequestBid(BidRequest request, Action<object> bid, Action<ProviderError> failed);
}

/// <summary>What a pre-bidder must know before it starts.</summary>
public sealed record PreBidderSetup(string AppId, bool IsVerbose, bool UsesLocation, IReadOnlyList<string> RichMediaVersions);

/// <summary>One slot to bid on, for the named mediator. A static interstitial has no size.</summary>
public sealed record BidRequest(BidFormat Format, string SlotId, string Mediator, int Width = 0, int Height = 0);

/// <summary>What kind of ad a bid is for.</summary>
public enum BidFormat
{
    Banner,
    Video,
    StaticInterstitial,
}
