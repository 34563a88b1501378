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
    /// Has the running scene save itself before it is left, for the save that it is given or for none. False when the disk refuses.
    /// </summary>
    public Func<LocationSaveData?, bool>? SaveBeforeLeaving { get; set; }

    public UnsavedWork UnsavedWork { get; } = new();

    /// <summary>The save with which the running scene was entered.</summary>
    public LocationSaveData? LocationSaveData { get; private set; }

    /// <summary>The running scene's location loader stands aside.</summary>
    public bool SkipLoaderAd { get; private set; }

    /// <summary>Set while the running scene belongs to another menu than the game's own: loads that one.</summary>
    public Action? OtherMainMenu { get; set; }

    public SceneEntity? ActiveScene { get; private set; }

    public void Construct(StaticDataService staticDataService) => _staticDataService = staticDataService;

    public void LoadMainMenu()
    {
        if (OtherMainMenu is not { } load)
        {
            LoadSceneByTag(SceneTag.MainMenu);
            return;
        }

        Leave(() =>
        {
            UnsavedWork.Settle();
            load();
        });
    }

    public void LoadSceneByTag(SceneTag sceneTag, Action? callback = null, LocationSaveData? save = null) =>
        Load(_staticDataService.GetSceneByTag(sceneTag), $"tag {sceneTag}", callback, save, skipsAd: false);

    /// <param name="save">Is restored in the scene.</param>
    public void LoadSceneByID(string id, Action? callback = null, LocationSaveData? save = null, bool skipsAd = false) =>
        Load(_staticDataService.GetSceneById(id), $"id '{id}'", callback, save, skipsAd);

    /// <summary>Does what ends the running scene: at once if it has saved itself, or else when the player agrees to lose what is not saved.</summary>
    public void Leave(Action ending, LocationSaveData? next = null) =>
        UnsavedWork.AskBefore(ending, isLost: !SaveBeforeLeaving?.Invoke(next));

    public void SetActiveScene(SceneEntity? sceneEntity) => ActiveScene = sceneEntity;

    private void Load(SceneEntity? scene, string wanted, Action? callback, LocationSaveData? save, bool skipsAd)
    {
        if (!IsInitialized)
            Log.Info($"{LogPrefix}You trying to load scene but service is not initialized.");
        else if (scene is null)
            Log.Error($"{LogPrefix}There is no scene with {wanted}.");
        else
            Leave(() => Change(scene, callback, save, skipsAd).Unawaited(), next: save);
    }

    private async Task Change(SceneEntity scene, Action? callback, LocationSaveData? save, bool skipsAd)
    {
        (LocationSaveData, SkipLoaderAd) = (save, skipsAd);
        SceneChangingStarted?.Invoke();
        UnsavedWork.Settle();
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
