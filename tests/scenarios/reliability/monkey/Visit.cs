namespace Tarnwick.Scenarios.Reliability;

using CodeBase.Infrastructure.Services;

/// <summary>One stay in a scene that has saves.</summary>
/// <param name="Keeper">Any object that lasts exactly as long as the stay.</param>
internal sealed record Visit(Component Keeper, FileManagementService Files, string LocationID, bool IsMapEditor)
{
    /// <summary>The save that it began with is not all there yet, or still waits for its ad.</summary>
    public bool IsRestoring => Keeper is SceneHandler { IsRestoring: true } or Game.Older.LocationLoader { IsRestoring: true };

    public List<LocationSaveFile> Saves => IsMapEditor ? Files.GetAllMapEditorSaveFiles() : Files.GetLocationSaveFiles(LocationID);

    public LocationSaveFile? Autosave => Files.GetAutosaveFile(LocationID, IsMapEditor);

    public static IEnumerable<string> IdsIn(LocationSaveData save) =>
        save.InteractableObjectsSaveDatas.Concat(save.VehicleSaveData).Select(saved => saved.ResourceID)
            .Concat(save.PrimitivesSaveData.Select(saved => saved.ResourceID)).OfType<string>().Order();
}
