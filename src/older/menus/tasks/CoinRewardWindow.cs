/// <summary>Offers some coins at once, or more of them for a video. It pays only once, and then closes.</summary>
public abstract class CoinRewardWindow : LocationWindow
{
    [Authored] internal UIButton _takeUsualReward = null!;
    [Authored] internal UIButton _takeMultipliedReward = null!;

    private CoinGiver _coins = null!;
    private bool _hasPaid;

    protected abstract int UsualReward { get; }

    /// <summary>Read at the press, not when the video ends.</summary>
    protected abstract int MultipliedReward { get; }

    public void Construct(CoinGiver coins) => _coins = coins;

    /// <summary>For a template's own button, like the next. No template has one.</summary>
    public void OnNextLevelButtonClicked() => LeaveBehindLoadingScreen(Locations.LoadNextMissionLocation).Unawaited();

    public void OnExitToMainMenuButtonClicked() => LeaveBehindLoadingScreen(() => Locations.LoadMainMenu(tryShowAds: true)).Unawaited();

    protected override void WhenOpening(object?[] parameters)
    {
        _hasPaid = false;
        OnClick(_takeUsualReward, TakeUsualRewardClicked);
        OnClick(_takeMultipliedReward, TakeMultipliedRewardClicked);
    }

    protected virtual void WhenPaid(int coins) { }

    private void TakeUsualRewardClicked() => Pay(UsualReward, isMultiplied: false).Unawaited();

    private void TakeMultipliedRewardClicked()
    {
        int coins = MultipliedReward;
        _coins.AfterVideo(() => Pay(coins, isMultiplied: true).Unawaited());
    }

    private async Task Pay(int coins, bool isMultiplied)
    {
        if (_hasPaid)
            return;

        _hasPaid = true;
        WhenPaid(coins);
        await _coins.Grant(coins, isMultiplied, isMultiplied ? CoinsReceivedType.Task : null);
        Dismiss();
    }
}
