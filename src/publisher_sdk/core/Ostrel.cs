/*
 * Holds the SDK's shared state in static fields, created on first use and cleared by Reset.
 * Reading ServiceLocator builds the locator with its basic bindings and installers; reading
 * Instance builds the object that carries the components and binds them there. Both need the
 * settings asset to be registered. The start-up in the other half of the class works on this state
 * and moves the progress and IsInitialized forward.
 */
namespace OstrelSDK.Module.Core;

using OstrelSDK.Module.Core.Data;

/// <summary>The SDK's one entry: its locator, settings and logger, and the start-up that runs once per launch.</summary>
public sealed partial class Ostrel
{
    public const string SDK_VERSION = "2.12.0";

    private static Ostrel? _instance;
    private static Configuration? _configuration;
    private static ServiceLocator? _serviceLocator;
    private static ILogger? _logger;
    private static IWebPresenter? _webPresenter;
    private static float _initializationProgress;

    private readonly IInitObserver _initObserver = new InitObserver();
    private readonly float _initStartTime;

    static Ostrel() => Runtime.OnReset(Reset);

    private Ostrel()
    {
        // Stored first, so that code run by the rest of the constructor and reading Instance gets
        // this object instead of building a second one.
        _instance = this;
        SceneObject = new SceneObject("Ostrel") { OutlivesScenes = true };

        ServiceLocator.Bind<IInitObserver>()?.FromInstance(_initObserver);
        _initObserver.InitStarted();
        _initStartTime = _initObserver.CurrentTime;

        BindComponents();
        AppState.Initialize();
        // Raised last, when the components can already be resolved. A listener has to subscribe
        // before Instance is first read.
        OnInstanceCreated?.Invoke();
    }

    public static event Action? OnInstanceCreated;

    public static event Action? OnInitializationStarted;

    public static event Action? OnInitialized;

    public static event Action<float>? InitializationProgress;

    /// <summary>Only those who listen by the time the installers have run are told.</summary>
    public static event Action<ModuleType>? ModuleInitialized;

    public static Ostrel Instance => _instance ?? new Ostrel();

    /// <summary>
    /// Can be used before Instance is, which lets a module add its installer ahead of the start-up,
    /// as AttModuleConfiguration does.
    /// </summary>
    public static IServiceLocator ServiceLocator => _serviceLocator ?? CreateServiceLocator();

    public static Settings Settings =>
        Settings.Instance ?? throw new InvalidOperationException($"The asset \"{OstrelConstants.SettingsAssetName}\" is not registered.");

    /// <summary>
    /// The log level is read from the settings once, when the logger is made.
    /// </summary>
    public static ILogger Logger => _logger ??= new Logger(Settings.LoggingSettings.CurrentLogLevel);

    /// <summary>
    /// A null result is not kept, so a read before a presenter is bound does not stop a later read
    /// from finding it.
    /// </summary>
    public static IWebPresenter? WebPresenter => _webPresenter ??= ServiceLocator.Resolve<IWebPresenter>();

    public static Configuration Configuration => _configuration ??= new Configuration();

    public static bool IsInitialized { get; private set; }

    public static float CurrentInitializationProgress
    {
        get => _initializationProgress;
        private set
        {
            // Stored before the event, so a listener that reads the property sees the new value.
            _initializationProgress = value;
            InitializationProgress?.Invoke(value);
        }
    }

    /// <summary>Carries the SDK's components and outlives every scene.</summary>
    public SceneObject SceneObject { get; }

    public IModulesInitializer? ModulesInitializer => ServiceLocator.ModulesInitializer();

    private static ServiceLocator CreateServiceLocator()
    {
        // Read before the field is assigned: if the asset is missing this throws, and no
        // half-filled locator is left behind.
        Settings settings = Settings;
        // The field is set before the bindings are made, so code that reads ServiceLocator
        // meanwhile finds this locator and does not build another.
        ServiceLocator locator = _serviceLocator = new ServiceLocator();
        locator.Bind<AppUtility>()?.AsSingleton<AppUtility>();
        locator.AddInstaller(new LoggerInstaller(settings.LoggingSettings, Logger));
        locator.AddInstaller(new SettingsInstaller(settings));
        locator.AddInstaller(new ModulesInitializerInstaller());
        locator.Bind<ILocalizationManager>()?.AsSingleton<LocalizationManager>();
        return locator;
    }

    private static void Reset()
    {
        _instance = null;
        _configuration = null;
        _serviceLocator = null;
        _logger = null;
        _webPresenter = null;
        // Written to the field and not through the property, so the listeners are not told of a
        // progress of 0.
        _initializationProgress = 0f;
        IsInitialized = false;
        OnInstanceCreated = OnInitializationStarted = OnInitialized = null;
        InitializationProgress = null;
        ModuleInitialized = null;
    }

    /// <summary>
    /// Runs inside the constructor, so the runner that Initialize requires and the app events are
    /// bound as soon as an instance exists.
    /// </summary>
    private void BindComponents()
    {
        MainThreadDispatcher dispatcher = SceneObject.Add(new MainThreadDispatcher());
        AppEventsDispatcher appEvents = SceneObject.Add(new AppEventsDispatcher());
        CoroutineRunner runner = SceneObject.Add(new CoroutineRunner());
        ScreenOrientationService orientation = SceneObject.Add(new ScreenOrientationService());

        ServiceLocator.Bind<Ostrel>()?.FromInstance(this);
        ServiceLocator.Bind<MainThreadDispatcher>()?.FromInstance(dispatcher);
        ServiceLocator.Bind<ScreenUtility>()?.AsSingleton<ScreenUtility>();
        ServiceLocator.Bind<IAppEventsDispatcher>()?.FromInstance(appEvents);
        ServiceLocator.Bind<ICoroutineRunner>()?.FromInstance(runner);
        ServiceLocator.Bind<IScreenOrientationService>()?.FromInstance(orientation);
    }
}
