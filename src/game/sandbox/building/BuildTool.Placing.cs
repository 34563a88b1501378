/*
 * Poses the preview after each frame's updates while the tool is on and a part is previewed. Place
 * tries the snap points first, and only without one falls back on the surface in view.
 */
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
        // What the view hits on the floor mask sets how far the snap points are searched for.
        float sight = ViewRay.Hit(_distance, _floorMask).Distance;
        if (_snapping.FindPose(part, _ghost.Transform.Pose, sight, _triggersMask) is { } snapped)
            _ghost.Transform.Pose = snapped;
        else
            PlaceWithoutTrigger(part, ViewRay.HitOrGroundAhead(ViewRay.ArmsLength, _floorMask));
    }

    private void PlaceWithoutTrigger(BuildingPart part, RayHit hit)
    {
        // With no hit only the position follows and the rotation stays. A universal part lies
        // along the surface's normal, and other parts stand on the ground with the chosen turn. If
        // no ground is found, the pose is left alone.
        if (!hit.IsHit)
            _ghost.Transform.Position = hit.Point;
        else if (part.BuildType == BuildType.Universal)
            _ghost.Transform.SetPose(hit.Point, Quaternion.Looking(hit.Normal) * BuildSnapping.Tipped);
        else if (ViewRay.TryFindGround(hit.PointOff(Clearance), _floorMask, out RayHit ground))
            _ghost.Transform.SetPose(ground.Point, Quaternion.FromAngles(_rotateOffset));
    }
}
