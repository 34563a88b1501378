namespace Tarnwick.Providers.Ads;

/// <summary>Answers the loads of one kind of ad, with an ad or with no fill.</summary>
public abstract class LocalAdChannel(string format) : StandIn, IAdChannel
{
    private const string NetworkName = "Local";

    private readonly Dictionary<string, object?> _extras = [];

    public event Action<AdInfo>? Loaded;

    public event Action<ProviderError>? LoadFailed;

    public event Action<AdInfo>? Clicked;

    public event Action<AdInfo>? RevenuePaid;

    public bool HasFill { get; set; }

    public int LoadCount { get; private set; }

    public IReadOnlyDictionary<string, object?> Extras => _extras;

    /// <summary>The ad that was loaded last and has not been used up.</summary>
    protected AdInfo? Ad { get; set; }

    public void SetExtra(string unitId, string key, object? value) => _extras[key] = value;

    protected void RequestAd(string unitId)
    {
        LoadCount++;
        Answer(() =>
        {
            Ad = HasFill && !IsFailing ? new AdInfo(unitId, format, NetworkName, "house", "", $"card-{LoadCount}", Revenue: 0) : null;
            if (Ad is null)
                LoadFailed?.Invoke(IsFailing ? Failure : ProviderError.NoFill);
            else
                Loaded?.Invoke(Ad);
        });
    }

    protected void ReportClick(AdInfo ad) => MainThread.Post(() => Clicked?.Invoke(ad));

    protected void ReportRevenue(AdInfo ad) => RevenuePaid?.Invoke(ad);
}
