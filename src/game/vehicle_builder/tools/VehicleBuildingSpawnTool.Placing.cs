/*
 * Works out each frame where the selected part would stand and whether it fits, and shows the
 * answer through the ghost, the highlights and the snap markers. Place reads _hit, which Aim must
 * set first, picks a pose, probes it for overlaps and then updates the ghost. RememberPlace and
 * ForgetPlace keep the last result, so highlights are redone only when the answer changes or the
 * ghost is missing. Spawning takes its carrier and CanBeSpawned from that same state.
 */
namespace CodeBase.Gameplay.Crafts;

using CodeBase.Gameplay.Sandbox;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Rendering;

public sealed partial class VehicleBuildingSpawnTool
{
    private readonly HashSet<InteractableObject> _overlappedInteractableObjects = [];
    private InteractableObject? _currentFoundedInteractableObject;
    private bool _isOverlappingFloor;

    public event Action? CanBePlaceStateChanged;

    public bool PlaceForSpawnFound { get; private set; }

    public bool IsFoundedPlaceIsGround { get; private set; }

    public bool HasOverlappedObjects => _isOverlappingFloor || _overlappedInteractableObjects.Count > 0;

    /// <summary>
    /// A ghost alone is enough, since with nothing in view it hangs _distance ahead and can be
    /// built there in mid-air.
    /// </summary>
    public bool CanBeSpawned => !HasOverlappedObjects && (PlaceForSpawnFound || _entityView is not null);

    private OverlapProbe Probe => field ??= new OverlapProbe(_propsLayerMask, _floorLayerMask);

    /// <summary>
    /// Gives null for an empty list, which is how a carrier without points, or snapping turned off,
    /// ends in free placement.
    /// </summary>
    private static Transform? Nearest(IReadOnlyList<Transform> points, Vector3 place) =>
        points.MinBy(point => Vector3.DistanceSquared(point.Position, place));

    private void Place(InteractableObject template)
    {
        InteractableObject? found = _hit.Body?.Get<InteractableObject>();
        IReadOnlyList<Transform> points = SnapToGrid && found?.PointConnectable is { } connectable ? connectable.Points : [];

        Transform? snap = Nearest(points, _hit.Point);
        // A snap point where the part would overlap something is given up, and the pose falls back
        // to the raw hit point.
        if (snap is not null && Probe.Search(template, Standing(template, snap.Position, snap.Up)))
            snap = null;

        Pose pose = snap is not null ? Standing(template, snap.Position, snap.Up)
            : _hit.IsHit ? Standing(template, _hit.Point, _hit.Normal)
            : new Pose(ViewRay.Current.Origin + ViewRay.Current.Direction * _distance, PlayersTurn);

        // Placed freely, a part may sink into the one that carries it.
        Probe.Search(template, pose, excluded: points.Count > 0 ? null : found);
        // A missing ghost counts as a change, so the first frame after a new part has loaded
        // remembers the place and raises the event.
        bool hasChanged = found != _currentFoundedInteractableObject || _hit.IsHit != PlaceForSpawnFound || _entityView is null
            || Probe.IsInFloor != _isOverlappingFloor || !Probe.Entities.SetEquals(_overlappedInteractableObjects);
        if (hasChanged)
            RememberPlace(found);

        IsFoundedPlaceIsGround = _hit.IsHit && _floorLayerMask.Contains(_hit.Collider.SceneObject.Layer);
        Material free = IsFoundedPlaceIsGround ? _groundSpawnMaterial : _allowedSpawnMaterial;
        ShowGhost(template, pose, HasOverlappedObjects ? _unAllowedSpawnMaterial : free);
        _markers.Show(points, snap, _hit.Point);
        // Raised last, so that listeners see the new ghost and ground flag along with the
        // overlaps.
        if (hasChanged)
            CanBePlaceStateChanged?.Invoke();
    }

    private Pose Standing(InteractableObject template, Vector3 place, Vector3 normal) =>
        new(place, ModuleAlignment.Onto((template as IConnectableModule)?.AlighAxis ?? Axis.Y, normal) * PlayersTurn);

    private void RememberPlace(InteractableObject? found)
    {
        ForgetPlace();
        (_currentFoundedInteractableObject, PlaceForSpawnFound, _isOverlappingFloor) = (found, _hit.IsHit, Probe.IsInFloor);
        _overlappedInteractableObjects.UnionWith(Probe.Entities);
        foreach (InteractableObject overlapped in _overlappedInteractableObjects)
            Highlight(overlapped, _overlappedObjectMaterial);

        // Comes after the overlapped ones, because Highlight replaces what is there and the
        // carrier may be among them.
        Highlight(found, _highlightConnectEntityMaterial);
    }

    private void ForgetPlace()
    {
        Highlight(_currentFoundedInteractableObject, null);
        foreach (InteractableObject overlapped in _overlappedInteractableObjects)
            Highlight(overlapped, null);

        _overlappedInteractableObjects.Clear();
        (_currentFoundedInteractableObject, _isOverlappingFloor) = (null, false);
        _markers.Hide();
    }
}
