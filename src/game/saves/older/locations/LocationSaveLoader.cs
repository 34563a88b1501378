using CodeBase.UI.Windows;
using Tarnwick.Engine.UI;

/// <summary>Enters the older sandbox of a save, whose <see cref="Game.Older.LocationLoader"/> then restores it.</summary>
public sealed class LocationSaveLoader(
    IUIService windows, LocationsService locations, IStaticDataService staticData, IAnalyticsService analytics) : ISaveLoader
{
    public bool CanLoad(LocationSaveFile file, LocationSaveData record) => LocationOf(record) is { LocationType: LocationType.Sandbox };

    public Task<Sprite?> LoadLocationIcon(LocationSaveData record) => Task.FromResult(LocationOf(record)!.Icon);

    public void Load(LocationSaveData record) => Enter(LocationOf(record)!, record).Unawaited();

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
