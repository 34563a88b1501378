/*
 * Keeps the latest limits and the fact of having been started for callers to read; limits may be
 * set before or after Start.
 */
namespace Tarnwick.Providers.Ads;

/// <summary>Only remembers what it was told.</summary>
public sealed class LocalAudienceAdapter : StandIn, IAudienceAdapter
{
    public string Build => "local";

    public bool IsStarted { get; private set; }

    public DataUseLimits? Limits { get; private set; }

    public void LimitDataUse(DataUseLimits limits) => Limits = limits;

    public void Start()
    {
        Accept();
        IsStarted = true;
    }
}
