namespace Tarnwick.Providers.Analytics;

/// <summary>The values of the link through which the game was opened.</summary>
public sealed record DeepLink(DeepLinkStatus Status, IReadOnlyDictionary<string, object?>? Values);

/// <summary>How the search for a deep link ended.</summary>
public enum DeepLinkStatus
{
    Found,
    NotFound,
    Error,
}
