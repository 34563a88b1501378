/*
 * Loads, imports, saves, exports and deletes craft files for the builder's panels, and turns
 * failures into message windows. Save, Export and Delete run through Attempt, which catches file
 * problems and answers with a bool. Load has its own catch, because a failure must leave the old
 * craft standing, and Import goes by the status it is given.
 */
namespace CodeBase.UI.Crafts;

using CodeBase.Gameplay.Crafts;
using CodeBase.Infrastructure.Factories;
using CodeBase.Infrastructure.Services;
using Core.Systems.InteractableSystem;
using Tarnwick.Toolkit.UI;

/// <summary>The builder's operations on craft files, each of which tells the player when it fails.</summary>
internal sealed class CraftFileCommands(FileManagementService files, UIFactory uiFactory)
{
    /// <summary>Replaces the craft in the scene, which stays when the file is bad.</summary>
    public async Task Load(VehicleCraftSaveFile save)
    {
        VehicleBuildingDataSaver saver = Scene.Find<VehicleBuildingDataSaver>()!;
        // Listed before the load, so that the new craft's objects are not among them.
        // Indestructible objects are left out, except chairs, which are replaced with the craft.
        List<InteractableObject> replaced = Scene.FindAll<InteractableObject>()
            .FindAll(entity => !entity.IsIndestructible || entity is Chair);
        try
        {
            await saver.Load(save.GetSaveData());
        }
        catch (Exception exception)
        {
            // Any exception counts as a bad file. The return skips both the destruction and
            // MarkSaved, so the saved name still belongs to the craft that stayed.
            Log.Warning($"Failed to load vehicle craft save file. Exception: {exception}");
            Tell("Failed to load vehicle craft save file.");
            return;
        }

        // Objects may have gone during the await, hence the check on each.
        replaced.ForEach(entity => entity.IfAlive()?.DestroySelf());
        saver.MarkSaved(save.SaveName);
    }

    /// <summary>Says whether there is a new craft to list.</summary>
    public async Task<bool> Import()
    {
        SaveImport<VehicleCraftSaveFile> import = await files.ImportVehicleSaveFileByPicker();
        // Only Failed brings a message. A status that is neither Failed nor Success returns false
        // in silence.
        if (import.Status == VehicleSaveImportStatus.Failed)
            Tell($"Failed to import vehicle craft save file. {import.Problem}");

        return import.Status == VehicleSaveImportStatus.Success;
    }

    public bool Save(string name) => Attempt("saved", () =>
    {
        Scene.Find<VehicleBuildingDataSaver>()!.Save(name);
        // Reached only when the save did not throw, so the toast never confirms a failed one.
        Toast.Confirm($"Saved as \"{name}\"");
    });

    public void Export(VehicleCraftSaveFile save) => Attempt("exported", () => files.ExportVehicleSaveFile(save));

    public void Delete(VehicleCraftSaveFile save) => Attempt("deleted", () => files.DeleteVehicleSaveFile(save));

    private void Tell(string text) => uiFactory.CreateMessageWindow(text).Unawaited();

    /// <summary>
    /// The word in done completes the message: "exported" gives "The craft could not be exported."
    /// Exceptions that are no file problem pass on to the caller.
    /// </summary>
    private bool Attempt(string done, Action operation)
    {
        try
        {
            operation();
            return true;
        }
        catch (Exception exception) when (FileManagementService.IsFileProblem(exception))
        {
            Log.Warning($"[VehicleBuilding] The craft could not be {done}: {exception.Message}");
            Tell($"The craft could not be {done}. {exception.Message}");
            return false;
        }
    }
}
