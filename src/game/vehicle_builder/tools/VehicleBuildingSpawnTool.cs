/*
 * Holds the selected resource and its ghost, and runs the tool's frame. InjectEntity swaps the
 * selection and loads its icon and prefab; until a template is there, Aim only moves the ghost's
 * root to the hit point. With a template, Aim hands it to Place, which poses the ghost through
 * ShowGhost, and the signpost is then drawn from the root's new position. _hit is the shared
 * result: Aim writes it, placing and spawning read it, and Deactivate clears it. Construct must
 * have run before a resource is injected or spawned.
 */
namespace CodeBase.Gameplay.Crafts;

using CodeBase.Gameplay.Sandbox;
using CodeBase.Infrastructure.Factories;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.Player;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Engine.UI;

/// <summary>Shows a ghost of the selected part where the player looks, and builds it there, welded to what it stands on.</summary>
public sealed partial class VehicleBuildingSpawnTool : VehicleBuildingTool
{
    private const float TurnStep = 90f;
    private const float LineHeight = 2f;

    [Authored] internal VehicleBuildingGameplayController _vehicleBuildingController = null!;
    [Authored] internal SceneObject _ghostRoot = null!;
    [Authored] internal LineVisual? _lineRenderer;
    [Authored] internal Visual _itemIconRenderer = null!;
    [Authored] internal SnapPointMarkers _markers = null!;
    /// <summary>
    /// Without it, parts are built but not welded.
    /// </summary>
    [Authored] internal PhysicalConnectionParameters? _connectionParameters;
    [Authored] internal SoundSource? _spawnSource;
    [Authored] internal SoundSource? _deleteSource;
    [Authored] internal LayerMask _layerMask;
    [Authored] internal LayerMask _propsLayerMask;
    [Authored] internal LayerMask _floorLayerMask;
    /// <summary>
    /// Both the reach of the view ray and how far ahead the ghost hangs when the ray hits nothing.
    /// </summary>
    [Authored] internal float _distance = 15f;
    [Authored] internal Material _allowedSpawnMaterial = null!;
    [Authored] internal Material _unAllowedSpawnMaterial = null!;
    [Authored] internal Material _groundSpawnMaterial = null!;
    [Authored] internal Material _highlightConnectEntityMaterial = null!;
    [Authored] internal Material _overlappedObjectMaterial = null!;

    private EntityFactory _entityFactory = null!;
    private AnalyticsService _analyticsService = null!;
    private AssetProviderService _assetProvider = null!;
    /// <summary>
    /// Null while loading and for a resource without a prefab, such as a saved craft; no ghost is
    /// made then, so OnSpawn goes to SpawnEntity.
    /// </summary>
    private InteractableObject? _template;
    private Sprite? _icon;
    private SceneObject? _entityView;
    private Material? _viewMaterial;
    private Vector3 _spawnRotation;
    private RayHit _hit;

    public PlayerManager Player { get; private set; } = null!;

    public IResource? CurrentResourceEntity { get; private set; }

    public bool SnapToGrid { get; private set; }

    /// <summary>The quick row's slots, kept here because the row does not outlive a test drive.</summary>
    public List<IResource> QuickSpawnResources { get; } = [];

    public IResource? SelectedQuickSpawnResource { get; set; }

    /// <summary>What the ghost is painted with, while there is one.</summary>
    public Material? GhostMaterial => _entityView is null ? null : _viewMaterial;

    private Quaternion PlayersTurn => Quaternion.FromAngles(_spawnRotation);

    public void Construct(
        EntityFactory entityFactory, AnalyticsService analyticsService, PlayerManager player, AssetProviderService assetProvider) =>
        (_entityFactory, _analyticsService, Player, _assetProvider) = (entityFactory, analyticsService, player, assetProvider);

    public async Task InjectEntity(IResource resource)
    {
        (CurrentResourceEntity, _template, _icon) = (resource, null, null);
        // The old ghost goes at once, so the former part is not shown for the new selection while
        // that loads.
        DestroyGhost();
        ApplyCanSpawnToHumanoidState();
        Sprite? icon = await resource.LoadIcon();
        SceneObject? template =
            resource is ResourceEntity descriptor ? await _assetProvider.Load<SceneObject>(descriptor.PrefabReference) : null;
        // Loads can finish out of order: if B is picked while A still loads, A's late result no
        // longer matches the selection and is dropped.
        if (resource == CurrentResourceEntity)
            (_template, _icon) = (template?.Get<InteractableObject>(), icon);
    }

    public override void Activate()
    {
        _ghostRoot.SetActive(true);
        base.Activate();
    }

    public override void Deactivate()
    {
        _ghostRoot.SetActive(false);
        // Aim stops running once the tool is inactive, so the last hit, ghost and highlights would
        // otherwise stay behind.
        _hit = default;
        DestroyGhost();
        ForgetPlace();
        base.Deactivate();
    }

    public void SetSnapToGrid(bool on)
    {
        SnapToGrid = on;
        // Aims at once so the ghost moves without waiting for the next frame; an inactive tool
        // must not, or it would bring back a ghost and highlights.
        if (IsActive)
            Aim();
    }

    public void RotateEntityViewToLeft() => Turn(pitch: 0f, yaw: TurnStep);

    public void RotateEntityViewToRight() => Turn(pitch: 0f, yaw: -TurnStep);

    public void RotateEntityViewToUp() => Turn(pitch: -TurnStep, yaw: 0f);

    public void RotateEntityViewToDown() => Turn(pitch: TurnStep, yaw: 0f);

    /// <summary>
    /// Only hides the ghost: it still exists, so CanBeSpawned and the choice made in OnSpawn stay
    /// as they were.
    /// </summary>
    public void HideViewModel() => _entityView?.SetActive(false);

    public void ShowViewModel() => _entityView?.SetActive(true);

    protected override void ListenToInput()
    {
        InputData.VehicleBuildingActions actions = Input.VehicleBuilding;
        OnPress(actions.Spawn, OnSpawn);
        OnPress(actions.Delete, OnDelete);
        OnPress(actions.SpawnInHand, () => SpawnInHand().Unawaited());
        OnPress(actions.RotateSpawnEntityLeft, RotateEntityViewToLeft);
        OnPress(actions.RotateSpawnEntityRight, RotateEntityViewToRight);
        OnPress(actions.RotateSpawnEntityUp, RotateEntityViewToUp);
        OnPress(actions.RotateSpawnEntityDown, RotateEntityViewToDown);
    }

    protected override void Aim()
    {
        _hit = ViewRay.Hit(_distance, _layerMask);
        if (_template is not null)
        {
            Place(_template);
        }
        else
        {
            ForgetPlace();
            _ghostRoot.Transform.Position = _hit.Point;
        }

        ShowSignpost();
        if (_hit.IsHit)
            ProcessHumanoidCatching(_hit.Owner<Humanoid>());
    }

    /// <summary>The line above the ghost, and on top of it the picture of what is selected.</summary>
    private void ShowSignpost()
    {
        // With neither a ghost nor a place in view, the ghost's root lies at the world's origin.
        bool isShown = CurrentResourceEntity is not null && (_hit.IsHit || _entityView is not null);
        Vector3 foot = _ghostRoot.Transform.Position;
        Vector3 top = foot + Vector3.Up * LineHeight;
        if (_lineRenderer is { } line)
            (line.IsEnabled, line.Points[0], line.Points[1]) = (isShown, foot, top);

        _itemIconRenderer.ShowPicture(isShown ? _icon?.Texture : null);

        // Placed in the world, as the ghost's root turns over with the part.
        _itemIconRenderer.Transform.Position = top;
    }

    private void Turn(float pitch, float yaw)
    {
        // Angles add up without wrapping, so two left turns give a yaw of 180, and one left and
        // one right give 0. The root is turned here for SpawnEntity, which takes its rotation; the
        // ghost's own pose is worked out in the next Aim.
        _spawnRotation += new Vector3(pitch, yaw, 0f);
        _ghostRoot.Transform.Rotation = PlayersTurn;
    }

    private void ShowGhost(InteractableObject template, Pose pose, Material material)
    {
        // A ghost gets its material only when it is created, so a change of colour, as from
        // allowed to overlapping, means building it anew.
        if (_entityView is null || material != _viewMaterial)
        {
            DestroyGhost();
            _entityView = InteractableObjectViewCreator.CreateInteractableObjectView(template, material, _ghostRoot.Transform);
            _entityView.Transform.LocalScale = template.Root.LocalScale;
            _viewMaterial = material;
        }

        // The root moves first: the ghost hangs under it, and moving the root afterwards would
        // carry the ghost off its pose.
        _ghostRoot.Transform.Position = pose.Position;
        _entityView.Transform.Pose = pose;
    }

    private void DestroyGhost()
    {
        _entityView?.DestroyNow();
        // Cleared because CanBeSpawned, OnSpawn and ShowGhost take null to mean that there is no
        // ghost.
        _entityView = null;
    }
}
