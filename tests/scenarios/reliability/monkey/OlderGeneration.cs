/*
 * Answers the monkey's questions about the older game, and acts on it, by looking up live scene
 * objects and services on each call. Nothing is cached, so an answer holds only until the scene
 * changes. Player and Location are null when the scene has no player or is not the one last
 * entered, and most of the other answers build on them. Drop and FatesOf change the world: one
 * spawns a random entity, the other offers the ways to end one.
 */
namespace Tarnwick.Scenarios.Reliability;

using CodeBase.Infrastructure.Services;
using Game.InteractiveSystem;
using Game.Older;
using Tarnwick.Data.Older;
using Tarnwick.Engine.Input;

internal sealed class OlderGeneration(PlayedGame game) : Generation
{
    public override bool IsInMainMenu => (Location is { LocationType: LocationType.MainMenu } || IsInCurrentMenu) && !IsLoading;

    /// <summary>
    /// A scene without an installer or loading window counts as loaded, since only one that is
    /// present can say otherwise.
    /// </summary>
    public override bool IsLoading =>
        Scene.Find<PlayerInstaller>() is { IsReady: false } || Scene.Find<UILoadingWindow>() is { IsOpen: true };

    public override bool IsInSandbox => Player is not null && Location is not MissionLocationEntity && !IsLoading;

    public override bool IsFlying => Scene.Find<UISandboxWindow>() is { IsOpen: true };

    /// <summary>
    /// IfAlive turns a destroyed host into null, so callers need only one test.
    /// </summary>
    public override Component? Bound => (Player?.BindedInteractable as Component).IfAlive();

    public override Component? OwnBody => Player?.OwnBody as Component;

    /// <summary>
    /// A visit needs both the loader and a location that matches the scene. The loader is its
    /// keeper, so the visit ends with it.
    /// </summary>
    public override Visit? Visit => Scene.Find<Game.Older.LocationLoader>() is { } loader && Location is { } location
        ? new Visit(loader, game.Service<FileManagementService>(), location.ID, IsMapEditor: false)
        : null;

    /// <summary>
    /// True only once restoring is over and the save that was loaded belongs to this very location.
    /// </summary>
    public override bool HasRestoredASave => Visit is { Keeper: Game.Older.LocationLoader { IsRestoring: false } } visit
        && game.Service<LocationsService>().LoadFromSave?.LocationResourceID == visit.LocationID;

    public override IEnumerable<Component> LivingPeople =>
        Scene.FindAll<InteractableObject>().Where(entity => entity.GetInteractive<ICharacter>() is { IsHealthEnded: false });

    private static IPlayer? Player => Scene.Find<PlayerInstaller>() is null ? null : Scene.Find<IPlayer>();

    private static bool IsInCurrentMenu => Scene.Find<CodeBase.UI.Windows.UIMainMenuWindow>() is not null;

    /// <summary>
    /// The service may still name a location after its scene has gone, so it counts only while its
    /// asset is the running scene.
    /// </summary>
    private LocationEntity? Location =>
        game.Service<LocationsService>().CurrentLocation is { } last && last.AssetName == SceneDirector.Current?.AssetName ? last : null;

    /// <summary>The running scene, entered afresh and from a save by turns.</summary>
    public Place VisitHere(int turn)
    {
        string name = SceneDirector.Current!.AssetName;
        // Turn 0 starts afresh, turn 1 goes on to a save, turn 2 starts afresh again.
        string[] choice = turn % 2 == 0 ? ["Start afresh"] : ["Start afresh", "Choose a save", "Load"];
        // Only a sandbox gets signs. For others they stay null, as no menu leads there.
        string[]? signs = Location is { LocationType: LocationType.Sandbox } home ? ["PLAY", "SANDBOX", home.SceneName, .. choice] : null;
        return new Place(name, () => SceneDirector.Current?.AssetName == name, signs);
    }

    /// <summary>The workshop leads into the current game, and nothing leads back.</summary>
    public override void GetReadyInTheMenu()
    {
        if (!IsInCurrentMenu)
            return;

        game.Service<LocationsService>().LoadMainMenu(tryShowAds: false);
        game.WaitForScene("older-menu");
    }

    public override bool HasSomethingToDo(bool seesAControl) => seesAControl || Bound is not null || !IsInSandbox;

    /// <summary>
    /// A character is measured at its first muscle, which moves with the ragdoll. Anything else is
    /// taken as one metre above its place.
    /// </summary>
    public override Vector3 MiddleOf(Component entity) =>
        Capability<ICharacter>(entity)?.RagdollCharacterController.Puppet.Muscles[0].Body.Position
        ?? ((IInteractable)entity).Place.Position + Vector3.Up;

    /// <summary>
    /// A missing capability counts as fine: an entity that is no character and has no health is on
    /// its feet.
    /// </summary>
    public override bool IsOnItsFeet(Component entity) =>
        Capability<ICharacter>(entity) is not { IsBalanced: false } && Capability<IHealth>(entity) is not { IsHealthEnded: true };

    public override string Drop(Vector3 spot, Random random)
    {
        ResourceEntity entry = random.GetItems([.. game.Service<IStaticDataService>().GetAllEntitiesData()], 1)[0];
        // The type is asked as well as the flag, so a car or helicopter without the flag is still
        // spawned as a vehicle.
        bool isVehicle = entry is { Vehicle: true } or { EntityType: EntityType.Car or EntityType.Helicopter };
        IInteractable dropped = entry switch
        {
            CharacterEntity character => game.SpawnCharacter(character, spot).Interactable,
            _ when isVehicle => game.SpawnVehicle(entry, spot),
            _ => game.SpawnProp(entry, spot),
        };
        // The mind controller is tested first, so a vehicle that has one gets P and not F.
        if (dropped.HasInteractive<IMindController>())
            WalkInto(game, dropped.Place, Key.P);
        else if (isVehicle)
            WalkInto(game, dropped.Place, Key.F);

        return entry.ResourceName;
    }

    public override IEnumerable<(string Name, Action Befall)> FatesOf(Component entity)
    {
        // Deletion is on offer for every entity, so the list is never empty and a random pick from
        // it cannot fail.
        yield return ("delete", ((IInteractable)entity).Destroy);
        if (Capability<Game.ExplodeableSystem.IExplodeable>(entity) is { } explosive)
            yield return ("explode", explosive.Explode);
        if (Capability<IHealth>(entity) is { } health)
            yield return ("kill", health.EndHealth);
    }

    public override void LetTimeRun() => game.Service<global::TimeService>().SetNormalTimeValue();

    public override void ClearAll()
    {
        game.Press(Key.F8);
        game.Click("Clear it");
    }

    private static T? Capability<T>(Component entity) where T : class => ((IInteractable)entity).GetInteractive<T>();
}
