namespace CodeBase.Infrastructure.Services;

using CodeBase.Infrastructure.Services.Advertising;
using CodeBase.UI.Windows;

// Rewarded videos and interstitials. One of each kind can be open; a request that comes meanwhile fails at once.
public sealed partial class AdvertisingService
{
    private AdRequest? _rewardRequest;
    private AdRequest? _interstitialRequest;

    /// <summary>Exactly one callback runs, inside this call when there is no video to show.</summary>
    public void ShowRewardAds(Action? afterRewardAction, Action? afterFailedAction, string placement)
    {
        if (SkipRewards || _rewardRequest is { IsOpen: true })
        {
            (SkipRewards ? afterRewardAction : afterFailedAction)?.Invoke();
            return;
        }

        if (FakeAdsIsEnabled)
        {
            AdRequest request = BeginReward(afterRewardAction, afterFailedAction);
            ShowPlaceholder<UIFakeAdsRewardWindow>(request, request.Succeed, request.Fail).Unawaited();
            return;
        }

        if (_rewarded.IsAvailable(placement))
        {
            AdRequest request = BeginReward(afterRewardAction, afterFailedAction);
            _rewarded.Show(request.Succeed, request.Fail, placement);
        }
        else
        {
            afterFailedAction?.Invoke();
            Say("Rewarded ad not available");
        }

        _analyticsService.SendRewardRequest(placement);
    }

    /// <returns>False when the rules forbid an interstitial now. Neither callback runs then.</returns>
    public bool ShowInterstitialAds(Action? afterCompleteAction, Action? afterFailedAction)
    {
        if (SkipInters || _interstitialRequest is { IsOpen: true })
        {
            (SkipInters ? afterCompleteAction : afterFailedAction)?.Invoke();
            return true;
        }

        if (!FakeAdsIsEnabled && FindInterstitialRefusal() is { } reason)
        {
            Say($"Try show interstitial - FAILED. Reason: {reason}");
            return false;
        }

        if (FakeAdsIsEnabled || _interstitial.Ready)
        {
            PauseCooldown();
            BeginInterstitial(afterCompleteAction, afterFailedAction);
        }
        else
        {
            afterFailedAction?.Invoke();
            Say("Interstitial ad not available");
        }

        return true;
    }

    /// <summary>Ignores the cooldown, the ad-free time, the pauses and the connection.</summary>
    public void ShowTestInterstitial()
    {
        if (!SkipInters && _interstitialRequest is not { IsOpen: true } && (FakeAdsIsEnabled || _interstitial.Ready))
            BeginInterstitial(null, null);
    }

    /// <summary>A window that cannot open, or that goes without an answer as it does with its scene, is a failed ad.</summary>
    private static async Task ShowPlaceholder<T>(AdRequest request, params Action[] answers) where T : UIWindow
    {
        try
        {
            T? window = SceneWindows is { } windows ? await windows.OpenWindow<T>([.. answers]) : null;
            await Wait.While(() => request.IsOpen && window.IsAlive());
        }
        finally
        {
            request.Fail();
        }
    }

    private string? FindInterstitialRefusal() =>
        AdsDisabled ? "AdsDisabled"
        : IsInterstitialPaused ? "Paused"
        : _waitingInterstitial is { IsRunning: true } ? "Cooldown"
        : !_applicationService.GetInternetConnection() ? "No InternetConnection"
        : null;

    private AdRequest BeginReward(Action? rewarded, Action? failed)
    {
        PauseCooldown();
        return _rewardRequest = new AdRequest(rewarded + RestartInterstitial, failed + UnpauseCooldown);
    }

    private void BeginInterstitial(Action? completed, Action? failed)
    {
        AdRequest request = _interstitialRequest = new AdRequest(completed + RestartInterstitial, failed + RestartInterstitial);
        if (FakeAdsIsEnabled)
        {
            ShowPlaceholder<UIFakeAdsInterstitialWindow>(request, request.Succeed).Unawaited();
            return;
        }

        _interstitial.Show(request.Succeed, request.Fail, Interstitial.Placement);
        Say("Try show interstitial - STARTED");
    }

    /// <summary>An ad on screen. Only its first answer counts.</summary>
    private sealed class AdRequest(Action succeeded, Action failed)
    {
        public bool IsOpen { get; private set; } = true;

        public void Succeed() => Answer(succeeded);

        public void Fail() => Answer(failed);

        private void Answer(Action answer)
        {
            if (!IsOpen)
                return;

            IsOpen = false;
            answer();
        }
    }
}
