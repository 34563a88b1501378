using CodeBase.Infrastructure.Services;
using Tarnwick.Toolkit.UI;

/// <summary>An older window that writes the running location to disk.</summary>
public abstract class SavingWindow : LocationWindow
{
    private IPersistanceDataService _persistanceDataService = null!;
    private RuntimeLocationData _runtimeLocationData = null!;

    /// <summary>Not so in a scene that is no location, or in one that still waits for its save and would replace that with less.</summary>
    internal static bool HasAnythingToSave(LocationsService locations) =>
        locations.CurrentLocation is not null && Scene.Find<Game.Older.LocationLoader>() is not { IsRestoring: true };

    public void Construct(IPersistanceDataService persistanceDataService, RuntimeLocationData runtimeLocationData) =>
        (_persistanceDataService, _runtimeLocationData) = (persistanceDataService, runtimeLocationData);

    /// <summary>Without a name, writes the autosave. When it fails, it tells the player why.</summary>
    internal static bool TryWrite(RuntimeLocationData location, IPersistanceDataService store, string? name)
    {
        LocationSaveData save = location.GetSaveLocationData();
        (save.SaveName, save.IsAutosave) = (name, name is null);
        try
        {
            store.SaveLocationData(save, needScreenshot: name is not null);
            return true;
        }
        catch (Exception exception) when (FileManagementService.IsFileProblem(exception))
        {
            Toast.Refuse($"The save could not be written. {exception.Message}");
            return false;
        }
    }

    protected bool TrySave(string? name, LocationSaveType source)
    {
        if (!TryWrite(_runtimeLocationData, _persistanceDataService, name))
            return false;

        Analytics.SendLocationSavedEvent(source, Locations.CurrentLocation!.SceneName);
        return true;
    }
}
