/*
 * Settles once, a frame after it starts, what becomes of SceneHandler.PendingSave. While that is
 * set, SceneHandler counts as restoring and refuses named saves and skips autosaves, so a path
 * that does not restore it has to set it to null. RestorePendingSave does so itself when it ends,
 * even if it fails. Construct must have run before the routine resumes, as its branches use the
 * services.
 */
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
    /// <summary>
    /// Counts repeats, not the first request. With MostRetries at 3, failures at 0, 1 and 2 each
    /// lead to another request, and the fourth failure, at 3, gives up.
    /// </summary>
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
    }

    protected override void WhenStarted() => StartRoutine(TryLoadSave());

    private IEnumerator<Wait> TryLoadSave()
    {
        yield return Wait.NextFrame;

        // A played map is nothing without its save, so neither the tutorial nor an ad comes before it.
        if (_gameScenesService.ActiveScene is { SceneTag: SceneTag.MapEditorPlaymode })
        {
            _sceneHandler.RestorePendingSave().Unawaited();
        }
        else if (!_persistentDataService.LoadTutorialState(TutorialPhase.Spawning))
        {
            if (_sceneHandler.PendingSave is not null)
                Toast.Refuse("Your save is kept. It can be loaded once the tutorial is finished or skipped");
            // Drops only the reference, which lets the scene be saved again. The save's file is
            // not touched.
            _sceneHandler.PendingSave = null;
        }
        else if (_gameScenesService.SkipLoaderAd)
        {
            _sceneHandler.PendingSave = null;
        }
        else if (_sceneHandler.PendingSave is not null)
        {
            AskForReward();
        }
        else
        {
            TryOfferInterstitial();
        }
    }

    private void AskForReward() =>
        _advertisingService.ShowRewardAds(() => _sceneHandler.RestorePendingSave().Unawaited(), RewardFailed, Placement);

    private void RewardFailed()
    {
        // The save may be gone by the time the ad reports its failure. Then there is nothing to
        // retry for, and no window to show.
        if (_sceneHandler.PendingSave is null)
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
        // Given up before any window opens, so that saving works again whichever one the player
        // gets.
        _sceneHandler.PendingSave = null;
        if (!TryOfferInterstitial())
            _uiService.OpenWindow<UIFailedToLoadAdsWindow>().Unawaited();
    }

    private bool TryOfferInterstitial()
    {
        // False tells ShowFailedState to open its own window instead; TryLoadSave ignores the
        // result.
        if (!_advertisingService.ReadyToShowInter)
            return false;

        _uiService.OpenWindow<UIInterstitialWindow>().Unawaited();
        return true;
    }
}
