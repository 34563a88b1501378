/*
 * Adds the older services to the application's root object and describes their start-up as graph
 * nodes. Add does not start anything itself: the caller gets the steps and has to run them in the
 * order given.
 */
namespace Tarnwick.Data.Older;

using CodeBase.Infrastructure.Installers;
using CodeBase.Infrastructure.States;
using Tarnwick.Data.App;
using Tarnwick.Toolkit.Graphs;
using Services = CodeBase.Infrastructure.Services;

/// <summary>The older generation's global services, which join the current ones on the application's object.</summary>
internal static class OlderApplication
{
    /// <summary>Gives the steps that start them and then enter the scene.</summary>
    public static GraphNode[] Add(SceneObject root, GlobalServicesInstaller current, string scene)
    {
        // The state machine, application and file services are taken from the current installer,
        // so both generations work on the same instances. They must be set there before this call,
        // because the references are read now.
        ServicesInstaller older = root.Add(new ServicesInstaller
        {
            _gameStateMachineService = current._gameStateMachineService,
            _applicationService = current._applicationService,
            _fileManagement = current._fileManagementService,
            _analyticsService = root.Add<Game.Older.AnalyticsService>(),
            _locationsService = root.Add<LocationsService>(),
            _screenshotTaker = root.Add<ScreenshotTaker>(),
            _votingService = root.Add<VotingService>(),
            _workshopService = root.Add<WorkshopService>(),
            _assetProviderService = root.Add<AssetProviderService>(),
            _staticDataService = root.Add<Game.Older.StaticDataService>(),
        });

        // The order here is the order of initialisation, with assets and static data ahead of the
        // rest.
        Services.IService[] services =
        [
            older._assetProviderService, older._staticDataService, older._analyticsService, older._votingService,
            older._workshopService, older._locationsService, root.Add<ReviewService>(),
        ];
        // The start event and the scene come last because they go through the analytics and
        // locations services, initialised by the steps before them.
        return
        [
            .. services.Select(service => new InitializeService { Agent = service }),
            new SendGameStartEvent { Agent = older._analyticsService },
            new SideScenes.Enter(scene) { Agent = older._locationsService },
        ];
    }
}
