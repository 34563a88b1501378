namespace CodeBase.Infrastructure.Services;

using CodeBase.Gameplay.Entities.Building;
using CodeBase.Gameplay.MapEditor;
using CodeBase.Infrastructure.Systems.Player;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI.Windows;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Puppets;

public sealed partial class SceneHandler : ILocationSaver
{
    private const string NoActiveScene = "There is no active game scene. Try to load scene from Bootstrap";

    /// <summary>The scene has had its first frames, in which it decides what to restore.</summary>
    private bool _hasSettled;
    private bool _isLeaving;

    LocationSaveData? ILocationSaver.EnteredWith => _gameScenesService.LocationSaveData;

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

        LocationSaveData save = Describe(scene);
        save.SaveName = saveName;
        save.PrimitivesSaveData = GetPrimitivesSaveData();
        save.MapEditorSaveData = isMapEditor ? GetMapEditorSaveData() : null;
        return Write(save, preview, isMapEditor);
    }

    /// <summary>Writes the autosave, unless the scene does not yet, or no longer, show what the player left there.</summary>
    public void MakeAutosave()
    {
        if (_gameScenesService.ActiveScene is not { } scene)
        {
            Log.Info(NoActiveScene);
            return;
        }

        if (!_hasSettled || _isLeaving || IsRestoring || (IsMapEditor && Scene.Find<MapEditorController>() is not { IsInPlaymode: false }))
            return;

        LocationSaveData save = Describe(scene);
        save.IsAutosave = true;
        if (IsMapEditor)
            (save.PrimitivesSaveData, save.MapEditorSaveData) = (GetPrimitivesSaveData(), GetMapEditorSaveData());

        // The player asked for a save and never got it: an untouched location must not replace their work.
        if (_unrestoredSave is not null && save.InteractableObjectsSaveDatas.Count == 0)
            return;

        if (Write(save, preview: null, IsMapEditor).IsSaved)
            Log.Info($"Autosave of scene {scene.Name} is created!");
    }

    private static SaveResult Refuse(string problem)
    {
        Log.Warning(LogPrefix + problem);
        return new SaveResult(problem);
    }

    private static bool IsSavedWithLocation(InteractableObject entity) => entity
        is not (Cloth or RangeWeapon { IsGrabbed: true } or PrimitiveInteractable)
        and not (BuildingPart { IsDemolished: true } or BuildingPart { IsDynamic: true })
        && entity.SceneObject.Tag != CraftPartTag
        && !PlayerPresence.IsOwnBody(entity)
        && !string.IsNullOrEmpty(entity.ResourceID);

    private static InteractableObjectSaveData Describe(InteractableObject entity) => new()
    {
        ResourceID = entity.ResourceID,

        // A puppet walks and falls away from its entity's root.
        Position = entity.GetInChildren<Puppet>()?.Position ?? entity.Root.Position,
        Rotation = entity.Root.Rotation,
        Scale = entity.Root.WorldScale,
        AdditionalData = (entity as MapEditorSpawner)?.EntityIDSaveData,
    };

    private LocationSaveData Describe(SceneEntity scene) =>
        new() { LocationResourceID = scene.ID, InteractableObjectsSaveDatas = GetInteractablesSaveData(), MapEditorSaveData = null };

    private List<InteractableObjectSaveData> GetInteractablesSaveData()
    {
        HashSet<IInteractable> leftOut = FindLocationsOwn();
        if (_sandbox?.LastBindedInteractable is { } remembered)
            leftOut.Add(remembered);

        if (!_itsCustomMap && ControlledObject() is { } controlled)
            leftOut.Add(controlled);

        return Scene.FindAll<InteractableObject>()
            .FindAll(entity => !leftOut.Contains(entity) && IsSavedWithLocation(entity))
            .ConvertAll(Describe);
    }

    private SaveResult Write(LocationSaveData save, Texture? preview, bool isMapEditor)
    {
        try
        {
            _fileManagementService.CreateLocationSaveFile(save, preview, isMapEditor);
            return SaveResult.Saved;
        }
        catch (Exception exception) when (FileManagementService.IsFileProblem(exception))
        {
            return Refuse($"The save could not be written. {exception.Message}");
        }
    }

    private void ApplicationOnPausedChanged(bool isPaused)
    {
        if (isPaused)
            MakeAutosave();
    }

    private void SaveBeforeLeaving()
    {
        MakeAutosave();
        _isLeaving = true;
    }
}
