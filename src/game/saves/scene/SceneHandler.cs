/*
 * Ties saving and restoring to the life of a scene. Construct must run first: it takes the save
 * the scene was entered with as PendingSave and sets the services that the later steps use.
 * WhenEnabled subscribes to those services and records the interactables already present.
 * WhenStarted then starts a routine which, in the map editor alone, restores that save or else the
 * autosave, and from then on autosaves at intervals. WhenDisabled takes the subscriptions back and
 * drops the pending save.
 */
namespace CodeBase.Infrastructure.Services;

using CodeBase.Gameplay.Helpers;
using CodeBase.Infrastructure.Factories;
using CodeBase.Infrastructure.Installers;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;

/// <summary>Turns what the player has put into a location into a save and back, and clears it away.</summary>
public sealed partial class SceneHandler : Component
{
    public const string CraftPartTag = "CraftPart";
    public const string LoadedFromSaveTag = "LoadedFromSaveObject";

    private const string LogPrefix = "[SceneHandler] ";
    private const int FramesBeforeEditorRestore = 2;
    private const float SecondsBetweenEditorAutosaves = 30f;

    /// <summary>The layout of this scene itself comes from a save.</summary>
    [Authored] internal bool _itsCustomMap;
    [Authored] internal Transform _spawnPoint = null!;

    private FileManagementService _fileManagementService = null!;
    private GameScenesService _gameScenesService = null!;
    private EntityFactory _entityFactory = null!;
    private ApplicationService _applicationService = null!;
    private StaticDataService _staticDataService = null!;
    private AssetProviderService _assetProvider = null!;
    private UIService _uiService = null!;
    private AutosaveSlot _autosave = null!;
    /// <summary>
    /// Taken in WhenEnabled, ahead of the editor's restore two frames after the start, so that
    /// FindLocationsOwn does not count restored objects as the location's own.
    /// </summary>
    private List<InteractableObject> _initialInteractableObjects = [];

    /// <summary>
    /// The pattern also fails on a null ActiveScene, which gives false and not an exception.
    /// </summary>
    private bool IsMapEditor => _gameScenesService.ActiveScene is { SceneTag: SceneTag.MapEditor };

    public void Construct(
        FileManagementService fileManagementService,
        GameScenesService gameScenesService,
        EntityFactory entitiesFactory,
        ApplicationService applicationService,
        StaticDataService staticDataService,
        AssetProviderService assetProvider,
        UIService uiService)
    {
        _fileManagementService = fileManagementService;
        _gameScenesService = gameScenesService;
        _entityFactory = entitiesFactory;
        _applicationService = applicationService;
        _staticDataService = staticDataService;
        _assetProvider = assetProvider;
        _uiService = uiService;
        PendingSave = gameScenesService.LocationSaveData;
        // Passed as a lambda so that the slot reads Changes at the moment it asks, not once at
        // construction.
        _autosave = new AutosaveSlot(fileManagementService, staticDataService, () => gameScenesService.UnsavedWork.Changes);
    }

    /// <summary>At the spawn point, or as near to it as there is room.</summary>
    public Task<InteractableObject?> CreatePlayerCharacter() => _entityFactory.CreateEntity(
        PlayerManagerInstaller.DefaultEntityID, StandingRoom.Near(_spawnPoint.Position), _spawnPoint.Rotation, null);

    protected override void WhenEnabled()
    {
        _applicationService.ApplicationPausedChanged += ApplicationOnPausedChanged;
        _gameScenesService.SaveBeforeLeaving = MakeAutosave;
        _gameScenesService.SceneChangingStarted += StopRestoring;
        _initialInteractableObjects = Scene.FindAll<InteractableObject>();
    }

    protected override void WhenStarted() => StartRoutine(ResumeEditing());

    protected override void WhenDisabled()
    {
        _applicationService.ApplicationPausedChanged -= ApplicationOnPausedChanged;
        _gameScenesService.SceneChangingStarted -= StopRestoring;
        PendingSave = null;
        // The property holds a single delegate, which another handler may have replaced by now.
        // Delegates are equal only if target and method match, so this clears the entry of this
        // instance and leaves another's in place.
        if (_gameScenesService.SaveBeforeLeaving == MakeAutosave)
            _gameScenesService.SaveBeforeLeaving = null;
    }

    private IEnumerator<Wait> ResumeEditing()
    {
        yield return Wait.Frames(FramesBeforeEditorRestore);
        if (!IsMapEditor)
            yield break;

        (PendingSave is null ? LoadAutosave() : RestorePendingSave()).Unawaited();
        while (true)
        {
            // The restore above is not awaited, so these 30 seconds run alongside it, and the
            // first autosave of this loop comes no sooner than 30 seconds after the restore began.
            yield return Wait.Seconds(SecondsBetweenEditorAutosaves);
            if (_autosave.HasReports)
                MakeAutosave();
        }
    }

    /// <summary>What the location brings along every time it is entered: neither saved nor cleared.</summary>
    private HashSet<IInteractable> FindLocationsOwn() =>
    [
        .. _initialInteractableObjects,
        .. Scene.FindAll<GameplayEntitySpawner>().SelectMany(spawner => spawner.FindEntities()),
    ];
}
