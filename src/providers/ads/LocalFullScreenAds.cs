namespace Tarnwick.Providers.Ads;

/// <summary>Covers the game with a plain card for two seconds.</summary>
public sealed class LocalFullScreenAds(bool paysReward) : LocalAdChannel(paysReward ? "REWARDED" : "INTER"), IFullScreenAds
{
    public const float Seconds = 2f;

    private AdInfo? _showing;
    private bool _isSkipped;

    public event Action<AdInfo>? Displayed;

    public event Action<AdInfo, ProviderError>? DisplayFailed;

    public event Action<AdInfo>? RewardEarned;

    public event Action<AdInfo>? Hidden;

    public bool PaysReward { get; } = paysReward;

    /// <summary>Otherwise it is over at once, without a card.</summary>
    public bool IsSeen { get; init; } = true;

    public bool IsShowing => _showing is not null;

    public float SecondsLeft { get; private set; }

    /// <summary>Real seconds by which the reward comes after the close, as it does with some networks.</summary>
    public float RewardLag { get; set; }

    public void Load(string unitId) => RequestAd(unitId);

    public bool IsReady(string unitId) => HasFill && Ad?.UnitId == unitId;

    public void Show(string unitId, string placement)
    {
        AdInfo ad = (Ad ?? new AdInfo(unitId, "", "", "", "", "", 0)) with { Placement = placement };
        bool canShow = IsReady(unitId) && !IsShowing && !IsFailing;
        Ad = null;
        if (canShow)
            Answer(() => Routine.Start(Play(ad)));
        else
            Answer(() => DisplayFailed?.Invoke(ad, new ProviderError(ProviderError.General, "The ad cannot be shown.")));
    }

    /// <summary>Closes the card early, which forfeits the reward.</summary>
    public void Skip() => _isSkipped = true;

    public void Click()
    {
        if (_showing is { } ad)
            ReportClick(ad);
    }

    private IEnumerator<Wait> Play(AdInfo ad)
    {
        (_showing, _isSkipped, SecondsLeft) = (ad, false, IsSeen ? Seconds : 0f);
        AdCard? card = IsSeen ? new AdCard(this) : null;

        // A listener that throws must not leave the card up for good.
        Log.Guard(() => Displayed?.Invoke(ad));
        Log.Guard(() => ReportRevenue(ad));
        while (SecondsLeft > 0f && !_isSkipped)
        {
            yield return Wait.NextFrame;
            SecondsLeft = MathF.Max(0f, SecondsLeft - Clock.RealDeltaTime);
            card?.ShowProgress(1f - SecondsLeft / Seconds);
        }

        card?.Close();
        _showing = null;
        bool isRewardDue = PaysReward && !_isSkipped;
        if (isRewardDue && RewardLag <= 0f)
            Log.Guard(() => RewardEarned?.Invoke(ad));

        Hidden?.Invoke(ad);
        if (!isRewardDue || RewardLag <= 0f)
            yield break;

        yield return Wait.RealSeconds(RewardLag);
        RewardEarned?.Invoke(ad);
    }
}
