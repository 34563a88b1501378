namespace Tarnwick.Providers.Ads;

/// <summary>A mediator with one network: the game's own plain cards.</summary>
public sealed class LocalAdMediator(AdFill fill) : StandIn, IAdMediator
{
    public event Action<bool>? Started;

    public string CountryCode => "ZZ";

    public MediatorSetup? Setup { get; private set; }

    public LocalFullScreenAds Rewarded { get; } = new(paysReward: true) { HasFill = fill != AdFill.None };

    public LocalFullScreenAds Interstitials { get; } = new(paysReward: false) { HasFill = fill == AdFill.All };

    public LocalBannerAds Banners { get; } = new() { HasFill = fill == AdFill.All };

    IFullScreenAds IAdMediator.Rewarded => Rewarded;

    IFullScreenAds IAdMediator.Interstitials => Interstitials;

    IBannerAds IAdMediator.Banners => Banners;

    public void Start(MediatorSetup setup)
    {
        Setup = setup;
        Answer(() => Started?.Invoke(!IsFailing));
    }

    public void ShowDiagnostics() =>
        Log.Info($"Local ads fill: rewarded {Rewarded.HasFill}, interstitial {Interstitials.HasFill}, banner {Banners.HasFill}.");
}
