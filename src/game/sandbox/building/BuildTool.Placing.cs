namespace CodeBase.Gameplay.Sandbox;

using CodeBase.Gameplay.Entities.Building;
using Tarnwick.Engine.Physics;

public sealed partial class BuildTool
{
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
        if (_snapping.FindPose(part, _ghost.Transform.Pose, _distance, _triggersMask) is { } snapped)
            _ghost.Transform.Pose = snapped;
        else
            PlaceWithoutTrigger(part);
    }

    private void PlaceWithoutTrigger(BuildingPart part)
    {
        RayHit hit = ViewRay.Hit(_distance, _floorMask);
        if (!hit.IsHit)
            _ghost.Transform.Position = ViewRay.Current.Origin + ViewRay.Current.Direction * _distance;
        else if (part.BuildType == BuildType.Universal)
            _ghost.Transform.SetPose(hit.Point, Quaternion.Looking(hit.Normal) * BuildSnapping.Tipped);
        else
            _ghost.Transform.SetPose(hit.Point, Quaternion.FromAngles(_rotateOffset));
    }
}
