namespace Tarnwick.Providers.Ads;

/// <summary>Finds ads among several networks and shows them. Its events arrive on the main thread.</summary>
public interface IAdMediator
{
    /// <summary>The start has ended; true when it went well.</summary>
    event Action<bool>? Started;

    string CountryCode { get; }

    /// <summary>False where rewards are granted unseen, and nothing else is ever shown.</summary>
    bool ShowsAds { get; }

    IFullScreenAds Rewarded { get; }

    IFullScreenAds Interstitials { get; }

    IBannerAds Banners { get; }

    void Start(MediatorSetup setup);

    void ShowDiagnostics();
}

/// <summary>What a mediator must know before it starts.</summary>
public sealed record MediatorSetup(IReadOnlyList<string> UnitIds, bool HasUserConsent, bool DoNotSell, bool IsVerbose)
{
    public bool InspectsCreatives { get; init; }
}
