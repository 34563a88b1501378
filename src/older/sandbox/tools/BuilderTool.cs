/*
 * While the tool is on, the base class keeps calling Place, which casts a ray along the player's
 * aim, stands the ghost on what it hits, and collects and marks the entities in the ghost's box.
 * The ghost is repainted and CanBePlaceStateChanged raised only when one of those results has
 * changed. Spawn trusts the state that the last Place left, and builds a prop at the ghost's pose.
 * Overlaps live in two sets: the cache takes fresh findings, and MarkOverlaps makes them current
 * and moves the highlights.
 */
using CodeBase.Gameplay.Crafts;
using Game.InteractiveSystem;
using Game.Older;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

/// <summary>Stands the chosen entity on the surface that the player points at, unless it would overlap something.</summary>
public sealed class BuilderTool : PlacingTool
{
    private const float Reach = 50f;
    private const int MostOverlaps = 30;

    /// <summary>A little smaller than the entity, so that touching a neighbour is allowed.</summary>
    private const float OverlapShare = 0.95f;

    /// <summary>Holds the ghost. It is hidden while the player points at nothing.</summary>
    [Authored] internal Transform _root = null!;
    [Authored] internal SnapMarkers _snapMarkers = null!;
    [Authored] internal LayerMask _propsLayerMask;
    [Authored] internal LayerMask _floorLayerMask;
    [Authored] internal LayerMask _allLayersMask;
    [Authored] internal Material _highlightConnectEntityMaterial = null!;
    [Authored] internal Material _allowedSpawnMaterial = null!;
    [Authored] internal Material _unAllowedSpawnMaterial = null!;
    [Authored] internal Material _groundSpawnMaterial = null!;
    [Authored] internal Material _overlappedObjectMaterial = null!;

    private readonly EntityMark _foundBody = new();
    /// <summary>
    /// Limits a search to 30 colliders. Entries past the returned count may be left from an earlier
    /// search, so only the counted part is read.
    /// </summary>
    private readonly Collider[] _overlapColliders = new Collider[MostOverlaps];
    private readonly HashSet<InteractableObject> _overlappedInteractableObjects = [];
    private readonly HashSet<InteractableObject> _overlappedInteractableObjectsCache = [];

    public event Action<ResourceEntity, InteractableObject>? EntityCreated;

    /// <summary>The place, the body under the ghost or what the ghost overlaps has changed.</summary>
    public event Action? CanBePlaceStateChanged;

    /// <summary>Snaps to the connection points of the body under the ghost. There is no grid.</summary>
    public bool SnapToGrid { get; private set; }

    public bool PlaceForSpawnFound { get; private set; }

    public bool IsFoundedPlaceIsGround { get; private set; }

    /// <summary>
    /// Also true once the body under the ghost has been destroyed, because the mark then reads as
    /// null.
    /// </summary>
    public bool IsCurrentObjectEmpty => _foundBody.Entity is null;

    public bool HasOverlappedObjects => _overlappedInteractableObjects.Count > 0;

    public bool CanBeSpawned => PlaceForSpawnFound && !HasOverlappedObjects;

    protected override Transform GhostParent => _root;

    /// <summary>
    /// An overlap outranks the floor: a ghost that stands on the floor but cuts into a crate gets
    /// the unallowed material.
    /// </summary>
    protected override Material GhostMaterial =>
        HasOverlappedObjects ? _unAllowedSpawnMaterial : IsFoundedPlaceIsGround ? _groundSpawnMaterial : _allowedSpawnMaterial;

    public override void Deactivate()
    {
        _foundBody.Clear();
        // An empty cache makes MarkOverlaps take the highlights off whatever is still marked.
        _overlappedInteractableObjectsCache.Clear();
        MarkOverlaps();
        _snapMarkers.Hide();
        PlaceForSpawnFound = false;
        base.Deactivate();
    }

    public void ActivateGridSnapping() => SnapToGrid = true;

    public void DeactivateGridSnapping()
    {
        SnapToGrid = false;
        _snapMarkers.Hide();
    }

    public void Spawn()
    {
        // The pose is read before the build starts to wait, so the prop stands where the ghost was
        // at the call, even if the ghost moves on.
        if (CanBeSpawned && Ghost is { } ghost)
            Build(SpawningResource!, ghost.Pose).Unawaited();
    }

    protected override void Place(Transform ghost, ResourceEntity resource)
    {
        (bool PlaceForSpawnFound, bool IsFoundedPlaceIsGround, InteractableObject? Entity) before =
            (PlaceForSpawnFound, IsFoundedPlaceIsGround, _foundBody.Entity);

        PlaceForSpawnFound = Cast.Ray(Player.Aim(), out RayHit hit, Reach, _allLayersMask, Triggers.Ignore);
        IsFoundedPlaceIsGround = PlaceForSpawnFound && _floorLayerMask.Contains(hit.Collider.SceneObject.Layer);
        // Must come before FindOverlaps, which leaves out the entity found here. Otherwise the
        // body that the ghost stands on could block the spawn.
        _foundBody.MoveTo(PlaceForSpawnFound ? hit.Body?.Get<InteractableObject>() : null, _highlightConnectEntityMaterial);
        _root.SceneObject.SetActive(PlaceForSpawnFound);

        // The ghost is posed first, since the overlap box is built from its position and rotation.
        Stand(ghost, resource, hit);
        FindOverlaps(ghost);
        // Kept out of the condition, because it moves the highlights as well as giving an answer,
        // and a short-circuit could skip it.
        bool haveOverlapsChanged = MarkOverlaps();
        if (!haveOverlapsChanged && before == (PlaceForSpawnFound, IsFoundedPlaceIsGround, _foundBody.Entity))
            return;

        // Has to follow MarkOverlaps, as GhostMaterial is chosen from the state set above.
        RepaintGhost();
        CanBePlaceStateChanged?.Invoke();
    }

    private void Stand(Transform ghost, ResourceEntity resource, RayHit hit)
    {
        (Vector3 place, Vector3 up) = (hit.Point, PlaceForSpawnFound ? hit.Normal : Vector3.Up);
        // Snapping needs at least one connection point. A body without points is treated like a
        // bare surface.
        if (SnapToGrid && _foundBody.Entity?.GetInteractive<IPointConnectable>() is { Points: [_, ..] points })
        {
            Transform nearest = _snapMarkers.Show(points, hit.Point);
            (place, up) = (nearest.Position, nearest.Up);
        }
        else
        {
            _snapMarkers.Hide();
        }

        // Picks the axis that is turned onto the surface normal; a value other than X or Z counts
        // as Y. The player's quarter turns are applied first, and the tilt to the surface after
        // them.
        Vector3 axis = resource.SpawnAlignAxis switch { Axis.X => Vector3.Right, Axis.Z => Vector3.Forward, _ => Vector3.Up };
        Quaternion rotation = Quaternion.FromTo(axis, up) * SpawnRotation;
        // Lifts the ghost along the normal until its box rests on the surface. The direction into
        // the surface is first brought into the entity's own space. With a box centre of (0, 0.2,
        // 0), extents of (1, 0.5, 1) and direction (0, -1, 0), the lift is -0.2 + 0.5 = 0.3. A
        // centre at height 0.8 would give -0.3, which is held at 0, so the ghost is not lowered.
        ghost.SetPose(place + up * DepthAlong(rotation.Inverted * -up), rotation);
        _viewRoot.SetPose(hit.Point, ghost.Rotation);
    }

    /// <summary>How far the entity's box reaches past its origin, in a direction of its own space.</summary>
    private float DepthAlong(Vector3 direction) =>
        MathF.Max(0f, Vector3.Dot(EntityBounds.Center, direction) + Vector3.Dot(EntityBounds.Extents, Vector3.Abs(direction)));

    private void FindOverlaps(Transform ghost)
    {
        _overlappedInteractableObjectsCache.Clear();
        // Leaves the cache empty, so that MarkOverlaps clears earlier highlights when the aim
        // leaves all surfaces.
        if (!PlaceForSpawnFound)
            return;

        (Vector3 middle, Vector3 halfSize) = (ghost.Position + BoundsOffset, EntityBounds.Extents * OverlapShare);
        int count = Overlap.Box(middle, halfSize, ghost.Rotation, _overlapColliders, _propsLayerMask, Triggers.Ignore);
        foreach (Collider collider in _overlapColliders.AsSpan(0, count))
        {
            if (collider.Body?.Get<InteractableObject>() is { } entity && entity != _foundBody.Entity)
                _overlappedInteractableObjectsCache.Add(entity);
        }
    }

    /// <summary>Takes over what was just found, with its highlights. Tells whether that is a change.</summary>
    private bool MarkOverlaps()
    {
        // An entity that stays overlapped keeps its single mark.
        if (_overlappedInteractableObjects.SetEquals(_overlappedInteractableObjectsCache))
            return false;

        // Old marks come off before new ones go on, so an entity that is in both sets does not end
        // up with the material twice.
        foreach (InteractableObject entity in _overlappedInteractableObjects)
            InteractableObjectHighlighter.UnhighlightInteractiveObject(entity, _overlappedObjectMaterial);

        _overlappedInteractableObjects.Clear();
        _overlappedInteractableObjects.UnionWith(_overlappedInteractableObjectsCache);
        foreach (InteractableObject entity in _overlappedInteractableObjects)
            InteractableObjectHighlighter.HighlightInteraciveObject(entity, _overlappedObjectMaterial);
        return true;
    }

    private async Task Build(ResourceEntity resource, Pose pose)
    {
        InteractableObject built = await EntitiesFactory.CreateProp(resource.ID, pose.Position, pose.Rotation);
        built.Get<TurningWheel>()?.Init();
        Analytics.SendVehicleCraftingEntitySpawnedEvent(resource.ResourceName);
        EntityCreated?.Invoke(resource, built);
        // Checked because the sound source may have been destroyed while the prop was being
        // created.
        _spawnSource.IfAlive()?.Play();
    }
}
