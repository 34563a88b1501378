/*
 * Clears the running sandbox once its button is pressed and the ad service has called back. The
 * clearing routine also starts the autosave afresh, closes the window and reports the cleanliness
 * task and the analytics event.
 */
using Tarnwick.Engine.Audio;

/// <summary>Asks before all that was spawned is removed. It offers an ad, and clears whether or not that is watched.</summary>
public sealed class UISandboxClearLocationWindow : LocationWindow
{
    [Authored] internal UIButton _clearLocationButton = null!;
    [Authored] internal SoundSource _clearLocationSource = null!;

    private IGameplayTasksService _gameplayTasksService = null!;
    private IAdvertisingService _advertisingService = null!;
    private LocationSaver _saver = null!;

    public void Construct(IGameplayTasksService gameplayTasksService, IAdvertisingService advertisingService, LocationSaver saver) =>
        (_gameplayTasksService, _advertisingService, _saver) = (gameplayTasksService, advertisingService, saver);

    /// <summary>
    /// Clear is passed for both callbacks, so nothing in it may rely on a reward having been
    /// earned.
    /// </summary>
    protected override void WhenOpening(object?[] parameters) =>
        OnClick(_clearLocationButton, () => _advertisingService.ShowRewardAds(Clear, Clear));

    private void Clear()
    {
        _clearLocationSource.Play();
        Locations.ClearLocation();
        _saver.Autosave.StartAfresh();
        Dismiss();
        _gameplayTasksService.IncreaseGameplayTaskProgressByID(TaskID.Cleanliness);
        Analytics.RewardWatched("CleanMap");
    }
}
