using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Sensors;

/// <summary>Tells whether a target is hidden behind something. As a sensor's filter, it keeps only the targets that are in view.</summary>
public sealed class LineOfSight : ISensorFilter
{
    private static readonly RayHit[] Hits = new RayHit[16];

    /// <summary>What cannot be seen through.</summary>
    public LayerMask Blocking { get; set; }

    /// <summary>The one who is looking. Its own parts are not in the way.</summary>
    public Transform Viewer { get; set; } = null!;

    public bool Process(Detection detection, Sensor sensor) =>
        detection.Object.GetInParents<IAimTarget>() is { } target && IsClear(sensor.Transform.Position, target, 0f);

    /// <param name="radius">Of the shot that has to get through.</param>
    public bool IsClear(Vector3 eye, IAimTarget target, float radius)
    {
        Vector3 way = target.PositionToAimAt() - eye;
        int count = Cast.SphereAll(eye, radius, way.Normalized, Hits, way.Length(), Blocking, Triggers.Ignore);
        Transform? seen = (target as Component)?.Transform;
        foreach (RayHit hit in Hits.AsSpan(0, count))
        {
            Transform obstacle = hit.Collider!.Transform;

            // A driver is seen with the vehicle that carries them.
            if (!obstacle.IsWithin(Viewer))
                return seen is not null
                    && (obstacle.IsWithin(seen) || (obstacle.GetInParents<IAimTarget>() is Component ride && seen.IsWithin(ride.Transform)));
        }

        return true;
    }
}
