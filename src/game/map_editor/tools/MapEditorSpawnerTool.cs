/*
 * Shows a ghost of the chosen item and, on the spawn action, creates the real object at the
 * ghost's pose. InjectEntity drops the old preview, records the item and, while the tool is
 * active, starts Preview, which loads an icon and a model and hands them to the scene. Placing
 * goes through Create instead, with the same item and measures. Construct must run before
 * Activate, which hooks the input actions; Deactivate unhooks them but keeps the item, so that the
 * next activation previews it again.
 */
namespace CodeBase.Gameplay.MapEditor;

using CodeBase.Gameplay.Sandbox;
using CodeBase.Infrastructure.Factories;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.UI;

/// <summary>
/// Previews the chosen primitive, building piece or spawner where the camera looks, and places it there. It also deletes.
/// </summary>
public sealed partial class MapEditorSpawnerTool : SandboxTool
{
    [Authored] internal MapEditorController _mapEditorController = null!;
    [Authored] internal SceneObject _ghostRoot = null!;
    [Authored] internal InteractableObjectGhost _ghost = null!;
    [Authored] internal SceneObject _itemIconRoot = null!;
    [Authored] internal PictureBoard _itemIconRenderer = null!;

    /// <summary>Called with the place, for the sights and sounds.</summary>
    [Authored] internal Callback<Vector3> _spawned = new();
    [Authored] internal Callback<Vector3> _deleted = new();

    private EntityFactory _entityFactory = null!;
    private InputService _inputService = null!;
    private AnalyticsService _analyticsService = null!;

    /// <summary>Counts the previews that were given up, so that a model that arrives too late can tell.</summary>
    private int _previewNumber;

    /// <summary>Raised once an item is previewed, with the measures of the last primitive that was.</summary>
    public event Action<PrimitiveParams?>? OnItemInjected;

    public event Action? BeginSpawning;

    public event Action? EndSpawning;

    public IResource? CurrentResourceEntity { get; private set; }

    /// <summary>What the next character, prop, vehicle or weapon spawner will stand for.</summary>
    public ResourceEntity? SpawnerEntity { get; set; }

    public StickmanSave? StickmanSave { get; set; }

    public VehicleCraftSaveFile? VehicleCraftSave { get; set; }

    public bool IsPlacingSpawner => CurrentResourceEntity is SpawnerEntity;

    /// <summary>
    /// Null when no spawner is chosen, or when the thing it should stand for hasn't been set;
    /// Create then makes nothing. A Stickman spawner reads StickmanSave, a VehicleCraft one
    /// VehicleCraftSave, and the other types share SpawnerEntity.
    /// </summary>
    private IResource? SpawnerContent => (CurrentResourceEntity as SpawnerEntity)?.SpawnerType switch
    {
        null => null,
        SpawnerType.Stickman => StickmanSave,
        SpawnerType.VehicleCraft => VehicleCraftSave,
        _ => SpawnerEntity,
    };

    public void Construct(EntityFactory entityFactory, InputService inputService, AnalyticsService analyticsService) =>
        (_entityFactory, _inputService, _analyticsService) = (entityFactory, inputService, analyticsService);

    public override void Activate()
    {
        // A second call would add each handler again, and one press would then spawn two objects.
        if (IsActive)
            return;

        _ghostRoot.SetActive(true);
        InputData.MapEditorActions actions = _inputService.InputData.MapEditor;
        actions.Spawn.Performed += OnSpawn;
        actions.Delete.Performed += OnDelete;
        actions.RotateSpawnEntityHorizontal.Performed += RotateSpawnEntityLeft;
        actions.RotateSpawnEntityVertical.Performed += RotateSpawnEntityVertical;
        actions.RotateSpawnEntityReset.Performed += RotateSpawnEntityReset;
        base.Activate();
        // InjectEntity starts a preview only while the tool is active, so the kept item is
        // injected after the base activation.
        if (CurrentResourceEntity is { } item)
            InjectEntity(item);
    }

    /// <summary>The item and its measures are kept for next time.</summary>
    public override void Deactivate()
    {
        InputData.MapEditorActions actions = _inputService.InputData.MapEditor;
        actions.Spawn.Performed -= OnSpawn;
        actions.Delete.Performed -= OnDelete;
        actions.RotateSpawnEntityHorizontal.Performed -= RotateSpawnEntityLeft;
        actions.RotateSpawnEntityVertical.Performed -= RotateSpawnEntityVertical;
        actions.RotateSpawnEntityReset.Performed -= RotateSpawnEntityReset;
        // This also outdates a preview that is still loading, so its model is destroyed on arrival
        // instead of appearing in a tool that is switched off.
        DropPreview();
        _ghostRoot.IfAlive()?.SetActive(false);
        base.Deactivate();
    }

    /// <summary>Chooses what to place. Of overlapping calls the latest wins.</summary>
    public void InjectEntity(IResource resourceEntity)
    {
        DropPreview();
        CurrentResourceEntity = resourceEntity;
        // The measures must be in place before Preview starts, because CreatePrimitive builds the
        // model from them.
        if (resourceEntity is PrimitiveEntity primitive)
            CreateParamsForCurrentPrimitive(primitive);
        if (IsActive)
            Preview(resourceEntity).Unawaited();
    }

    /// <summary>A spawner is shown by the picture of what it will spawn.</summary>
    public Task<Sprite?> LoadInjectIcon(IResource resourceEntity) =>
        (resourceEntity is SpawnerEntity ? SpawnerContent ?? resourceEntity : resourceEntity).LoadIcon();

    /// <summary>Creates the item where its preview stands.</summary>
    public async Task SpawnEntity()
    {
        if (CurrentResourceEntity is not { } item)
            return;

        BeginSpawning?.Invoke();
        Log.Info("Try spawn entity");
        try
        {
            // Read before the wait, because the ghost keeps following the view. The object and its
            // effects thus get the place where the ghost stood at the press.
            Pose pose = _ghost.Transform.Pose;
            if (await Create(item, pose) is not null)
            {
                _mapEditorController.UnsavedWork.NoteChange();
                _spawned.Invoke(pose.Position);
            }
        }
        finally
        {
            // Raised on failure too, so that listeners who reacted to BeginSpawning aren't left
            // waiting.
            EndSpawning?.Invoke();
        }

        if (item is PrimitiveEntity)
            _analyticsService.SendGameplayEvent("entity_spawned", item.Name);
    }

    protected override void WhenDestroyed() => Deactivate();

    private async Task Preview(IResource item)
    {
        // Taken before the first wait. Say it is 4: if another item is chosen while the icon
        // loads, DropPreview makes it 5, no model is created, and this call returns without
        // touching the ghost.
        int number = _previewNumber;
        Sprite? icon = await LoadInjectIcon(item);
        InteractableObject? model = number == _previewNumber ? await CreateModel(item) : null;
        model.IfAlive()?.Deactivate();
        // Checked again because the number may have changed while the model was being created.
        // Nothing else holds that model, so it is destroyed here.
        if (number != _previewNumber)
        {
            model.IfAlive()?.SceneObject.Destroy();
            return;
        }

        // Anything else is its own picture.
        _itemIconRoot.SetActive(item is SpawnerEntity);
        _itemIconRenderer.Picture = icon;
        if (item is SpawnerEntity)
            StandGhostUpright();
        if (model is not null)
            _ghost.InjectInteractable(model);

        // Follows the injection, because in BoxCast mode the pivot is centred on the model that
        // the ghost now holds.
        TryUpdatePivot();
        OnItemInjected?.Invoke(CurrentPrimitiveParams);
    }

    private async Task<InteractableObject?> CreateModel(IResource item) => item switch
    {
        PrimitiveEntity primitive => await CreatePrimitive(primitive, Pose.Identity),
        ResourceEntity entity => await _entityFactory.CreateEntity(entity, Vector3.Zero, Quaternion.Identity),
        _ => null,
    };

    private void DropPreview()
    {
        // Raising the number outdates the previews still loading, even when there is no ghost left
        // to clear.
        _previewNumber++;
        SetPivotCentred(false);
        if (!_ghost.IsAlive())
            return;

        _ghost.DestroyGhost();
        _ghost.Refresh();
    }

    /// <summary>
    /// Narrower than CreateModel: an item that is neither a primitive, a building piece nor a
    /// spawner with content gives null, and SpawnEntity then neither notes a change nor calls
    /// _spawned.
    /// </summary>
    private async Task<InteractableObject?> Create(IResource item, Pose pose) => item switch
    {
        PrimitiveEntity primitive => await CreatePrimitive(primitive, pose),
        BuildEntity piece => await _entityFactory.CreateEntity(piece, pose.Position, pose.Rotation),
        SpawnerEntity spawner when SpawnerContent is { } content => await CreateSpawner(spawner, content, pose),
        _ => null,
    };

    /// <summary>
    /// Serves both preview and placing. SpawnOffset is taken off the position, so a pose at height
    /// 2 with an upward offset of 0.5 creates the primitive at 1.5. Without measures nothing is
    /// made.
    /// </summary>
    private async Task<InteractableObject?> CreatePrimitive(PrimitiveEntity primitive, Pose pose) => CurrentPrimitiveParams is { } measures
        ? await _entityFactory.InstantiatePrimitive(primitive, measures, pose.Position - primitive.SpawnOffset, pose.Rotation)
        : null;

    private async Task<InteractableObject?> CreateSpawner(SpawnerEntity descriptor, IResource content, Pose pose)
    {
        // Loaded before the object is created, so that the new spawner is filled in at once, with
        // no wait in between.
        Sprite? icon = await content.LoadIcon();
        InteractableObject? created = await _entityFactory.CreateEntity(descriptor, pose.Position, pose.Rotation);
        // Spawner and content have to match as a pair, since each kind of spawner is initialised
        // from its own kind of content.
        switch (created, content)
        {
            case (MapEditorStickmanSpawner spawner, StickmanSave stickman):
                spawner.InitSpawner(stickman, icon);
                break;
            case (MapEditorVehicleCraftSpawner spawner, VehicleCraftSaveFile craft):
                spawner.InitSpawner(craft, icon);
                break;
            case (MapEditorSpawner spawner, ResourceEntity entity):
                spawner.InitSpawner(entity.ID, icon);
                break;
        }

        return created;
    }

    private void OnSpawn(ActionContext context) => SpawnEntity().Unawaited();

    private void OnDelete(ActionContext context)
    {
        RayHit hit = ViewRay.Hit(_distance, _layerMask);
        // Nothing is noted or deleted when the ray meets no spawned entity within _distance, or
        // when it meets the very one that the controller bound last.
        if (hit.SpawnedEntity() is not { } entity || ReferenceEquals(entity, _mapEditorController.LastBindedInteractable))
            return;

        entity.DestroySelf(0f);
        _mapEditorController.UnsavedWork.NoteChange();
        _deleted.Invoke(hit.Point);
    }
}
