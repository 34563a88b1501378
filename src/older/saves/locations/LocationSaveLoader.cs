using CodeBase.Infrastructure.Services;
using CodeBase.UI.Windows;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>Enters the older sandbox of a save, whose <see cref="Game.Older.LocationLoader"/> then restores it.</summary>
/// <param name="current">Loads the saves of the workshop's maps, which belong to the current game.</param>
/// <param name="running">Saves the location that is left. A menu has none.</param>
public sealed class LocationSaveLoader(
    IUIService windows,
    LocationsService locations,
    IStaticDataService staticData,
    IAnalyticsService analytics,
    SceneSaveLoader current,
    LocationSaver? running = null) : ISaveLoader
{
    public bool CanLoad(LocationSaveFile file, LocationSaveData record) =>
        LocationOf(record) is { } location ? location.LocationType == LocationType.Sandbox : current.CanLoad(file, record);

    public Task<Sprite?> LoadLocationIcon(LocationSaveData record) =>
        LocationOf(record) is { } location ? Task.FromResult(location.Icon) : current.LoadLocationIcon(record);

    public void Load(LocationSaveData record)
    {
        if (LocationOf(record) is not { } location)
            current.Load(record);
        else if (running?.MakeAutosave(next: record).Problem is { } problem)
            Toast.Refuse(problem);
        else
            Enter(location, record).Unawaited();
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
