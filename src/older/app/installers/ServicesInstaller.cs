/*
 * Fills the container with the older services, most of them authored objects bound as they are,
 * the rest created here or by the container. Bindings that the current generation may have made
 * for the same types are removed first, and an existing InputService is kept. Two hooks come last:
 * one supplies the file service with sandbox location IDs, the other loads saved progress once the
 * static data is initialized.
 */
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.Player;
using Tarnwick.Engine.Injection;
using Older = Game.Older;

/// <summary>Binds the older generation's services that live as long as the application.</summary>
public sealed class ServicesInstaller : Installer
{
    /// <summary>
    /// The three switches are read once, while the bindings are made, so changing one later does
    /// not swap the service already bound.
    /// </summary>
    public bool DisableAnalytics;
    public bool DisableVoting;
    public bool DisableWorkshop;

    [Authored] internal GameStateMachineService _gameStateMachineService = null!;
    [Authored] internal ApplicationService _applicationService = null!;
    [Authored] internal Older.AnalyticsService _analyticsService = null!;
    [Authored] internal LocationsService _locationsService = null!;
    [Authored] internal ScreenshotTaker _screenshotTaker = null!;
    [Authored] internal FileManagementService _fileManagement = null!;
    [Authored] internal VotingService _votingService = null!;
    [Authored] internal WorkshopService _workshopService = null!;
    [Authored] internal AssetProviderService _assetProviderService = null!;
    [Authored] internal Older.StaticDataService _staticDataService = null!;

    protected override void InstallBindings()
    {
        // Where the current services are installed too, these take the place of theirs.
        Container.Unbind<ApplicationService>();
        // These types are bound again below; the removal has to come before that.
        Container.Unbind<IAssetProvider>();
        Container.Unbind<IGameplayTasksService>();
        Container.Unbind<ControllersData>();

        Container.BindInstance<IGameStateMachineService>(_gameStateMachineService).Eagerly();
        Container.BindInstance(_applicationService).Eagerly();
        // Input is the exception to the replacing: an InputService already bound stays, so both
        // generations read the same one.
        if (!Container.Has<InputService>())
            Container.BindInstance(new InputService(new InputData())).Eagerly();
        // Resolves the class binding, so the interface leads to that same object and not to a
        // second InputService.
        Container.Bind<IInputService>(Container.Resolve<InputService>);
        Container.BindInstance(new TimeService()).Eagerly();
        Container.BindInstance<IAssetProvider>(_assetProviderService).Eagerly();
        Container.BindInstance<IStaticDataService>(_staticDataService);
        Container.BindInstance<IAnalyticsService>(DisableAnalytics ? new DummyAnalyticsService() : _analyticsService).Eagerly();
        // Advertising has no switch: the dummy is bound in every case.
        Container.Bind<IAdvertisingService, DummyAdvertisingService>();
        Container.BindInstance<IFileManagementService>(_fileManagement).Eagerly();
        Container.Bind<IPersistanceDataService, PersistanceDataService>().Eagerly();
        Container.BindInstance<IVotingService>(DisableVoting ? new DummyVotingService() : _votingService).Eagerly();
        Container.Bind<IGameplayTasksService, GameplayTasksService>().Eagerly();
        Container.BindInstance(_locationsService).Eagerly();
        Container.BindInstance<IScreenshotTaker>(_screenshotTaker).Eagerly();
        Container.BindInstance<IWorkshopService>(DisableWorkshop ? new DummyWorkshopService() : _workshopService).Eagerly();
        Container.BindInstance(Assets.ByPath.Load<ControllersData>(ControllersData.OlderPath)!).Eagerly();
        // This purse keeps nothing, so coins granted through it leave the balance at 0 and raise
        // no CurrencyChanged.
        Container.Bind<IEconomicService, EconomicService>();
        Container.Bind<ITestingService, TestingService>();

        // The query runs when the file service calls it, not here, so it sees the locations known
        // at that time.
        _fileManagement.OlderSandboxIDs = () =>
            _staticDataService.GetAllLocationsDataByType(LocationType.Sandbox).Select(location => location.ID);

        // A launch may skip the menu, and the first deed counted would then overwrite the stored progress.
        _staticDataService.Initialized += () => Container.Resolve<IPersistanceDataService>().LoadPersistanceDataToStaticData();
    }
}
