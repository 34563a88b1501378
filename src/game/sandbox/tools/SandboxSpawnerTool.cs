/*
 * Holds the spawner's marker, its choice of resource and its input handlers. While active,
 * AfterUpdates aims once a frame and stores the result in _hit, which places the marker and
 * decides which humanoid and vehicle are caught. The input handlers act later on this stored state
 * and do not aim again. A new choice or a new catch works out the CanSpawn flags afresh and raises
 * their events. Construct must run before the tool is activated, deactivated or destroyed, since
 * these reach the actions through the input service.
 */
namespace CodeBase.Gameplay.Sandbox;

using CodeBase.Gameplay.Entities._Base;
using CodeBase.Gameplay.GameplayControllers;
using CodeBase.Infrastructure.Factories;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.Player;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>Stands a marker in the middle of the view, spawns the chosen resource there and deletes what is under it.</summary>
public sealed partial class SandboxSpawnerTool : SandboxTool
{
    private const float LineHeight = 2f;
    private const float TurnDegrees = 90f;

    [Authored] internal SandboxGameplayController _sandboxGameplayController = null!;

    /// <summary>The marker. Spawns face the way it does.</summary>
    [Authored] internal SceneObject _ghostRoot = null!;

    /// <summary>What is seen of the marker: nothing while there is nothing to stand it on.</summary>
    [Authored] internal SceneObject _ghostLook = null!;
    [Authored] internal LayerMask _layerMask;
    [Authored] internal float _distance = 15f;
    [Authored] internal LineVisual _lineRenderer = null!;
    [Authored] internal Visual _itemIconRenderer = null!;

    /// <summary>Called with the place, for the sights and sounds.</summary>
    [Authored] internal Callback<Vector3> _spawned = new();
    [Authored] internal Callback<Vector3> _deleted = new();

    private EntityFactory _entityFactory = null!;
    private UIFactory _uiFactory = null!;
    private InputService _inputService = null!;
    private AnalyticsService _analyticsService = null!;
    private UnsavedWork _unsavedWork = null!;
    private RayHit _hit;
    private Sprite? _icon;
    /// <summary>
    /// May have been destroyed since it was caught, so its users check IsAlive first.
    /// </summary>
    private Humanoid? _caughtHumanoid;

    /// <summary>Raised with <see cref="CanSpawnToHumanoid"/> whenever that is worked out again.</summary>
    public event Action<bool>? HumanoidCatchStateChanged;

    public PlayerManager Player { get; private set; } = null!;

    /// <summary>
    /// Null until the first InjectEntity. Until then SpawnEntity does nothing and SpawnInHand
    /// refuses.
    /// </summary>
    public IResource? CurrentResourceEntity { get; private set; }

    /// <summary>The chosen resource would go to the character under the marker.</summary>
    public bool CanSpawnToHumanoid { get; private set; }

    public void Construct(
        EntityFactory entityFactory, UIFactory uiFactory, InputService inputService, AnalyticsService analyticsService,
        PlayerManager player, GameScenesService scenes)
    {
        _uiFactory = uiFactory;
        _entityFactory = entityFactory;
        _inputService = inputService;
        _analyticsService = analyticsService;
        Player = player;
        _unsavedWork = scenes.UnsavedWork;
    }

    /// <summary>Whether the resource is one that a character holds or wears.</summary>
    public static bool IsCarried(IResource? resource) =>
        resource is ResourceEntity { ResourceTags: var tags } && (tags.Contains(ResourceTag.Weapon) || tags.Contains(ResourceTag.Cloth));

    /// <summary>Chooses what to spawn, and shows its picture on the marker.</summary>
    public void InjectEntity(IResource resource)
    {
        // Must be set first: both updates below read it, and LoadIcon compares against it once its
        // picture has arrived.
        CurrentResourceEntity = resource;
        UpdateHumanoidCatchState();
        UpdateVehicleCatchState();
        LoadIcon(resource).Unawaited();
    }

    public override void Activate()
    {
        // A second call would subscribe each handler twice, and one press would spawn two things.
        if (IsActive)
            return;

        base.Activate();
        _ghostRoot.SetActive(true);
        InputData.SandboxActions actions = _inputService.InputData.Sandbox;
        actions.Spawn.Performed += OnSpawn;
        actions.Delete.Performed += OnDelete;
        actions.SpawnInHand.Performed += OnSpawnInHand;
        actions.RotateSpawnEntityLeft.Performed += OnRotateLeft;
        actions.RotateSpawnEntityRight.Performed += OnRotateRight;
    }

    public override void Deactivate()
    {
        base.Deactivate();
        _ghostRoot.SetActive(false);
        // SpawnEntity is public and can be called while the tool is off; with an empty hit it
        // refuses instead of using the old aim.
        _hit = default;
        Unsubscribe();
    }

    protected override void AfterUpdates()
    {
        if (!IsActive)
            return;

        RayHit entity = ViewRay.HitEntity(_distance, _layerMask);
        // An entity within _distance wins, even a person whom the bare ray would pass. Otherwise
        // the aim is what lies within arm's length, then the ground ahead, and at last a miss
        // whose point hangs in the air.
        _hit = entity.Owner<InteractableObject>() is not null ? entity : ViewRay.HitOrGroundAhead(ViewRay.ArmsLength, _layerMask);
        _ghostRoot.Transform.Position = _hit.Point;
        _ghostLook.SetActive(_hit.IsHit);
        _lineRenderer.Points[0] = _hit.Point;
        _lineRenderer.Points[1] = _hit.Point + Vector3.Up * LineHeight;
        ShowIcon();
        // A miss leaves the catches as they were. A hit on bare ground does clear them, because no
        // humanoid or vehicle owns it.
        if (!_hit.IsHit)
            return;

        Catch(_hit.Owner<Humanoid>());
        // A vehicle whose driving is blocked counts as no vehicle, so a character is placed on its
        // own instead of being made far away to be seated.
        Catch(_hit.Owner<Vehicle>() is { DrivingBlocked: false } vehicle ? vehicle : null);
    }

    protected override void WhenDestroyed() => Unsubscribe();

    /// <summary>
    /// Has to mirror the subscriptions in Activate. It may run twice, from Deactivate and then on
    /// destruction, as removing an absent handler does nothing.
    /// </summary>
    private void Unsubscribe()
    {
        InputData.SandboxActions actions = _inputService.InputData.Sandbox;
        actions.Spawn.Performed -= OnSpawn;
        actions.Delete.Performed -= OnDelete;
        actions.SpawnInHand.Performed -= OnSpawnInHand;
        actions.RotateSpawnEntityLeft.Performed -= OnRotateLeft;
        actions.RotateSpawnEntityRight.Performed -= OnRotateRight;
    }

    private async Task LoadIcon(IResource resource)
    {
        // Hides the former picture while the new one loads, since ShowIcon hides a sign without a
        // picture.
        _icon = null;
        Sprite? icon = await resource.LoadIcon();
        // Another resource may have been chosen during the load. If A is chosen and then B, and
        // A's icon arrives last, it is dropped.
        if (resource == CurrentResourceEntity)
            _icon = icon;
    }

    /// <summary>Asked each frame, since a picture may be rendered some time after its icon has loaded.</summary>
    private void ShowIcon() => _itemIconRenderer.ShowPicture(_icon?.Texture);

    private void Catch(Humanoid? humanoid)
    {
        // Called on each frame with a hit; the comparison limits the update and its event to real
        // changes.
        if (humanoid == _caughtHumanoid)
            return;

        _caughtHumanoid = humanoid;
        UpdateHumanoidCatchState();
    }

    private void UpdateHumanoidCatchState()
    {
        CanSpawnToHumanoid = IsCarried(CurrentResourceEntity) && _caughtHumanoid.IsAlive();
        HumanoidCatchStateChanged?.Invoke(CanSpawnToHumanoid);
    }

    private void OnSpawn(ActionContext context) => SpawnEntity().Unawaited();

    private void OnSpawnInHand(ActionContext context) => SpawnInHand().Unawaited();

    private void OnDelete(ActionContext context)
    {
        // Takes the whole spawned entity, so aiming at a part nested in it does not delete that
        // part alone.
        if (_hit.SpawnedEntity() is not { } entity)
            return;

        if (Player.Presence.Includes(entity))
        {
            Toast.Refuse("You cannot delete yourself, or what you sit in");
            return;
        }

        // Holds are ended before the entity is destroyed, so that nobody goes on gripping it or
        // being gripped by it.
        EntityRemoval.Remove(entity);
        _unsavedWork.NoteChange();
        _deleted.Invoke(_hit.Point);
    }

    private void OnRotateLeft(ActionContext context) => TurnMarker(-TurnDegrees);

    private void OnRotateRight(ActionContext context) => TurnMarker(TurnDegrees);

    /// <summary>
    /// Turns add up: two presses to the right make 180 degrees, and four bring the marker back
    /// round. Nothing resets the rotation, so it carries over to later spawns and activations.
    /// </summary>
    private void TurnMarker(float degrees) => _ghostRoot.Transform.Rotation *= Quaternion.Around(Vector3.Up, degrees);
}
