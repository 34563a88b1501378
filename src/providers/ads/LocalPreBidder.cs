namespace Tarnwick.Providers.Ads;

/// <summary>Bids on everything, and at once: the first load of each kind of ad waits for it.</summary>
public sealed class LocalPreBidder : StandIn, IPreBidder
{
    private readonly List<BidRequest> _requests = [];

    public bool IsStarted { get; private set; }

    public bool IsInTestMode => true;

    public bool UsesLocation { get; private set; }

    public IReadOnlyList<BidRequest> Requests => _requests;

    public void Start(PreBidderSetup setup)
    {
        Accept();
        (IsStarted, UsesLocation) = (true, setup.UsesLocation);
    }

    public void RequestBid(BidRequest request, Action<object> bid, Action<ProviderError> failed)
    {
        _requests.Add(request);
        Answer(IsFailing ? () => failed(Failure) : () => bid($"bid on {request.SlotId}"));
    }
}
