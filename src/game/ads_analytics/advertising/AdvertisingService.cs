namespace CodeBase.Infrastructure.Services;

using CodeBase.Infrastructure.Services.Advertising;
using OstrelSDK.Module.Core;
using Tarnwick.Providers;

/// <summary>The game's one gateway to ads, and the keeper of the rules about when they may be shown.</summary>
public sealed partial class AdvertisingService : ServiceComponent
{
    internal const string LogPrefix = "[ADVERTISEMENT SERVICE] ";

    private const string FirstInterWatchedKey = "ID_FIRST_INTER_WATCHED";

    [Authored] internal Rewarded _rewarded = null!;
    [Authored] internal Interstitial _interstitial = null!;
    [Authored] internal Banner _banner = null!;

    private AnalyticsService _analyticsService = null!;
    private ApplicationService _applicationService = null!;

    /// <summary>Every rewarded request succeeds at once.</summary>
    public bool SkipRewards { get; set; }

    /// <summary>Every interstitial counts as completed at once.</summary>
    public bool SkipInters { get; set; }

    public bool SkipBanner { get; set; }

    /// <summary>Placeholder windows stand in for all three kinds of ad.</summary>
    public bool FakeAdsIsEnabled { get; private set; }

    /// <summary>Whether the player can meet an ad at all. Rewards are granted either way.</summary>
    public bool ShowsAds => FakeAdsIsEnabled || OutsideServices.Current.Ads.ShowsAds;

    private static UIService? SceneWindows => SceneDirector.SceneContainer.TryResolve<UIService>();

    public void Construct(AnalyticsService analyticsService, ApplicationService applicationService) =>
        (_analyticsService, _applicationService) = (analyticsService, applicationService);

    public override void Initialize()
    {
        if (IsInitialized)
            return;

        Say("Start initialization...");
        AdsDisabled = false;
        if (Ostrel.IsInitialized)
            OnInitialized();
        else
            Ostrel.OnInitialized += OnInitialized;

        SetFakeAdsIsEnabled(_applicationService.Test);
    }

    protected override void WhenEnabled() => SceneDirector.Loaded += ReopenPlaceholderBanner;

    protected override void WhenDisabled() => SceneDirector.Loaded -= ReopenPlaceholderBanner;

    protected override void WhenDestroyed() => Ostrel.OnInitialized -= OnInitialized;

    private static void Say(string message) => Log.Info(LogPrefix + message);

    private static void Drop(ref int pauseRequests) => pauseRequests = Math.Max(pauseRequests - 1, 0);

    private void OnInitialized()
    {
        Ostrel.OnInitialized -= OnInitialized;
        _rewarded.Initialize();
        _interstitial.Initialize();
        _banner.Initialize();
        StartRoutine(ShowFirstBanner());

        bool isFirstStart = !Preferences.Has(FirstInterWatchedKey);
        Preferences.SetInt(FirstInterWatchedKey, 1);
        StartCooldown(isFirstStart ? FIRST_INTER_CD : REGULAR_INTER_CD);
        Say($"Start cooldown for {(isFirstStart ? "FIRST" : "REGULAR")} interstitial");

        ReportInitialized();
        Say("Max SDK initialized!");
    }
}
