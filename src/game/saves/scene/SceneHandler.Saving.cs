namespace CodeBase.Infrastructure.Services;

using CodeBase.Gameplay.Entities.Building;
using CodeBase.Gameplay.MapEditor;
using CodeBase.Infrastructure.Systems.Player;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI.Windows;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Puppets;
using Tarnwick.Toolkit.UI;

public sealed partial class SceneHandler : ILocationSaver
{
    private const string NoActiveScene = "There is no active game scene. Try to load scene from Bootstrap";

    /// <summary>The name in an autosave that holds changes which no other save does.</summary>
    private const string OnlyInAutosave = FileManagementService.AUTOSAVE_FILE_PREFIX;

    LocationSaveData? ILocationSaver.EnteredWith => PendingSave;

    string ILocationSaver.Caveat => "Crafts, stickmen, clothes and held weapons are not saved.";

    bool ILocationSaver.HasSave(string saveName) =>
        _gameScenesService.ActiveScene is { } scene && _fileManagementService.IsLocationSaveNameTaken(scene.ID, saveName);

    SaveResult ILocationSaver.MakeSave(string saveName) => MakeSave(saveName);

    /// <summary>Writes a named save, over any of that name.</summary>
    public SaveResult MakeSave(string saveName, Texture? preview = null, bool isMapEditor = false)
    {
        if (_gameScenesService.ActiveScene is not { } scene)
        {
            Log.Info(NoActiveScene);
            return new SaveResult(NoActiveScene);
        }

        if (SaveResult.ProblemWithName(saveName) is { } problem)
            return Refuse(problem);

        // The save in hand is the likeliest to be written over, and half of it is not there yet.
        if (IsRestoring)
            return Refuse("Your save is still being loaded. Wait until it is, and try again.");

        LocationSaveData save = Describe(scene);
        save.SaveName = saveName;
        return Attempt("save", () =>
        {
            _fileManagementService.CreateLocationSaveFile(save, preview, isMapEditor);
            if (!isMapEditor)
                _autosave.Follow(save);
        });
    }

    /// <summary>Writes the autosave if it is due. It never is while the scene is half restored, or is a map that is being played.</summary>
    /// <param name="next">The save for which the scene is left.</param>
    /// <returns>False when the disk refuses what there is to save, or had refused it when play began.</returns>
    public bool MakeAutosave(LocationSaveData? next = null)
    {
        if (_gameScenesService.ActiveScene is not { } scene)
        {
            Log.Info(NoActiveScene);
            return true;
        }

        if (IsRestoring || scene.SceneTag == SceneTag.MapEditorPlaymode)
            return true;
        if (Scene.Find<MapEditorController>() is { IsInPlaymode: true })
            return !_autosave.HasReports;

        // Nothing in a map moves by itself, and an emptied one is the player's work, too.
        LocationSaveData save = Describe(scene);
        if (IsMapEditor ? !_autosave.HasReports : !_autosave.IsDue(save, next))
            return true;

        (save.IsAutosave, save.SaveName) = (true, _gameScenesService.UnsavedWork.HasAny ? OnlyInAutosave : null);
        if (Attempt("autosave", () => _autosave.Write(save, next, IsMapEditor)).IsSaved)
        {
            Log.Info($"Autosave of scene {scene.Name} is created!");
            return true;
        }

        Toast.Refuse("The autosave could not be written. Check the disk and the saves folder");
        return false;
    }

    private static SaveResult Attempt(string what, Action write)
    {
        try
        {
            write();
            return SaveResult.Saved;
        }
        catch (Exception exception) when (FileManagementService.IsFileProblem(exception))
        {
            return Refuse($"The {what} could not be written. {exception.Message}");
        }
    }

    private static SaveResult Refuse(string problem)
    {
        Log.Warning(LogPrefix + problem);
        return new SaveResult(problem);
    }

    private static InteractableObjectSaveData Describe(InteractableObject entity)
    {
        Pose pose = RestingPose(entity);
        return new InteractableObjectSaveData
        {
            ResourceID = entity.ResourceID,
            Position = pose.Position,
            Rotation = pose.Rotation,
            Scale = entity.Root.WorldScale,
            AdditionalData = (entity as MapEditorSpawner)?.EntityIDSaveData,
        };
    }

    /// <summary>A driver comes back on foot, so beside the vehicle. A puppet walks and falls away from its entity's root.</summary>
    private static Pose RestingPose(InteractableObject entity) => entity is Humanoid { ExitPoint: { } exit }
        ? new Pose(exit.Position, Quaternion.Identity)
        : new Pose(entity.GetInChildren<Puppet>()?.Position ?? entity.Root.Position, entity.Root.Rotation);

    private LocationSaveData Describe(SceneEntity scene) => new()
    {
        LocationResourceID = scene.ID,
        InteractableObjectsSaveDatas = GetInteractablesSaveData(),
        PrimitivesSaveData = GetPrimitivesSaveData(),
        MapEditorSaveData = GetMapEditorSaveData(),
    };

    private List<InteractableObjectSaveData> GetInteractablesSaveData()
    {
        HashSet<IInteractable> leftOut =
            [.. FindLocationsOwn(), .. Scene.FindAll<MapEditorSpawner>().SelectMany(spawner => spawner.SpawnedEntities)];
        return Scene.FindAll<InteractableObject>()
            .FindAll(entity => !leftOut.Contains(entity) && IsSaved(entity))
            .ConvertAll(Describe);
    }

    /// <summary>What the catalogue excludes, as it does the bodies that a respawn leaves behind, would never be restored.</summary>
    private bool IsSaved(InteractableObject entity) => entity
        is not (Cloth or RangeWeapon { IsGrabbed: true } or MeleeWeapon { IsGrabbed: true } or PrimitiveInteractable)
        and not (BuildingPart { IsDemolished: true } or BuildingPart { IsDynamic: true })
        && entity.SceneObject.Tag != CraftPartTag
        && !PlayerPresence.IsOwnBody(entity)
        && Find<ResourceEntity>(entity.ResourceID) is { Excluded: false };

    private void ApplicationOnPausedChanged(bool isPaused)
    {
        if (isPaused)
            MakeAutosave();
    }

    private void StopRestoring() => _isLeaving = true;
}
