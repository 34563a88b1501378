using CodeBase.Infrastructure.Services;
using Tarnwick.Toolkit.UI;

/// <summary>An older window that writes the running location to disk.</summary>
public abstract class SavingWindow : LocationWindow
{
    private IPersistanceDataService _persistanceDataService = null!;
    private RuntimeLocationData _runtimeLocationData = null!;

    /// <summary>The scene is still waiting for its save, which a new one would replace with less.</summary>
    protected static bool IsRestoring => Scene.Find<Game.Older.LocationLoader>() is { IsRestoring: true };

    public void Construct(IPersistanceDataService persistanceDataService, RuntimeLocationData runtimeLocationData) =>
        (_persistanceDataService, _runtimeLocationData) = (persistanceDataService, runtimeLocationData);

    /// <summary>Without a name, writes the autosave. When it fails, it tells the player why.</summary>
    protected bool TrySave(string? name, LocationSaveType source)
    {
        LocationSaveData save = _runtimeLocationData.GetSaveLocationData();
        (save.SaveName, save.IsAutosave) = (name, name is null);
        try
        {
            _persistanceDataService.SaveLocationData(save, needScreenshot: name is not null);
        }
        catch (Exception exception) when (FileManagementService.IsFileProblem(exception))
        {
            Toast.Refuse($"The save could not be written. {exception.Message}");
            return false;
        }

        Analytics.SendLocationSavedEvent(source, Locations.CurrentLocation!.SceneName);
        return true;
    }
}
