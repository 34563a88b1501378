/*
 * Finds the location and its newest readable save while opening, then wires both buttons to
 * LoadLocation, with that save or with null. The save is read before any ad is shown, and the
 * click handler keeps it. LoadLocation passes it on through Locations.LoadFromSave, which has to
 * be set before the loading begins.
 */
using CodeBase.UI.Windows;
using Tarnwick.Toolkit.UI;

/// <summary>Enters the location whose id is its first parameter: afresh, or, for a rewarded ad, as its latest save left it.</summary>
public sealed class UISandboxLoadFromSaveWindow : LocationWindow
{
    [Authored] internal UIButton _loadFromSaveLocationButton = null!;
    [Authored] internal UIButton _loadLocationButton = null!;

    private IAdvertisingService _advertisingService = null!;
    private IStaticDataService _staticDataService = null!;
    private IFileManagementService _fileManagementService = null!;
    private LocationEntity? _location;

    public void Construct(
        IAdvertisingService advertisingService, IStaticDataService staticDataService, IFileManagementService fileManagementService) =>
        (_advertisingService, _staticDataService, _fileManagementService) = (advertisingService, staticDataService, fileManagementService);

    protected override void WhenOpening(object?[] parameters)
    {
        // Without a string as first parameter there is no location: the save button is disabled,
        // and LoadLocation refuses the other one.
        _location = parameters is [string id, ..] ? _staticDataService.GetLocationData(id) : null;
        LocationSaveData? save = _location is null ? null : LatestSaveOf(_location);
        _loadFromSaveLocationButton.Button.IsInteractable = save is not null;
        OnClick(_loadFromSaveLocationButton, () => _advertisingService.ShowRewardAds(() => LoadLocation(save), RejectLoading));
        OnClick(_loadLocationButton, () => LoadLocation(save: null));
    }

    /// <summary>
    /// Files are read one by one, newest first, until one succeeds. If the save from 12:00 is
    /// damaged, the one from 11:00 is returned. The autosave counts too, as its folder lies among
    /// the others.
    /// </summary>
    private LocationSaveData? LatestSaveOf(LocationEntity location) => _fileManagementService.GetLocationSaveFiles(location.ID)
        .OrderByDescending(file => file.SaveFile.LastWriteTimeUtc)
        .Select(file => file.TryGetLocationSaveData())
        .FirstOrDefault(save => save is not null);

    private void RejectLoading() => Windows.OpenWindow(typeof(UIFailedToLoadAdsWindow)).Unawaited();

    private void LoadLocation(LocationSaveData? save)
    {
        // Behind a loading screen, a location that never comes would leave the player with nothing to press.
        if (_location is not { } location)
        {
            Toast.Refuse("There is no such location.");
            return;
        }

        // Assigned even when null, so that entering afresh clears a save set earlier.
        Locations.LoadFromSave = save;
        if (save is not null)
            Analytics.SendLocationLoadedFromSaveEvent(location.SceneName);
        LeaveBehindLoadingScreen(() => Locations.LoadSandboxLocationByID(location.ID)).Unawaited();
    }
}
