namespace CodeBase.Gameplay.Sandbox;

using CodeBase.Gameplay.Entities.Building;
using Tarnwick.Engine.Physics;

public sealed partial class BuildTool
{
    /// <summary>How far from a wall the ground below it is looked for.</summary>
    private const float Clearance = 0.01f;

    [Authored] internal LayerMask _floorMask;
    [Authored] internal LayerMask _triggersMask;
    [Authored] internal float _distance;

    private readonly BuildSnapping _snapping = new();

    protected override void AfterUpdates()
    {
        if (IsActive && _ghost.CurrentBuildingPart is { } part)
            Place(part);
    }

    private void Place(BuildingPart part)
    {
        RayHit hit = ViewRay.HitOrGroundAhead(_distance, _floorMask);
        if (_snapping.FindPose(part, _ghost.Transform.Pose, hit.Distance, _triggersMask) is { } snapped)
            _ghost.Transform.Pose = snapped;
        else
            PlaceWithoutTrigger(part, hit);
    }

    private void PlaceWithoutTrigger(BuildingPart part, RayHit hit)
    {
        if (!hit.IsHit)
            _ghost.Transform.Position = hit.Point;
        else if (part.BuildType == BuildType.Universal)
            _ghost.Transform.SetPose(hit.Point, Quaternion.Looking(hit.Normal) * BuildSnapping.Tipped);
        else if (Cast.Ray(hit.Point + hit.Normal * Clearance, Vector3.Down, out RayHit ground, mask: _floorMask, triggers: Triggers.Ignore))
            _ghost.Transform.SetPose(ground.Point, Quaternion.FromAngles(_rotateOffset));
    }
}
