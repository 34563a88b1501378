/*
 * Stands in for an ad mediator by handing out three local channels, whose fill and visibility
 * follow from whether ads are shown.
 */
namespace Tarnwick.Providers.Ads;

/// <summary>A mediator with one network: the game's own plain cards.</summary>
public sealed class LocalAdMediator(bool showsAds) : StandIn, IAdMediator
{
    public event Action<bool>? Started;

    public string CountryCode => "ZZ";

    public bool ShowsAds => showsAds;

    public MediatorSetup? Setup { get; private set; }

    /// <summary>
    /// Has fill even when ads are not shown: the ad then ends at once without a card, and the
    /// reward is still paid.
    /// </summary>
    public LocalFullScreenAds Rewarded { get; } = new(paysReward: true) { HasFill = true, IsSeen = showsAds };

    public LocalFullScreenAds Interstitials { get; } = new(paysReward: false) { HasFill = showsAds };

    public LocalBannerAds Banners { get; } = new() { HasFill = showsAds };

    IFullScreenAds IAdMediator.Rewarded => Rewarded;

    IFullScreenAds IAdMediator.Interstitials => Interstitials;

    IBannerAds IAdMediator.Banners => Banners;

    public void Start(MediatorSetup setup)
    {
        Setup = setup;
        // Failure is looked up when the answer runs, not when Start is called.
        Answer(() => Started?.Invoke(!IsFailing));
    }

    public void ShowDiagnostics() =>
        Log.Info($"Local ads fill: rewarded {Rewarded.HasFill}, interstitial {Interstitials.HasFill}, banner {Banners.HasFill}.");
}
