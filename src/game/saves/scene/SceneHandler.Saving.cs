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

    /// <summary>The disk did not take the last autosave. A map that is tried is as it was then.</summary>
    private bool _isRefused;

    /// <summary>The player gives up the scene for its own autosave, which must not be replaced before it has been restored.</summary>
    private bool IsGoingBackToAutosave =>
        _gameScenesService.LocationSaveData is { IsAutosave: true } next && next.LocationResourceID == _gameScenesService.ActiveScene?.ID;

    LocationSaveData? ILocationSaver.EnteredWith => _gameScenesService.LocationSaveData;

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
        save.PrimitivesSaveData = GetPrimitivesSaveData();
        save.MapEditorSaveData = isMapEditor ? GetMapEditorSaveData() : null;
        return Attempt("save", () => _fileManagementService.CreateLocationSaveFile(save, preview, isMapEditor));
    }

    /// <summary>Writes the autosave, unless the scene is half restored or is a map that is being played. A failure is shown.</summary>
    public void MakeAutosave()
    {
        if (!TryAutosave())
            Toast.Refuse("The autosave could not be written. Check the disk and the saves folder");
    }

    /// <summary>Empties the map for another. What no save holds yet is kept, once the other map is autosaved in its place.</summary>
    /// <returns>False when the disk refuses to keep it. The map is still there then.</returns>
    public bool TrySetMapAside()
    {
        if (!TryAutosave())
            return false;

        Autosave.Release();
        MapEditorController.RemoveEntities();
        return true;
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

    private LocationSaveData Describe(SceneEntity scene) =>
        new() { LocationResourceID = scene.ID, InteractableObjectsSaveDatas = GetInteractablesSaveData(), MapEditorSaveData = null };

    private List<InteractableObjectSaveData> GetInteractablesSaveData()
    {
        HashSet<IInteractable> leftOut =
            [.. FindLocationsOwn(), .. Scene.FindAll<MapEditorSpawner>().SelectMany(spawner => spawner.SpawnedEntities)];
        return Scene.FindAll<InteractableObject>()
            .FindAll(entity => !leftOut.Contains(entity) && IsSavedWithLocation(entity))
            .ConvertAll(Describe);
    }

    /// <summary>What the catalogue excludes, as it does the bodies that a respawn leaves behind, would never be restored.</summary>
    private bool IsSavedWithLocation(InteractableObject entity) => entity
        is not (Cloth or RangeWeapon { IsGrabbed: true } or MeleeWeapon { IsGrabbed: true } or PrimitiveInteractable)
        and not (BuildingPart { IsDemolished: true } or BuildingPart { IsDynamic: true })
        && entity.SceneObject.Tag != CraftPartTag
        && !PlayerPresence.IsOwnBody(entity)
        && Find<ResourceEntity>(entity.ResourceID) is { Excluded: false };

    /// <returns>False only when there is work that the disk refuses.</returns>
    private bool TryAutosave()
    {
        if (_gameScenesService.ActiveScene is not { } scene)
        {
            Log.Info(NoActiveScene);
            return true;
        }

        if (IsRestoring || scene.SceneTag == SceneTag.MapEditorPlaymode
            || (IsMapEditor && Scene.Find<MapEditorController>() is not { IsInPlaymode: false }))
            return !_isRefused;

        LocationSaveData save = Describe(scene);
        save.IsAutosave = true;
        if (IsMapEditor)
            (save.PrimitivesSaveData, save.MapEditorSaveData) = (GetPrimitivesSaveData(), GetMapEditorSaveData());

        _isRefused = !Attempt("autosave", () => WriteAutosave(save, scene)).IsSaved && !save.IsEmpty;
        return !_isRefused;
    }

    private void WriteAutosave(LocationSaveData save, SceneEntity scene)
    {
        if (IsGoingBackToAutosave)
        {
            Autosave.SetAsideForAutosave(save);
            return;
        }

        Autosave.Write(save);
        Log.Info($"Autosave of scene {scene.Name} is created!");
    }

    private void ApplicationOnPausedChanged(bool isPaused)
    {
        if (isPaused)
            MakeAutosave();
    }

    private bool SaveBeforeLeaving(Action leave)
    {
        if (TryAutosave())
            return true;

        AskToLeave(leave).Unawaited();
        return false;
    }

    private async Task AskToLeave(Action leave)
    {
        // Whoever wants the other scene is already covering this one.
        await _uiService.OpenWindow<UILoadingWindow>();
        _uiService.CloseWindow<UILoadingWindow>();
        await _uiService.OpenWindow<UIBinaryOptionWindow>(
            leave, "What you have done here could not be saved. Check the disk and the saves folder.\nLeave all the same, and lose it?");
    }

    private void StopRestoring() => _isLeaving = true;
}
