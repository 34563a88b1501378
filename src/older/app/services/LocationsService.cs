/*
 * Swaps the running scene for the one that a location descriptor names. The public load methods
 * look up a descriptor and pass it to LoadLocation, which resets time, frees the player, drivers
 * and held objects, records the descriptor in CurrentLocation and starts the load without waiting
 * for it. Construct has to run first, since the lookups and the time reset go through the services
 * it stores.
 */
using CodeBase.Infrastructure.Services;
using Game.InteractiveSystem;

/// <summary>Changes the running scene by the older location descriptors.</summary>
public sealed partial class LocationsService : ServiceComponent
{
    public const string VehicleBuildingLocationID = "ed3a9c8a996f9414d9a4c8343a1c9574";

    private const string LogPrefix = "[LOCATIONS SERVICE] ";

    private TimeService _timeService = null!;
    private IStaticDataService _staticDataService = null!;
    private IAdvertisingService _advertisingService = null!;

    /// <summary>Set as soon as a load starts.</summary>
    public LocationEntity? CurrentLocation { get; private set; }

    /// <summary>A save for the next location to restore.</summary>
    public LocationSaveData? LoadFromSave { get; set; }

    public List<LocationEntity> AllLocationsData => _staticDataService.GetAllLocationsData();

    public void Construct(TimeService timeService, IStaticDataService staticDataService, IAdvertisingService advertisingService)
    {
        _timeService = timeService;
        _staticDataService = staticDataService;
        _advertisingService = advertisingService;
    }

    public void LoadSandboxLocationByID(string id) => LoadLocation(_staticDataService.GetLocationData(id));

    public void LoadMissionLocationByID(string id) => LoadLocation(_staticDataService.GetLocationData(id));

    public void ReloadLocation() => LoadLocation(CurrentLocation);

    /// <summary>
    /// Does nothing outside a mission. After the last mission of a category, StaticDataService
    /// gives that same mission back, so it is loaded again.
    /// </summary>
    public void LoadNextMissionLocation()
    {
        if (CurrentLocation is MissionLocationEntity mission)
            LoadLocation(_staticDataService.GetNextMission(mission));
    }

    public void LoadMainMenu(bool tryShowAds)
    {
        // Only this path drops a pending save; the other load methods leave it in place.
        LoadFromSave = null;
        // ShowInterstitial is handed over as a callback, so whether an ad is ready is checked once
        // the menu has loaded, not now.
        LoadLocation(_staticDataService.GetMainMenuLocation(), tryShowAds ? ShowInterstitial : null);
    }

    public void LoadLocation(LocationEntity? locationEntity, Action? actionAfterLoad = null)
    {
        // An unknown id, or a reload before the first load, arrives here as null and leaves the
        // running scene untouched.
        if (locationEntity is null)
            return;

        _timeService.SetNormalTimeValue();
        // The clearing works on the objects of the scene that is still running, so it has to come
        // before Loading.
        ClearBeforeLoadNextLocation();
        CurrentLocation = locationEntity;
        Loading(locationEntity, actionAfterLoad).Unawaited();
    }

    public void ShowInterstitial()
    {
        if (_advertisingService.ReadyToShowInter)
            _advertisingService.ShowInterstitialAds(null);
    }

    private static async Task Loading(LocationEntity location, Action? actionAfterLoad)
    {
        Log.Info($"{LogPrefix}Start loading scene {location.SceneName}...");
        await SceneDirector.LoadAsync(location.SceneAssetReference.Address ?? "");
        Log.Info($"{LogPrefix}Finish loading scene {location.SceneName}!");
        // Reached only when the load succeeds: an exception from it skips both the callback and
        // the collection.
        actionAfterLoad?.Invoke();
        GC.Collect();
    }

    private static void ClearBeforeLoadNextLocation()
    {
        Scene.Find<IPlayer>()?.ReleaseInteractable();

        // Inactive objects count too, and the one list serves both passes: vehicles are emptied
        // first, then grabbers let go.
        List<InteractableObject> entities = Scene.FindAll<InteractableObject>(includeInactive: true);
        foreach (InteractableObject entity in entities)
        {
            if (entity.GetInteractive<IVehicle>() is { CurrentDriver: { } driver } vehicle)
                vehicle.OutDriver(driver);
        }

        foreach (InteractableObject entity in entities)
            entity.GetInteractive<IGrabber>()?.Ungrab();
    }
}
