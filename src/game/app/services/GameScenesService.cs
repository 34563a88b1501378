namespace CodeBase.Infrastructure.Services;

using CodeBase.Infrastructure.Systems.Player;
using CodeBase.Infrastructure.Systems.ResourceSystem;

/// <summary>Changes the running scene, and carries what the next one must know from the one that asked for it.</summary>
public sealed class GameScenesService : ServiceComponent
{
    private const string LogPrefix = "[GAME SCENES SERVICE] ";

    private StaticDataService _staticDataService = null!;

    /// <summary>Raised before every load, while the old scene still exists.</summary>
    public event Action? SceneChangingStarted;

    /// <summary>
    /// Asked before every load, and when the player closes the window. The running scene may refuse, to keep work from being lost, and
    /// is given the way to leave all the same.
    /// </summary>
    public Func<Action, bool>? MayLeave { get; set; }

    /// <summary>The save that the next scene restores.</summary>
    public LocationSaveData? LocationSaveData { get; set; }

    /// <summary>Makes the next scene's location loader stand aside once.</summary>
    public bool SkipLoaderAd { get; set; }

    /// <summary>Set while the running scene belongs to another menu than the game's own: loads that one.</summary>
    public Action? OtherMainMenu { get; set; }

    public SceneEntity? ActiveScene { get; private set; }

    /// <summary>Whether what is not saved is gone after this scene. Locations and the map editor have autosaves.</summary>
    public bool LeavingLosesWork =>
        ActiveScene?.SceneTag is SceneTag.CraftEditor or SceneTag.StickmansEditor or SceneTag.MapEditorPlaymode;

    public void Construct(StaticDataService staticDataService) => _staticDataService = staticDataService;

    public void LoadMainMenu()
    {
        if (OtherMainMenu is { } load)
            load();
        else
            LoadSceneByTag(SceneTag.MainMenu);
    }

    public void LoadSceneByTag(SceneTag sceneTag, Action? callback = null) =>
        Load(_staticDataService.GetSceneByTag(sceneTag), $"tag {sceneTag}", callback).Unawaited();

    public void LoadSceneByID(string id, Action? callback = null) =>
        Load(_staticDataService.GetSceneById(id), $"id '{id}'", callback).Unawaited();

    public void SetActiveScene(SceneEntity? sceneEntity) => ActiveScene = sceneEntity;

    private async Task Load(SceneEntity? scene, string wanted, Action? callback)
    {
        if (!IsInitialized)
        {
            Log.Info($"{LogPrefix}You trying to load scene but service is not initialized.");
            return;
        }

        if (scene is null)
        {
            Log.Error($"{LogPrefix}There is no scene with {wanted}.");
            return;
        }

        (LocationSaveData? save, bool skipsAd) = (LocationSaveData, SkipLoaderAd);
        if (MayLeave?.Invoke(LeaveAllTheSame) == false)
        {
            // Where the player goes next instead, none of this applies.
            (LocationSaveData, SkipLoaderAd) = (null, false);
            return;
        }

        await Change(scene, callback);

        void LeaveAllTheSame()
        {
            (LocationSaveData, SkipLoaderAd) = (save, skipsAd);
            Change(scene, callback).Unawaited();
        }
    }

    private async Task Change(SceneEntity scene, Action? callback)
    {
        SceneChangingStarted?.Invoke();
        Scene.Find<PlayerManager>()?.Dispose();
        Log.Info($"{LogPrefix}Start loading scene {scene.Name}...");
        try
        {
            await SceneDirector.LoadAsync(scene.PrefabReference.Address ?? "");
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"{LogPrefix}Failed to load scene {scene.Name}");
            return;
        }

        ActiveScene = scene;
        Log.Info($"{LogPrefix}Finish loading scene {scene.Name}!");
        callback?.Invoke();
        GC.Collect();
    }
}
