using CodeBase.Infrastructure.Services;
using Game.Older;

/// <summary>The older descriptors that ship with the game.</summary>
[Shared]
public interface IStaticDataService : IService
{
    ResourceEntity? GetEntityData(string id);

    LocationEntity? GetLocationData(string id);

    List<ResourceEntity> GetAllEntitiesData();

    /// <summary>In the order of their assets' names.</summary>
    List<LocationEntity> GetAllLocationsData();

    List<LocationEntity> GetAllLocationsDataByType(LocationType locationType);

    LocationEntity? GetMainMenuLocation();

    /// <summary>The next one of the same category. The last leads to itself; a category without missions gives none.</summary>
    MissionLocationEntity? GetNextMission(MissionLocationEntity missionLocationEntity);

    List<Reward> GetAllRewardsData();

    IReadOnlyList<CurrencyEntity> GetAllCurrencyEntities();

    List<VotingBanner> GetAllVotingBanners();

    List<GameplayTask> GetAllGameplayTasks();

    List<CharacterSkin> GetAllCharacterSkins();

    List<PhysicalConnectionParameters> GetAllPhysicalConnectionParameters();
}
