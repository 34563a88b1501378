using Tarnwick.Engine.Physics;

/// <summary>Looks along a line for the nearest target that its user accepts. It sees the first sixteen colliders that it meets.</summary>
public sealed class AimTargetCast(Func<Body, AimTargetFrame, bool> accepts)
{
    private const int MostHits = 16;
    private const float BaseScore = 1f;

    private readonly RayHit[] _hits = new RayHit[MostHits];

    public AimTargetFrame? Find(Transform along, float radius, float distance, LayerMask mask)
    {
        int count = Cast.SphereAll(along.Position, radius, along.Forward, _hits, distance, mask, Triggers.Ignore);
        (AimTargetFrame? nearest, float nearestDistance) = (null, float.PositiveInfinity);
        foreach (RayHit hit in _hits.AsSpan(0, count))
        {
            if (hit.Distance < nearestDistance && hit.Collider?.Body is { } body
                && AimTargetFrame.TryFromFirstComponentInParent(body.SceneObject, out AimTargetFrame? frame, BaseScore)
                && accepts(body, frame))
            {
                (nearest, nearestDistance) = (frame, hit.Distance);
            }
        }

        return nearest;
    }
}
