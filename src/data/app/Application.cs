/*
 * Builds the one object that carries the global services, gathers them in a
 * GlobalServicesInstaller, and adds a graph that starts them in turn. GameContent.Start hands
 * Build to SceneDirector.StartApplication before it loads the boot scene. Another game may add
 * services of its own once the current ones exist, and its steps run after theirs.
 */
namespace Tarnwick.Data.App;

using CodeBase.Infrastructure.Installers;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Services.Advertising;
using CodeBase.Infrastructure.States;
using Tarnwick.Data.Publisher;
using Tarnwick.Toolkit.Graphs;

/// <summary>The object that carries the global services, and the order in which they start.</summary>
internal static class Application
{
    public static void Build(GameOptions options)
    {
        var root = new SceneObject("Application");
        root.AddChild("Interface sounds").Add<Menus.ClickSounds>();
        if (options.OtherGame is null)
            root.Add<Rehearsal>();

        // The initialiser is evaluated before the outer Add, so the services are already on the
        // root and the fields are set when the installer joins them.
        GlobalServicesInstaller services = root.Add(new GlobalServicesInstaller
        {
            _gameStateMachineService = root.Add<GameStateMachineService>(),
            _applicationService = root.Add(new ApplicationService { Test = options.IsTest }),
            _timeService = root.Add<TimeService>(),
            _assetProviderService = root.Add<AssetProviderService>(),
            _staticDataService = root.Add<StaticDataService>(),
            _fileManagementService = root.Add<FileManagementService>(),
            _persistentDataService = root.Add<PersistentDataService>(),
            _gameScenesService = root.Add<GameScenesService>(),
            _analyticsService = root.Add<AnalyticsService>(),
            _advertisingService = root.Add(new AdvertisingService
            {
                _rewarded = root.Add<Rewarded>(),
                _interstitial = root.Add<Interstitial>(),
                _banner = root.Add(new Banner { _adUnitId = PublisherSettings.BannerUnit }),
            }),
            _gameSettingService = root.Add<GameSettingsService>(),
            _modIOService = root.Add<ModIOService>(),
        });

        // This has to follow the installer, which is passed along so that the other game can reach
        // the current services. Without another game the list is empty.
        GraphNode[] laterSteps = options.OtherGame?.AddServices(root, services) ?? [];

        // The settings come before time, which takes the physics step from them. The last one reports that all are ready.
        services._gameStateMachineService.GameStateMachine = root.Add(new GraphOwner
        {
            Graph = StartUpGraph(
                laterSteps,
                services._applicationService,
                services._gameSettingService,
                services._timeService,
                services._assetProviderService,
                services._staticDataService,
                services._fileManagementService,
                services._persistentDataService,
                services._gameScenesService,
                services._analyticsService,
                services._advertisingService,
                services._modIOService,
                services._gameStateMachineService),
        });
    }

    /// <summary>
    /// The order of the arguments is the order of starting: each service becomes one
    /// InitializeService step, and the later steps are appended behind them.
    /// </summary>
    private static Graph StartUpGraph(GraphNode[] laterSteps, params IService[] services) =>
        new(_ => Nodes.InOrder([.. services.Select(service => new InitializeService { Agent = service }), .. laterSteps]))
        {
            Repeats = false,
        };
}
