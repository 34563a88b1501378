namespace Tarnwick.Toolkit.Cameras;

using Tarnwick.Engine.Physics;

/// <summary>
/// Keeps a camera on its target's side of walls: it comes in at once and eases back out. Loose things are no walls, unless they are
/// marked as a <see cref="ViewObstacle"/>.
/// </summary>
internal sealed class WallGuard
{
    /// <summary>Wider than the near plane, with room for a shake.</summary>
    private const float Clearance = 0.25f;

    private const float EaseOutTime = 0.25f;
    private const int MaxHits = 64;

    private static readonly RayHit[] Hits = new RayHit[MaxHits];
    private static readonly Collider[] Overlaps = new Collider[MaxHits];

    private float _share = 1f;

    /// <summary>Moves <paramref name="position"/> towards a place known to be free, but only if it lies in a wall.</summary>
    public static Vector3 StepOutOfWalls(Vector3 free, Vector3 position, Transform? target)
    {
        int count = Overlap.Sphere(position, Clearance, Overlaps, Obstacles.Mask, Triggers.Ignore);
        for (int i = 0; i < count; i++)
        {
            if (Blocks(Overlaps[i], target))
                return Maths.Lerp(free, position, FreeShare(free, position, target));
        }

        return position;
    }

    public void Restart() => _share = 1f;

    public Vector3 Shorten(Vector3 anchor, Vector3 wanted, Transform? target, float deltaTime)
    {
        _share = MathF.Min(FreeShare(anchor, wanted, target), _share + (1f - _share) * Lag.Share(EaseOutTime, deltaTime));
        return Maths.Lerp(anchor, wanted, _share);
    }

    private static float FreeShare(Vector3 from, Vector3 to, Transform? target)
    {
        float length = Vector3.Distance(from, to);
        if (length < Clearance)
            return 1f;

        // The ray catches what the sphere already touches at the start, such as the floor under a fallen body.
        Vector3 direction = (to - from) / length;
        float bySphere = Nearest(Cast.SphereAll(from, Clearance, direction, Hits, length, Obstacles.Mask, Triggers.Ignore), target);
        float byRay = Nearest(Cast.RayAll(from, direction, Hits, length + Clearance, Obstacles.Mask, Triggers.Ignore), target);
        float byLeaves = Foliage.FreeDistance(from, direction, Clearance);
        return Math.Clamp(MathF.Min(MathF.Min(bySphere, byRay - Clearance), byLeaves) / length, 0f, 1f);
    }

    private static float Nearest(int count, Transform? target)
    {
        float nearest = float.PositiveInfinity;
        foreach (RayHit hit in Hits.AsSpan(0, count))
        {
            if (hit.Distance > 0f && hit.Distance < nearest && Blocks(hit.Collider, target))
                nearest = hit.Distance;
        }

        return nearest;
    }

    private static bool Blocks(Collider collider, Transform? target)
    {
        if (Obstacles.IsFixed(collider))
            return !(collider.Body is { } body && target.IsAlive() && target.IsWithin(body.Transform));

        return collider.GetInParents<ViewObstacle>() is not null && target.IfAlive()?.GetInParents<ViewObstacle>() is null;
    }
}
