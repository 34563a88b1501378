/// <summary>Puts the player's progress back to where it starts.</summary>
public sealed class GamePersistanceDataManager : Component
{
    private IStaticDataService _staticDataService = null!;
    private IPersistanceDataService _persistanceDataService = null!;
    private IEconomicService _economicService = null!;

    public void Construct(
        IStaticDataService staticDataService, IPersistanceDataService persistanceDataService, IEconomicService economicService) =>
        (_staticDataService, _persistanceDataService, _economicService) = (staticDataService, persistanceDataService, economicService);

    public void DropAllDataAsFirstLaunch()
    {
        _economicService.AddPlayerCurrency(PlayerCurrencyType.Soft, -_economicService.GetCurrentCurrency(PlayerCurrencyType.Soft));
        IEnumerable<MissionLocationEntity> missions =
            _staticDataService.GetAllLocationsDataByType(LocationType.Mission).OfType<MissionLocationEntity>();
        foreach (IEnumerable<MissionLocationEntity> series in missions.GroupBy(mission => mission.MissionCategory))
            SetMissionStatus([.. series]);

        _persistanceDataService.ClearData();

        // The descriptors would otherwise write their old progress back at the next deed.
        _persistanceDataService.LoadPersistanceDataToStaticData();
    }

    /// <summary>The last mission of a longer series counts as still being made.</summary>
    private static void SetMissionStatus(List<MissionLocationEntity> series)
    {
        foreach (MissionLocationEntity mission in series)
        {
            mission.SetState(series.Count > 1 && mission == series[^1] ? LocationState.InDevelopment : LocationState.Unlocked);
            mission.Completed = false;
        }
    }
}
