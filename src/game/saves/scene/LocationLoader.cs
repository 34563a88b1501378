namespace CodeBase.Infrastructure.Services;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI.Windows;
using Tarnwick.Toolkit.UI;

/// <summary>Restores the save with which its scene was entered, after a rewarded ad. With none, offers an interstitial.</summary>
public sealed class LocationLoader : Component
{
    private const string Placement = "Load save";
    private const int MostRetries = 3;
    private const float SecondsBetweenRetries = 3f;

    private GameScenesService _gameScenesService = null!;
    private SceneHandler _sceneHandler = null!;
    private UIService _uiService = null!;
    private AdvertisingService _advertisingService = null!;
    private PersistentDataService _persistentDataService = null!;
    private LocationSaveData? _pendingSave;
    private int _rewardAttempts;

    public void Construct(
        GameScenesService gameScenesService,
        SceneHandler sceneHandler,
        UIService uiService,
        AdvertisingService advertisingService,
        PersistentDataService persistentDataService)
    {
        _gameScenesService = gameScenesService;
        _sceneHandler = sceneHandler;
        _uiService = uiService;
        _advertisingService = advertisingService;
        _persistentDataService = persistentDataService;
        _pendingSave = gameScenesService.LocationSaveData;
    }

    protected override void WhenStarted() => StartRoutine(TryLoadSave());

    protected override void WhenDisabled() => DropPendingSave();

    private IEnumerator<Wait> TryLoadSave()
    {
        yield return Wait.NextFrame;

        // A played map is nothing without its save, so neither the tutorial nor an ad comes before it.
        if (_gameScenesService.ActiveScene is { SceneTag: SceneTag.MapEditorPlaymode })
        {
            _gameScenesService.SkipLoaderAd = false;
            LoadSave().Unawaited();
        }
        else if (!_persistentDataService.LoadTutorialState(TutorialPhase.Spawning))
        {
            if (_pendingSave is not null)
                Toast.Refuse("Your save is kept. It can be loaded once the tutorial is finished or skipped");
            DropPendingSave();
        }
        else if (_gameScenesService.SkipLoaderAd)
        {
            _gameScenesService.SkipLoaderAd = false;
            DropPendingSave();
        }
        else if (_pendingSave is not null)
        {
            AskForReward();
        }
        else
        {
            TryOfferInterstitial();
        }
    }

    private void AskForReward() => _advertisingService.ShowRewardAds(() => LoadSave().Unawaited(), RewardFailed, Placement);

    private async Task LoadSave()
    {
        if (_pendingSave is null)
            return;

        try
        {
            await _sceneHandler.Resume(_pendingSave);
        }
        finally
        {
            DropPendingSave();
        }
    }

    private void RewardFailed()
    {
        if (_pendingSave is null)
            return;

        if (_rewardAttempts == MostRetries)
            ShowFailedState();
        else
            StartRoutine(RetryingLoadReward());
    }

    private IEnumerator<Wait> RetryingLoadReward()
    {
        yield return Wait.RealSeconds(SecondsBetweenRetries);
        _rewardAttempts++;
        AskForReward();
    }

    private void ShowFailedState()
    {
        DropPendingSave();
        if (!TryOfferInterstitial())
            _uiService.OpenWindow<UIFailedToLoadAdsWindow>().Unawaited();
    }

    private bool TryOfferInterstitial()
    {
        if (!_advertisingService.ReadyToShowInter)
            return false;

        _uiService.OpenWindow<UIInterstitialWindow>().Unawaited();
        return true;
    }

    /// <summary>Keeps this scene's save from turning up in the next. One that was picked for the next scene meanwhile stays.</summary>
    private void DropPendingSave()
    {
        if (_gameScenesService.LocationSaveData == _pendingSave)
            _gameScenesService.LocationSaveData = null;

        _pendingSave = null;
    }
}
