/*
 * Registers the application's services in the container. Those in the fields exist already and are
 * bound as they are, while the input service, the controllers' data and the two temporary services
 * are created or loaded during InstallBindings. Binding only makes them available to others: the
 * initialisation is left to the start-up graph and its InitializeService actions.
 */
namespace CodeBase.Infrastructure.Installers;

using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.Player;
using Tarnwick.Engine.Injection;

/// <summary>Binds the services that live as long as the application.</summary>
public sealed class GlobalServicesInstaller : Installer
{
    /// <summary>
    /// The null! only quiets the compiler. Each of these fields must be assigned before
    /// InstallBindings, which binds whatever it finds in them.
    /// </summary>
    [Authored] internal GameStateMachineService _gameStateMachineService = null!;
    [Authored] internal TimeService _timeService = null!;
    [Authored] internal AssetProviderService _assetProviderService = null!;
    [Authored] internal StaticDataService _staticDataService = null!;
    [Authored] internal GameScenesService _gameScenesService = null!;
    [Authored] internal AnalyticsService _analyticsService = null!;
    [Authored] internal PersistentDataService _persistentDataService = null!;
    [Authored] internal GameSettingsService _gameSettingService = null!;
    [Authored] internal FileManagementService _fileManagementService = null!;
    [Authored] internal AdvertisingService _advertisingService = null!;
    [Authored] internal ApplicationService _applicationService = null!;
    [Authored] internal ModIOService _modIOService = null!;

    protected override void InstallBindings()
    {
        Log.Info("[GlobalServicesInstaller] Start installing services...");
        Container.BindInstance(_gameStateMachineService);
        Container.BindInstance(_applicationService);
        Container.BindInstance(_timeService);
        Container.BindInstance(_assetProviderService).Eagerly();
        Container.BindInstance(_staticDataService);
        Container.BindInstance(_fileManagementService);
        Container.BindInstance(_persistentDataService);
        // Only the service is bound; the InputData goes to its constructor and gets no binding of
        // its own here.
        Container.BindInstance(new InputService(new InputData())).Eagerly();
        // An asset must exist at ControllersData.Path, since the ! checks nothing at run time.
        Container.BindInstance(Assets.ByPath.Load<ControllersData>(ControllersData.Path)!).Eagerly();
        Container.BindInstance(_gameScenesService);
        Container.BindInstance(_analyticsService);
        Container.BindInstance(_advertisingService);
        Container.BindInstance(_gameSettingService);
        Container.BindInstance(_modIOService);
        BindTemporaryServices();
        Log.Info("[GlobalServicesInstaller] Services installed!");
    }

    private void BindTemporaryServices()
    {
        // The global:: prefix selects a different class from the one of the same name in
        // _assetProviderService. This one is bound under the interface, the other under its own
        // type.
        Container.BindInstance<IAssetProvider>(new global::AssetProviderService()).Eagerly();
        Container.BindInstance<IGameplayTasksService>(new FakeGameplayTasksService()).Eagerly();
    }
}
