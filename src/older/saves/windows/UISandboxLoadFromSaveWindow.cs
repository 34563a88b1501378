/*
 * Offers two ways into one location, which is looked up by id when the window opens and kept in a
 * field for the button handlers. The plain button leaves behind the loading screen. The other
 * shows an ad, then opens the list of saves for that id, or a failure window when the ad service
 * rejects.
 */
using CodeBase.UI.Windows;
using Tarnwick.Toolkit.UI;

/// <summary>Enters the location whose id is its first parameter: afresh, or, for a rewarded ad, from one of its saves.</summary>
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
        // A missing first parameter, or one that is not a string, gives null here: loading from a
        // save is then disabled, and the plain button answers with a toast.
        _location = parameters is [string id, ..] ? _staticDataService.GetLocationData(id) : null;
        // Demanding a location with at least one save is what lets LoadFromSave use _location
        // without a null check.
        _loadFromSaveLocationButton.Button.IsInteractable =
            _location is not null && _fileManagementService.GetLocationSaveFiles(_location.ID).Count > 0;
        OnClick(_loadFromSaveLocationButton, () => _advertisingService.ShowRewardAds(() => LoadFromSave().Unawaited(), RejectLoading));
        OnClick(_loadLocationButton, LoadLocation);
    }

    private async Task LoadFromSave()
    {
        await Windows.OpenWindow(typeof(UILoadLocationWindow), _location!.ID);
        Dismiss();
    }

    private void RejectLoading() => Windows.OpenWindow(typeof(UIFailedToLoadAdsWindow)).Unawaited();

    private void LoadLocation()
    {
        // Behind a loading screen, a location that never comes would leave the player with nothing to press.
        if (_location is not { } location)
        {
            Toast.Refuse("There is no such location.");
            return;
        }

        // This is state on the shared service, so a save chosen earlier would otherwise still be
        // set when the location is entered afresh.
        Locations.LoadFromSave = null;
        LeaveBehindLoadingScreen(() => Locations.LoadSandboxLocationByID(location.ID)).Unawaited();
    }
}
