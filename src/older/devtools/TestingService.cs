/// <summary>Throws the tester's switches in the older services.</summary>
public sealed class TestingService(
    IStaticDataService staticDataService,
    IPersistanceDataService persistanceDataService,
    IEconomicService economicService,
    IAdvertisingService advertisingService,
    IGameplayTasksService gameplayTasksService,
    LocationsService locationsService,
    IWorkshopService workshopService) : ITestingService
{
    private const int Fortune = 100_000;

    public event Action? Initialized;

    public bool IsInitialized { get; private set; }

    /// <summary>
    /// The flag is set before the event, so a handler that reads IsInitialized finds it true. A
    /// second call raises the event again.
    /// </summary>
    public void Initialize()
    {
        IsInitialized = true;
        Initialized?.Invoke();
    }

    public void DropAllData()
    {
        ResetInterCD();
        ResetAdsCD();
        ResetTasks();
        // The balance is read after this grant, so ResetMoney takes the grant away too. In the
        // opposite order the player would keep Fortune.
        Get100000Money();
        ResetMoney();
        ClearLocationSaves();
        persistanceDataService.ClearData();
    }

    public void ResetInterCD() => advertisingService.DropInterCooldown();

    public void ResetAdsCD() => advertisingService.DropDisableAdsCooldown();

    /// <summary>
    /// Goes by the static task descriptors and restores each one by its TaskID, whatever its
    /// progress.
    /// </summary>
    public void ResetTasks() => staticDataService.GetAllGameplayTasks().ForEach(task => gameplayTasksService.RestoreTask(task.TaskID));

    public void Get100000Money() => economicService.AddPlayerCurrency(PlayerCurrencyType.Soft, Fortune);

    /// <summary>
    /// Adds the negated current balance: with 250 in hand it adds -250.
    /// </summary>
    public void ResetMoney() =>
        economicService.AddPlayerCurrency(PlayerCurrencyType.Soft, -economicService.GetCurrentCurrency(PlayerCurrencyType.Soft));

    public void ReloadLocation() => locationsService.ReloadLocation();

    public void ClearLocationSaves() => persistanceDataService.ClearLocationSaves();

    public void ResetPlayerSkin() { }

    public void SetWorkshopTestMode(bool isTest) => workshopService.TestMode = isTest;
}
