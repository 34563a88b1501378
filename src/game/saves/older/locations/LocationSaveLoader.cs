using CodeBase.UI.Windows;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>Enters the older sandbox of a save, whose <see cref="Game.Older.LocationLoader"/> then restores it.</summary>
/// <param name="running">Saves the location that is left. A menu has none.</param>
public sealed class LocationSaveLoader(
    IUIService windows, LocationsService locations, IStaticDataService staticData, IAnalyticsService analytics, LocationSaver? running = null)
    : ISaveLoader
{
    public bool CanLoad(LocationSaveFile file, LocationSaveData record) => LocationOf(record) is { LocationType: LocationType.Sandbox };

    public Task<Sprite?> LoadLocationIcon(LocationSaveData record) => Task.FromResult(LocationOf(record)!.Icon);

    public void Load(LocationSaveData record)
    {
        // Whoever goes back to the location's own autosave gives up what it would be replaced with.
        bool isGoingBack = record.IsAutosave && record.LocationResourceID == locations.CurrentLocation?.ID;
        if (!isGoingBack && running?.MakeAutosave().Problem is { } problem)
            Toast.Refuse(problem);
        else
            Enter(LocationOf(record)!, record).Unawaited();
    }

    private LocationEntity? LocationOf(LocationSaveData record) => staticData.GetLocationData(record.LocationResourceID ?? "");

    private async Task Enter(LocationEntity location, LocationSaveData record)
    {
        analytics.SendLocationLoadedFromSaveEvent(location.SceneName);
        windows.CloseAllWindows();
        await windows.OpenWindow<Game.Older.UILoadingWindow>();
        locations.LoadFromSave = record;
        locations.LoadLocation(location);
    }
}
