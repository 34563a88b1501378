/*
 * Runs the start-up routine that takes the SDK from a bare instance to IsInitialized. It makes
 * sure of a web presenter and a data saver, runs the installers, then waits for the modules while
 * their progress is passed on. Initialize runs it on the SDK's own coroutine runner;
 * InitializeEnumerator leaves the running to the caller.
 */
namespace OstrelSDK.Module.Core;

/// <summary>The start-up: installers first, then the modules one after another.</summary>
public sealed partial class Ostrel
{
    /// <summary>The share of the progress that is reported once the installers have run.</summary>
    public const float InitializationProgressBeforeModulesInit = 0.1f;

    private bool _isInitializationInvoked;

    public static void Initialize()
    {
        if (WarnIfInitialized())
            return;

        // Instance has to be read before the runner is required, since creating the instance is
        // what binds the runner.
        IEnumerator<Wait> startUp = Instance.StartUp();
        ServiceLocator.Require<ICoroutineRunner>().Run(startUp);
    }

    /// <summary>The start-up as a routine, for a caller that wants to wait for it.</summary>
    public static IEnumerator<Wait> InitializeEnumerator()
    {
        if (!WarnIfInitialized())
            yield return Wait.For(Instance.StartUp());
    }

    /// <summary>
    /// An exception from an action run at once reaches the caller; one from an action that waited
    /// is logged by RaiseOnce.
    /// </summary>
    public static void InvokeAfterInitialize(Action action)
    {
        if (IsInitialized)
            action();
        else
            OnInitialized += action;
    }

    private static bool WarnIfInitialized()
    {
        if (IsInitialized)
            Logger.LogWarning("Ostrel already initialized");

        return IsInitialized;
    }

    private static void RaiseOnce(ref Action? listeners)
    {
        // Listeners run one by one under Attempt, so one that throws does not keep the rest from
        // being told. An event without listeners gives an empty loop.
        foreach (Action listener in Delegate.EnumerateInvocationList(listeners))
            Attempt.Run(listener, "A start-up listener");

        listeners = null;
    }

    private static void EnsureDataSaver()
    {
        if (ServiceLocator.Resolve<IDataSaver>() is null)
            ServiceLocator.Bind<IDataSaver>()?.AsSingleton<PreferencesDataSaver>();

        if (ServiceLocator.Resolve<IDataServiceMigration>() is not null)
            return;

        // The migrator needs a saver, which is why the default one is bound first.
        var migrator = new DefaultDataServiceMigrator();
        migrator.SetPreviousDataSaver(ServiceLocator.Require<IDataSaver>());
        ServiceLocator.Bind<IDataServiceMigration>()?.FromInstance(migrator);
    }

    /// <summary>
    /// Maps the modules' 0 to 1 onto the remaining 0.1 to 1: a progress of 0.5 is reported as 0.55.
    /// </summary>
    private static void ReportModuleProgress(float progress) =>
        CurrentInitializationProgress = InitializationProgressBeforeModulesInit + progress * (1f - InitializationProgressBeforeModulesInit);

    private IEnumerator<Wait> StartUp()
    {
        // A second caller gets a warning and one frame's wait; it is not held until the first
        // start-up ends.
        if (_isInitializationInvoked)
        {
            Logger.LogWarning("Ostrel initialization has already begun");
            yield return Wait.NextFrame;
            yield break;
        }

        if (ServiceLocator.Resolve<IWebPresenter>() is null)
            ServiceLocator.Bind<IWebPresenter>()?.FromInstance(SceneObject.Add(new NativeWebPresenter()));

        _isInitializationInvoked = true;
        RaiseOnce(ref OnInitializationStarted);
        EnsureDataSaver();
        // The locator exists by now, because the constructor has bound its components through it.
        // The installers must run before the modules initializer is required, as its installer is
        // among them.
        _serviceLocator!.ProcessInstallers();
        _initObserver.SetModuleInitTime(ModuleType.Core, _initStartTime);
        CurrentInitializationProgress = InitializationProgressBeforeModulesInit;

        IModulesInitializer modules = ServiceLocator.Require<IModulesInitializer>();
        modules.OnModuleInitialized += ModuleInitialized;
        modules.ModuleInitializationProgress += ReportModuleProgress;
        yield return Wait.For(modules.InitializeAllModules());
        yield return Wait.EndOfFrame;

        CurrentInitializationProgress = 1f;
        // A failure in the time report is logged and does not keep the SDK from becoming
        // initialized.
        Attempt.Run(() => _initObserver.InitCompleted(), "Reporting the start-up times");
        // Set before the listeners are told, so InvokeAfterInitialize called from one of them runs
        // its action at once.
        IsInitialized = true;
        RaiseOnce(ref OnInitialized);
    }
}
