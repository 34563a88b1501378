namespace Tarnwick.Engine;

using Tarnwick.Engine.Injection;

/// <summary>Replaces one scene with the next, and owns the containers of the application and of the scene.</summary>
public static class SceneDirector
{
    private static Container? _sceneContainer;

    /// <summary>
    /// The old scene is gone and the new one not yet awake: the moment to put world settings back.
    /// Subscriptions survive restarts of the engine, so subscribe from a static constructor.
    /// </summary>
    public static event Action? Unloaded;

    /// <summary>The new scene's created and enabled hooks have run, its start hooks not yet.</summary>
    public static event Action<SceneAsset>? Loaded;

    public static SceneAsset? Current { get; private set; }

    public static Container ApplicationContainer { get; private set; } = new();

    /// <summary>The current scene's container; the application's while there is no scene.</summary>
    public static Container SceneContainer => _sceneContainer ?? ApplicationContainer;

    /// <summary>Builds objects that outlive every scene, and lets the installers among them fill the application's container.</summary>
    public static void StartApplication(Action build)
    {
        List<SceneObject> roots = Scene.BuildDormant(build);
        roots.ForEach(root => root.OutlivesScenes = true);
        InstallAndWake(roots, ApplicationContainer);
    }

    /// <summary>Loads the scene at an address on a later frame. When that scene cannot be built, the current one stays.</summary>
    public static async Task LoadAsync(string address)
    {
        await Wait.NextFrame;
        Load(Assets.ByAddress.Load<SceneAsset>(address) ?? throw new KeyNotFoundException($"There is no scene at \"{address}\"."));
    }

    public static void Load(SceneAsset scene)
    {
        List<SceneObject> roots = Scene.BuildDormant(scene.Build);
        Unload();
        Current = scene;
        _sceneContainer = new Container(ApplicationContainer);
        InstallAndWake(roots, _sceneContainer);
        Loaded?.Invoke(scene);
    }

    internal static void Shutdown()
    {
        Unload();
        Scene.Clear(lastingObjectsToo: true);
        ApplicationContainer.Dispose();
        ApplicationContainer = new Container();
        Loaded = null;
    }

    private static void Unload()
    {
        Scene.Clear(lastingObjectsToo: false);
        _sceneContainer?.Dispose();
        (_sceneContainer, Current) = (null, null);
        (Clock.Scale, Clock.Step) = (1f, Clock.DefaultStep);
        Physics.PhysicsWorld.SleepSpeed = Physics.PhysicsWorld.DefaultSleepSpeed;
        Unloaded?.Invoke();
    }

    private static void InstallAndWake(List<SceneObject> roots, Container container)
    {
        // Listed for searches, so that installers can find what they bind, yet dormant until all is injected.
        foreach (SceneObject root in roots)
            Scene.ListRoot(root);

        foreach (Installer installer in roots.Where(root => root.IsActive).SelectMany(root => root.GetAllInChildren<Installer>()).ToList())
            installer.Install(container);

        container.CreateEagerBindings();
        foreach (SceneObject root in roots)
            container.InjectTree(root);

        SceneObject.WakeTogether(roots);
    }
}
