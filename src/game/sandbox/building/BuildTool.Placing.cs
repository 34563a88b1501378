namespace CodeBase.Gameplay.Sandbox;

using CodeBase.Gameplay.Entities.Building;
using Tarnwick.Engine.Physics;

public sealed partial class BuildTool
{
    /// <summary>How far away the preview hangs where nothing is aimed at.</summary>
    private const float ArmsLength = 18f;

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
        RayHit hit = ViewRay.Hit(_distance, _floorMask);
        if (_snapping.FindPose(part, _ghost.Transform.Pose, MathF.Max(hit.Distance, ArmsLength), _triggersMask) is { } snapped)
            _ghost.Transform.Pose = snapped;
        else
            PlaceWithoutTrigger(part, hit);
    }

    private void PlaceWithoutTrigger(BuildingPart part, RayHit hit)
    {
        if (!hit.IsHit)
            _ghost.Transform.Position = ViewRay.Current.PointAt(ArmsLength);
        else if (part.BuildType == BuildType.Universal)
            _ghost.Transform.SetPose(hit.Point, Quaternion.Looking(hit.Normal) * BuildSnapping.Tipped);
        else
            _ghost.Transform.SetPose(hit.Point, Quaternion.FromAngles(_rotateOffset));
    }
}
