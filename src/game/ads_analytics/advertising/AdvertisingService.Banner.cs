/*
 * Keeps the wish for a banner apart from the banner on screen. ShowBannerAds and HideBannerAds set
 * the wish, pauses are only counted, and both lead to RestoreBanner or TakeBannerAway, which alone
 * change BannerActive. RestoreBanner checks the wish, the ad-free state and the pauses, then uses
 * the SDK's banner or a placeholder window according to FakeAdsIsEnabled.
 */
namespace CodeBase.Infrastructure.Services;

using CodeBase.UI.Windows;

// The banner: what the game last asked for, and what is on screen.
public sealed partial class AdvertisingService
{
    private const string InitialBannerPlacement = "Show initial banner";
    private const float FirstBannerDelay = 1f;

    private int _bannerPauseRequests;
    private bool _bannerShouldBeVisible;
    private string _lastBannerPlacement = InitialBannerPlacement;

    public bool BannerActive { get; private set; }

    public bool IsBannerPaused => _bannerPauseRequests > 0;

    public void ShowBannerAds(string placement)
    {
        if (SkipBanner)
            return;

        _lastBannerPlacement = placement;
        _bannerShouldBeVisible = true;
        RestoreBanner();
    }

    public void HideBannerAds()
    {
        if (SkipBanner)
            return;

        _bannerShouldBeVisible = false;
        TakeBannerAway();
    }

    public void PauseBannerAds()
    {
        // The wish is left alone, so after two pauses the second resume brings the banner back,
        // unless HideBannerAds came meanwhile.
        _bannerPauseRequests++;
        TakeBannerAway();
    }

    public void ResumeBannerAds()
    {
        if (!IsBannerPaused)
            return;

        _bannerPauseRequests--;
        if (!BannerActive)
            RestoreBanner();
    }

    public void SetFakeAdsIsEnabled(bool value)
    {
        if (FakeAdsIsEnabled == value)
            return;

        // Must come before the flag changes, as TakeBannerAway uses the flag to pick which banner
        // to remove.
        TakeBannerAway();
        FakeAdsIsEnabled = value;
        if (value && !AdsDisabled && !IsBannerPaused)
            ShowBannerAds(_lastBannerPlacement);
        else
            RestoreBanner();
    }

    private static void OpenPlaceholderBanner() => SceneWindows?.OpenWindow<UIFakeAdsBannerWindow>().Unawaited();

    private IEnumerator<Wait> ShowFirstBanner()
    {
        yield return Wait.Seconds(FirstBannerDelay);
        if (!AdsDisabled)
            ShowBannerAds(InitialBannerPlacement);
    }

    /// <summary>Puts the banner on screen if the game wants it and nothing keeps it away.</summary>
    private void RestoreBanner()
    {
        if (SkipBanner || !_bannerShouldBeVisible || AdsDisabled || IsBannerPaused)
            return;

        // The SDK's banner is shown again even when active, so a new placement reaches it; a
        // second placeholder is not opened.
        if (!FakeAdsIsEnabled)
            _banner.Show(_lastBannerPlacement);
        else if (!BannerActive)
            OpenPlaceholderBanner();

        BannerActive = true;
    }

    private void TakeBannerAway()
    {
        if (!BannerActive)
            return;

        BannerActive = false;
        if (FakeAdsIsEnabled)
            SceneWindows?.CloseWindow<UIFakeAdsBannerWindow>();
        else
            _banner.Hide();
    }

    private void ReopenPlaceholderBanner(SceneAsset scene)
    {
        // The placeholder goes with its scene while BannerActive stays true, so RestoreBanner
        // would not open it again.
        if (FakeAdsIsEnabled && BannerActive)
            OpenPlaceholderBanner();
    }
}
