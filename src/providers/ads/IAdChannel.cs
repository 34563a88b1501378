namespace Tarnwick.Providers.Ads;

/// <summary>What all kinds of ad have in common.</summary>
public interface IAdChannel
{
    event Action<AdInfo>? Loaded;

    event Action<ProviderError>? LoadFailed;

    event Action<AdInfo>? Clicked;

    event Action<AdInfo>? RevenuePaid;

    /// <summary>Attaches a value, such as a bid, to the unit's next load. Null removes it.</summary>
    void SetExtra(string unitId, string key, object? value);
}

/// <summary>What is known about one loaded ad.</summary>
public sealed record AdInfo(
    string UnitId, string Format, string Network, string NetworkPlacement, string Placement, string CreativeId, double Revenue);
