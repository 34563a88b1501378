/*
 * Waits for the player's body at a sensor and, after a rewarded ad, autosaves this location and
 * loads another. WhenEnabled checks the destination and subscribes, Detected picks out the player
 * and asks for the ad, and RewardWatched or RewardCanceled takes over from there. The _isAnswering
 * flag is set when the ad is asked for, cleared on a refusal or a failed autosave, and left set
 * once the trip begins. Construct must run before the component is enabled, because WhenEnabled
 * already reads the static data.
 */
using CodeBase.UI.Windows;
using Game.InteractiveSystem;
using Tarnwick.Toolkit.Sensors;
using Tarnwick.Toolkit.UI;

/// <summary>Takes the player to another sandbox location for a rewarded ad, and keeps this one as its autosave.</summary>
public sealed class LocationPortal : Component
{
    [Authored] internal string _locationID = "";
    [Authored] internal Sensor _sensor = null!;

    private IPlayer _player = null!;
    private LocationsService _locationsService = null!;
    private IAdvertisingService _advertisingService = null!;
    private IUIService _uiService = null!;
    private LocationSaver _saver = null!;
    private IAnalyticsService _analyticsService = null!;
    private IStaticDataService _staticDataService = null!;
    private string _locationName = "";

    /// <summary>A body arrives limb by limb, and must be offered one ad only.</summary>
    private bool _isAnswering;

    public void Construct(
        IPlayer player, LocationsService locationsService, IAdvertisingService advertisingService, IUIService uiService,
        LocationSaver saver, IAnalyticsService analyticsService, IStaticDataService staticDataService)
    {
        (_player, _locationsService, _advertisingService, _uiService) = (player, locationsService, advertisingService, uiService);
        (_saver, _analyticsService, _staticDataService) = (saver, analyticsService, staticDataService);
    }

    protected override void WhenEnabled()
    {
        // A trip to nowhere would leave the player behind a loading screen that cannot be closed.
        if (_staticDataService.GetAllLocationsData().Find(location => location.ID == _locationID) is not { } target)
        {
            Log.Error($"The portal \"{SceneObject.Name}\" leads to the unknown location \"{_locationID}\".");
            return;
        }

        // Kept for the analytics event only; the load itself goes by ID.
        _locationName = target.SceneName;
        _sensor.Detected += Detected;
    }

    /// <summary>
    /// Also fits a portal whose destination was unknown: removing a handler that was never added
    /// does nothing.
    /// </summary>
    protected override void WhenDisabled() => _sensor.Detected -= Detected;

    private void Detected(Detection detection, Sensor sensor)
    {
        // Other entities can set off the sensor too, so only the very object that the player is
        // bound to counts.
        if (_isAnswering || detection.Object.GetInParents<InteractableObject>() is not { } entity
            || !ReferenceEquals(entity, _player.BindedInteractable))
            return;

        _isAnswering = true;
        _advertisingService.ShowRewardAds(() => RewardWatched().Unawaited(), RewardCanceled);
    }

    private async Task RewardWatched()
    {
        // The autosave comes before the trip: if it fails, the player stays here, is told why, and
        // the portal can answer again.
        if (_saver.MakeAutosave().Problem is { } problem)
        {
            _isAnswering = false;
            Toast.Refuse(problem);
            return;
        }

        // Stops listening before the wait, during which the body may still be moving through the
        // sensor.
        _sensor.Detected -= Detected;
        await _uiService.OpenWindow<Game.Older.UILoadingWindow>();
        _analyticsService.RewardWatched($"Portal_FROM_{_locationsService.CurrentLocation?.SceneName}_TO_{_locationName}");
        // Clears a save that an earlier load may have left, so it is not carried into the new
        // location. This has to come before the load call.
        _locationsService.LoadFromSave = null;
        _locationsService.LoadSandboxLocationByID(_locationID);
    }

    private void RewardCanceled()
    {
        // Without this, one refused ad would leave the portal deaf, since Detected returns while
        // the flag is set.
        _isAnswering = false;
        _uiService.OpenWindow(typeof(UIFailedToLoadAdsWindow)).Unawaited();
    }
}
