using CodeBase.Infrastructure.Services;
using CodeBase.UI.Windows;

/// <summary>Writes the running older location to disk.</summary>
[Shared]
public sealed class LocationSaver(
    RuntimeLocationData contents,
    IPersistanceDataService store,
    FileManagementService files,
    LocationsService locations,
    IAnalyticsService analytics) : ILocationSaver
{
    public const string WhatIsKept = "Props and vehicles are kept. People, creatures and crafts are not.";

    public LocationSaveData? EnteredWith => locations.LoadFromSave;

    public string Caveat => WhatIsKept;

    /// <summary>Only a sandbox restores a save, and one that still waits for its own would replace that with less.</summary>
    public bool HasAnythingToSave =>
        locations.CurrentLocation is { LocationType: LocationType.Sandbox }
        && Scene.Find<Game.Older.LocationLoader>() is not { IsRestoring: true };

    internal AutosaveSlot Autosave { get; } = new(files, () => contents.Fingerprint);

    public bool HasSave(string saveName) =>
        locations.CurrentLocation is { } location && files.IsLocationSaveNameTaken(location.ID, saveName);

    public SaveResult MakeSave(string saveName) =>
        !HasAnythingToSave ? new SaveResult("The location has not been restored yet.")
        : SaveResult.ProblemWithName(saveName) is { } problem ? new SaveResult(problem)
        : Write(saveName, LocationSaveType.FromPauseMenu);

    /// <summary>Succeeds where there is nothing to save.</summary>
    /// <param name="source">The menu that the player left by, for the analytics.</param>
    /// <param name="next">The save for which the location is left.</param>
    public SaveResult MakeAutosave(LocationSaveType? source = null, LocationSaveData? next = null) =>
        HasAnythingToSave && Autosave.IsDue(next) ? Write(name: null, source, next) : SaveResult.Saved;

    private static SaveResult Attempt(Action write)
    {
        try
        {
            write();
            return SaveResult.Saved;
        }
        catch (Exception exception) when (FileManagementService.IsFileProblem(exception))
        {
            return new SaveResult($"The save could not be written. {exception.Message}");
        }
    }

    private SaveResult Write(string? name, LocationSaveType? source, LocationSaveData? next = null)
    {
        LocationSaveData save = contents.GetSaveLocationData();
        (save.SaveName, save.IsAutosave) = (name, name is null);
        SaveResult result = Attempt(() =>
        {
            if (save.IsAutosave)
            {
                Autosave.Write(save, next);
                return;
            }

            store.SaveLocationData(save, needScreenshot: true);
            Autosave.Follow(save);
        });
        if (result.IsSaved && source is { } menu)
            analytics.SendLocationSavedEvent(menu, locations.CurrentLocation!.SceneName);
        return result;
    }
}
