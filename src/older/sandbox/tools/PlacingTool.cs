/*
 * Turns a chosen resource into a ghost, while the subclass decides where it stands, what it hangs
 * under and which material it wears. Choosing a resource, or switching the tool on without a
 * ghost, starts BuildGhost; from then on AfterUpdates hands the ghost to Place while the tool is
 * active. Construct must come first, because building loads the template through the asset
 * provider. Turns and hiding are kept in fields, so they outlast one ghost and apply to the next.
 */
using CodeBase.Gameplay.Sandbox;
using Game.InteractiveSystem;
using Game.Older;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Rendering;

/// <summary>What the older spawner and builder share: a chosen entity, its ghost, and quarter turns of that ghost.</summary>
public abstract class PlacingTool : SandboxTool
{
    private const float QuarterTurn = 90f;

    /// <summary>Marks the aim while the tool is on.</summary>
    [Authored] internal Transform _viewRoot = null!;
    [Authored] internal SoundSource _spawnSource = null!;

    private IAssetProvider _assetProvider = null!;
    private Vector3 _spawnRotation;
    private bool _isGhostHidden;

    public ResourceEntity? SpawningResource { get; private set; }

    /// <summary>
    /// Reads as null once the object is destroyed, so a null check also covers a ghost that was
    /// destroyed from elsewhere.
    /// </summary>
    public Transform? Ghost { get => field.IfAlive(); private set; }

    protected EntitiesFactory EntitiesFactory { get; private set; } = null!;

    protected IPlayer Player { get; private set; } = null!;

    protected IAnalyticsService Analytics { get; private set; } = null!;

    /// <summary>The chosen entity's box, in its own space.</summary>
    public Bounds EntityBounds { get; private set; }

    protected Quaternion SpawnRotation => Quaternion.FromAngles(_spawnRotation);

    /// <summary>From the ghost's origin to the middle of its box.</summary>
    protected Vector3 BoundsOffset => Ghost!.Rotation * EntityBounds.Center;

    protected abstract Transform GhostParent { get; }

    protected abstract Material GhostMaterial { get; }

    public void Construct(
        EntitiesFactory entitiesFactory, IPlayer player, IAssetProvider assetProvider, IAnalyticsService analyticsService) =>
        (EntitiesFactory, Player, _assetProvider, Analytics) = (entitiesFactory, player, assetProvider, analyticsService);

    public override void Activate()
    {
        _viewRoot.SceneObject.SetActive(true);
        // Comes before the rebuild, because BuildGhost reads IsActive at its very start.
        base.Activate();
        if (Ghost is null)
            RebuildGhost();
    }

    public override void Deactivate()
    {
        _viewRoot.SceneObject.SetActive(false);
        // SpawningResource stays, so the next Activate can build the same ghost again.
        DestroyGhost();
        base.Deactivate();
    }

    public void SetSpawningResource(ResourceEntity resourceEntity)
    {
        SpawningResource = resourceEntity;
        // While the tool is off this only stores the choice, and Activate builds the ghost later.
        RebuildGhost();
    }

    public void RotateEntityViewToRight() => Turn(new Vector3(0f, -QuarterTurn, 0f));

    public void RotateEntityViewToLeft() => Turn(new Vector3(0f, QuarterTurn, 0f));

    public void RotateEntityViewToUp() => Turn(new Vector3(-QuarterTurn, 0f, 0f));

    public void RotateEntityViewToDown() => Turn(new Vector3(QuarterTurn, 0f, 0f));

    public void HideViewModel() => SetGhostHidden(true);

    public void ShowViewModel() => SetGhostHidden(false);

    /// <summary>Moves the ghost to where the player points. Only called while there is one.</summary>
    protected abstract void Place(Transform ghost, ResourceEntity resource);

    protected override void AfterUpdates()
    {
        if (IsActive && Ghost is { } ghost)
            Place(ghost, SpawningResource!);
    }

    protected void RepaintGhost()
    {
        Material material = GhostMaterial;
        // Keeps the number of slots, so a visual with three materials gets this one three times.
        // Inactive visuals are included, so a hidden ghost has the right look when it is shown.
        foreach (Visual visual in Ghost?.GetAllInChildren<Visual>(includeInactive: true) ?? [])
            visual.Materials = [.. visual.Materials.Select(_ => material)];
    }

    private void RebuildGhost() => BuildGhost().Unawaited();

    private async Task BuildGhost()
    {
        if (!IsActive || SpawningResource is not { InteractableObjectReference.Address: not (null or "") } resource)
        {
            DestroyGhost();
            return;
        }

        SceneObject template = await _assetProvider.Load<SceneObject>(resource.InteractableObjectReference);
        if (template.Get<InteractableObject>() is not { } entity)
            return;

        // Done only after the load, so the former ghost stays in use during the wait.
        DestroyGhost();
        Ghost = InteractableObjectViewCreator
            .CreateView(entity.MeshRenderersContainers, entity.Transform, GhostMaterial, GhostParent).Transform;
        (Ghost.Rotation, Ghost.LocalScale) = (SpawnRotation, entity.Root.LocalScale);
        Ghost.SceneObject.SetActive(!_isGhostHidden);
        // The first colliders container alone gives the box. With none, the box has no size and
        // lies at the origin.
        EntityBounds = entity.CollidersContainers is [var colliders, ..] ? colliders.Bounds : default;
        // Placed at once instead of at the next AfterUpdates. It needs the box set just above.
        Place(Ghost, resource);
    }

    private void DestroyGhost()
    {
        Ghost?.SceneObject.Destroy();
        Ghost = null;
    }

    private void Turn(Vector3 angles)
    {
        // Angles are summed and not wrapped: five turns to the left make 450 degrees, which is the
        // same rotation as 90.
        _spawnRotation += angles;
        Ghost?.Rotation = SpawnRotation;
    }

    private void SetGhostHidden(bool isHidden)
    {
        // Remembered even without a ghost, since BuildGhost applies it to the next one.
        _isGhostHidden = isHidden;
        Ghost?.SceneObject.SetActive(!isHidden);
    }
}
