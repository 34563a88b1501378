namespace Tarnwick.Providers.Ads;

/// <summary>One of the mediated networks, which needs starting by itself.</summary>
public interface IAudienceAdapter
{
    string Build { get; }

    void LimitDataUse(DataUseLimits limits);

    void Start();
}

/// <summary>Limits on what a provider may do with the player's data. A region of 0 leaves it to the provider to find out.</summary>
public sealed record DataUseLimits(IReadOnlyList<string> Options, int Country, int State);
