namespace CodeBase.Gameplay.Sandbox;

using CodeBase.Gameplay.Entities.Building;
using Tarnwick.Engine.Physics;

/// <summary>Finds where a previewed part would join the parts that stand in the middle of the view.</summary>
internal sealed class BuildSnapping
{
    /// <summary>Lays a part's up axis where its forward axis was.</summary>
    public static readonly Quaternion Tipped = Quaternion.FromAngles(90f, 0f, 0f);

    private const int MostTriggersInLine = 128;

    /// <summary>By how many metres a place is preferred that faces as one looks. It decides between those on the same spot.</summary>
    private const float Preference = 0.01f;

    private readonly RayHit[] _triggerHits = new RayHit[MostTriggersInLine];

    /// <summary>None when no snap point for the part is aimed at. Some points only hold a preview at its current pose.</summary>
    public Pose? FindPose(BuildingPart part, Pose current, float distance, LayerMask triggersMask)
    {
        if (FindNearestTrigger(part.BuildType, distance, triggersMask) is not { } trigger)
            return null;

        (Vector3 position, Quaternion rotation) = trigger.Transform.Pose;
        return (part.BuildType, trigger.BuildType) switch
        {
            (not BuildType.Universal, _) or (_, BuildType.Floor) => new Pose(position, rotation),
            (_, BuildType.Stairs or BuildType.Universal) => current,
            (_, BuildType.Wall) => new Pose(position + Vector3.Up * part.Bounds.Extents.X, rotation * Tipped),
            _ => new Pose(position, rotation * Tipped),
        };
    }

    private BuildTrigger? FindNearestTrigger(BuildType type, float distance, LayerMask triggersMask)
    {
        Ray ray = ViewRay.Current;
        distance = MathF.Max(distance, ViewRay.ArmsLength);
        int count = Cast.RayAll(ray.Origin, ray.Direction, _triggerHits, distance, triggersMask, Triggers.Include);
        BuildTrigger? nearest = null;
        float nearestDistance = float.PositiveInfinity;
        foreach (RayHit hit in _triggerHits.AsSpan(0, count))
        {
            if (hit.Collider.Get<BuildTrigger>() is not { } trigger || (type != BuildType.Universal && type != trigger.BuildType))
                continue;

            float triggerDistance = hit.Distance - Preference * Vector3.Dot(ray.Direction, trigger.Transform.Forward);
            if (triggerDistance < nearestDistance)
                (nearest, nearestDistance) = (trigger, triggerDistance);
        }

        return nearest;
    }
}
