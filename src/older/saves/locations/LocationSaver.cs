using CodeBase.Infrastructure.Services;
using CodeBase.UI.Windows;

/// <summary>Writes the running older location to disk.</summary>
[Shared]
public sealed class LocationSaver(
    RuntimeLocationData contents,
    IPersistanceDataService store,
    FileManagementService files,
    StaticDataService staticData,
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

    internal AutosaveSlot Autosave { get; } = new(files, staticData);

    public bool HasSave(string saveName) =>
        locations.CurrentLocation is { } location && files.IsLocationSaveNameTaken(location.ID, saveName);

    public SaveResult MakeSave(string saveName)
    {
        if (!HasAnythingToSave)
            return new SaveResult("The location has not been restored yet.");
        if (SaveResult.ProblemWithName(saveName) is { } problem)
            return new SaveResult(problem);

        LocationSaveData scene = contents.GetSaveLocationData();
        scene.SaveName = saveName;
        return Attempt(LocationSaveType.FromPauseMenu, () =>
        {
            store.SaveLocationData(scene, needScreenshot: true);
            Autosave.Follow(scene);
        });
    }

    /// <summary>Succeeds where there is nothing to save.</summary>
    /// <param name="source">The menu that the player left by, for the analytics.</param>
    /// <param name="next">The save for which the location is left.</param>
    public SaveResult MakeAutosave(LocationSaveType? source = null, LocationSaveData? next = null)
    {
        LocationSaveData scene = contents.GetSaveLocationData();
        scene.IsAutosave = true;
        return HasAnythingToSave && Autosave.IsDue(scene, next) ? Attempt(source, () => Autosave.Write(scene, next)) : SaveResult.Saved;
    }

    private SaveResult Attempt(LocationSaveType? source, Action write)
    {
        try
        {
            write();
        }
        catch (Exception exception) when (FileManagementService.IsFileProblem(exception))
        {
            return new SaveResult($"The save could not be written. {exception.Message}");
        }

        if (source is { } menu)
            analytics.SendLocationSavedEvent(menu, locations.CurrentLocation!.SceneName);
        return SaveResult.Saved;
    }
}
