namespace CodeBase.Gameplay.Sandbox;

using CodeBase.Gameplay.Entities.Building;
using Tarnwick.Engine.Physics;

public sealed partial class BuildTool
{
    private const int MostTriggersInLine = 128;

    /// <summary>Lays a part's up axis where its forward axis was.</summary>
    private static readonly Quaternion Tipped = Quaternion.FromAngles(90f, 0f, 0f);

    [Authored] internal LayerMask _floorMask;
    [Authored] internal LayerMask _triggersMask;
    [Authored] internal float _distance;

    private readonly RayHit[] _triggerHits = new RayHit[MostTriggersInLine];

    protected override void AfterUpdates()
    {
        if (IsActive && _ghost.CurrentBuildingPart is { } part)
            Place(part);
    }

    private void Place(BuildingPart part)
    {
        if (FindNearestTrigger(part.BuildType) is { } trigger)
            AlignToBuildTrigger(part, trigger);
        else
            PlaceWithoutTrigger(part);
    }

    private BuildTrigger? FindNearestTrigger(BuildType type)
    {
        Ray ray = ViewRay.Current;
        int count = Cast.RayAll(ray.Origin, ray.Direction, _triggerHits, _distance, _triggersMask, Triggers.Include);
        BuildTrigger? nearest = null;
        float nearestDistance = float.PositiveInfinity;
        foreach (RayHit hit in _triggerHits.AsSpan(0, count))
        {
            if (hit.Distance < nearestDistance && hit.Collider.Get<BuildTrigger>() is { } trigger
                && (type == BuildType.Universal || type == trigger.BuildType))
                (nearest, nearestDistance) = (trigger, hit.Distance);
        }

        return nearest;
    }

    private void AlignToBuildTrigger(BuildingPart part, BuildTrigger trigger)
    {
        (Vector3 position, Quaternion rotation) = trigger.Transform.Pose;
        _ghost.Transform.Pose = (part.BuildType, trigger.BuildType) switch
        {
            (not BuildType.Universal, _) or (_, BuildType.Floor) => new Pose(position, rotation),
            (_, BuildType.Stairs or BuildType.Universal) => _ghost.Transform.Pose,
            (_, BuildType.Wall) => new Pose(position + Vector3.Up * part.Bounds.Extents.X, rotation * Tipped),
            _ => new Pose(position, rotation * Tipped),
        };
    }

    private void PlaceWithoutTrigger(BuildingPart part)
    {
        RayHit hit = ViewRay.Hit(_distance, _floorMask);
        if (!hit.IsHit)
            _ghost.Transform.Position = ViewRay.Current.Origin + ViewRay.Current.Direction * _distance;
        else if (part.BuildType == BuildType.Universal)
            _ghost.Transform.SetPose(hit.Point, Quaternion.Looking(hit.Normal) * Tipped);
        else
            _ghost.Transform.SetPose(hit.Point, Quaternion.FromAngles(_rotateOffset));
    }
}
