namespace Tarnwick.Providers.Analytics;

/// <summary>Works out which campaign brought the player, and takes events as maps of texts.</summary>
public interface IAttribution
{
    event Action<DeepLink>? DeepLinkResolved;

    string DeviceId { get; }

    void SetVerbose(bool isVerbose);

    void Prepare(string developerKey, string appId, IAttributionReceiver? receiver);

    /// <summary>Makes it read the consent that the consent platform has stored.</summary>
    void FollowStoredConsent();

    void DeclareConsent(bool isSubjectToGdpr);

    void Start();

    void Report(string name, IReadOnlyDictionary<string, string> values);

    void ReportRevenue(AdRevenue revenue);

    void ReportPromotionSeen(string appId, string campaign, IReadOnlyDictionary<string, string> values);

    void OpenPromotedStore(string appId, string campaign, IReadOnlyDictionary<string, string> values, IAttributionReceiver receiver);
}

/// <summary>What one showing of an ad has earned.</summary>
public sealed record AdRevenue(string? Network, RevenueMediator Mediator, string Currency, double Amount);

/// <summary>The mediators that an attribution provider tells apart.</summary>
public enum RevenueMediator
{
    IronSource = 2,
    ApplovinMax = 3,
    Custom = 13,
}
