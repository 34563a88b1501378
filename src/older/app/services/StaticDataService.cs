/*
 * Holds the game's descriptors in memory and answers lookups on them. Initialize fills the
 * collections from the asset folders, and until it has run the getters find nothing. Entities,
 * locations and rewards are keyed by id, while the other kinds stay plain lists. The location
 * queries build on one another: GetNextMission filters the list by type, which in turn filters the
 * sorted list of all locations.
 */
namespace Game.Older;

using CodeBase.Infrastructure.Services;

/// <summary>Loads the older descriptors from their folders. Two that share an id stop the initialisation.</summary>
public sealed class StaticDataService : ServiceComponent, IStaticDataService
{
    private OrderedDictionary<string, ResourceEntity> _entities = [];
    private OrderedDictionary<string, LocationEntity> _locations = [];
    private OrderedDictionary<int, Reward> _rewards = [];
    private List<CurrencyEntity> _currencyEntities = [];
    private List<VotingBanner> _votingBanners = [];
    private List<GameplayTask> _gameplayTasks = [];
    private List<CharacterSkin> _characterSkins = [];
    private List<PhysicalConnectionParameters> _physicalConnectionParameters = [];

    public override void Initialize()
    {
        _entities = LoadById("StaticData/Entities", (ResourceEntity entity) => entity.ID);
        _locations = LoadById("StaticData/Locations", (LocationEntity location) => location.ID);
        _rewards = LoadById("StaticData/Rewards", (Reward reward) => reward.ID);
        _currencyEntities = Assets.ByPath.LoadAll<CurrencyEntity>("StaticData/Currency");
        _votingBanners = Assets.ByPath.LoadAll<VotingBanner>("StaticData/VotingBanners");
        _gameplayTasks = Assets.ByPath.LoadAll<GameplayTask>("StaticData/GameplayTasks");
        _characterSkins = Assets.ByPath.LoadAll<CharacterSkin>("StaticData/Skins");
        _physicalConnectionParameters = Assets.ByPath.LoadAll<PhysicalConnectionParameters>(PhysicalConnectionParameters.Folder);
        // Comes last, so a folder that fails to load, or a repeated id, leaves the service
        // unreported and the collections after that point empty.
        ReportInitialized();
    }

    public ResourceEntity? GetEntityData(string id) => _entities.GetValueOrDefault(id);

    public LocationEntity? GetLocationData(string id) => _locations.GetValueOrDefault(id);

    public List<ResourceEntity> GetAllEntitiesData() => [.. _entities.Values];

    /// <summary>
    /// Sorts into a new list on each call, which the caller may change freely. The asset name also
    /// decides the order of missions, so renaming an asset can move its mission within the series.
    /// </summary>
    public List<LocationEntity> GetAllLocationsData() =>
        [.. _locations.Values.OrderBy(location => location.AssetName, StringComparer.InvariantCulture)];

    public List<LocationEntity> GetAllLocationsDataByType(LocationType locationType) =>
        GetAllLocationsData().FindAll(location => location.LocationType == locationType);

    /// <summary>
    /// Takes the first match in load order, not in name order, and gives null when no location has
    /// this type.
    /// </summary>
    public LocationEntity? GetMainMenuLocation() =>
        _locations.Values.FirstOrDefault(location => location.LocationType == LocationType.MainMenu);

    public MissionLocationEntity? GetNextMission(MissionLocationEntity missionLocationEntity)
    {
        var series = GetAllLocationsDataByType(LocationType.Mission)
            .OfType<MissionLocationEntity>()
            .Where(mission => mission.MissionCategory == missionLocationEntity.MissionCategory)
            .ToList();
        // With three missions, index 0 leads to 1, while index 2 asks for 3, finds nothing and
        // falls back to the last. A mission that is not in the series has index -1 and so leads to
        // the first. An empty series gives null.
        return series.ElementAtOrDefault(series.IndexOf(missionLocationEntity) + 1) ?? series.LastOrDefault();
    }

    public List<Reward> GetAllRewardsData() => [.. _rewards.Values];

    public IReadOnlyList<CurrencyEntity> GetAllCurrencyEntities() => _currencyEntities;

    /// <summary>
    /// Hands out the list held here, not a copy, so a caller that changes it changes it for later
    /// callers too.
    /// </summary>
    public List<VotingBanner> GetAllVotingBanners() => _votingBanners;

    public List<GameplayTask> GetAllGameplayTasks() => _gameplayTasks;

    public List<CharacterSkin> GetAllCharacterSkins() => _characterSkins;

    public List<PhysicalConnectionParameters> GetAllPhysicalConnectionParameters() => _physicalConnectionParameters;

    /// <summary>
    /// The dictionary's constructor throws on a repeated key, which is how a shared id surfaces.
    /// </summary>
    private static OrderedDictionary<TId, T> LoadById<TId, T>(string folder, Func<T, TId> idOf) where TId : notnull where T : class =>
        new(Assets.ByPath.LoadAll<T>(folder).Select(descriptor => KeyValuePair.Create(idOf(descriptor), descriptor)));
}
